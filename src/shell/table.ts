import type { Component } from 'vue'

/** What the compiler is to know of the app. The app fills it in by declaration merging. */
export interface AppTypes {}

/** What each page takes, by its path. */
export type PageValues = AppTypes['pageValues']
// `Extract` has the compiler call them by these names, where it would list them all.
export type PagePath = Extract<keyof PageValues, string>
/** The path of a page that needs no values. */
export type PlainPath = { [Path in PagePath]: {} extends PageValues[Path] ? Path : never }[PagePath]
/** Some pages have a name beside their path. They need no values. */
export type PageName = Extract<AppTypes['pageName'], string>
export type WindowId = Extract<AppTypes['windowId'], string>

/** One page of the app. */
export interface PageRow<Path = PagePath, Name = PageName, Values = unknown> {
  path: Path
  /** Shown as the browser tab's title; pages draw their own headings. */
  title: string
  name?: Name
  aliasPath?: string
  meta: { auth?: boolean; isHome?: boolean }
  tab?: boolean
  pull?: boolean
  noBounce?: boolean
  /** When the soft keyboard opens, the page shrinks and keeps its lower end in sight. */
  keyboardResizes?: boolean
  background?: string
  windows?: readonly WindowRow[]
  /** The values that it is opened with. Only the compiler reads them. */
  takes?: Values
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
  /** Stands beside what the page shows: the page stays in use, its pop-ups cover the window, and the back key is theirs. */
  floats?: boolean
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
  path: PlainPath
  text: string
  icon: string
  selectedIcon: string
}

/** The module of a component. */
export interface LoadedComponent {
  default: Component
}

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
  notFoundPath: PlainPath
  /** Loads the component at a path of the source tree, if there is one. */
  componentAt: (path: string) => Promise<LoadedComponent | undefined>
  /** Ends once the page on top has the pictures that it shows first. The code of closed windows would hold them up. */
  firstPictures?: () => Promise<void>
}

let manifest: Manifest

export function setManifest(value: Manifest) {
  manifest = value
}

export const getManifest = () => manifest

/** The way in for paths from outside, which the compiler can't know. */
export const findPage = (path: string) => manifest.pages.find(page => page.path === path)

export const findNamedPage = (name: PageName) => manifest.pages.find(page => page.name === name)

export const tabPath = (index: number) => manifest.tabs[index].path
