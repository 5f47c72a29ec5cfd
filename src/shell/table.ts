import type { Component } from 'vue'

/** One page of the app. */
export interface PageRow {
  path: string
  /** Shown as the browser tab's title; pages draw their own headings. */
  title: string
  name?: string
  aliasPath?: string
  meta: { auth?: boolean; isHome?: boolean }
  tab?: boolean
  pull?: boolean
  noBounce?: boolean
  /** When the soft keyboard opens, the page shrinks and keeps its lower end in sight. */
  keyboardResizes?: boolean
  background?: string
  windows?: WindowRow[]
}

/** An overlay window that lives as long as its host page. */
export interface WindowRow {
  /** Unique within the host page. */
  id: string
  /** Path of the component that it shows. */
  content: string
  /** Lengths as CSS writes them, measured from the host page. */
  place: WindowPlace
  /** Colour of the layer laid over the host page while the window shows. */
  mask?: string
  zIndex: number
}

export interface WindowPlace {
  width?: string
  height?: string
  bottom?: string
  right?: string
  margin?: string
}

export interface TabRow {
  path: string
  text: string
  icon: string
  selectedIcon: string
}

export type ComponentLoader = () => Promise<{ default: Component }>

/** What the app tells the shell about itself. */
export interface Manifest {
  /** Identifies the app to the phone's carrier. */
  appId: string
  appName: string
  versionName: string
  windowTitle: string
  /** The first row is the entry page. */
  pages: PageRow[]
  tabs: TabRow[]
  /** Shown for a path without a row, and for a page that has no component. */
  notFoundPath: string
  /** The component at a path of the source tree. */
  componentAt: (path: string) => ComponentLoader | undefined
}

let manifest: Manifest

export function setManifest(value: Manifest) {
  manifest = value
}

export const getManifest = () => manifest

export const findPage = (path: string) => manifest.pages.find(page => page.path === path)

export const findNamedPage = (name: string) => manifest.pages.find(page => page.name === name)

export const tabPath = (index: number) => manifest.tabs[index].path
