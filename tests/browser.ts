import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium, type Browser } from 'playwright-core'
import { hasApt, installPackages, runQuietly } from './install'

const names = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
  'chrome.exe',
  'msedge.exe',
]

/** Where the installers of other systems put a browser that isn't on the PATH. */
const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
]

function findBrowser(): string | undefined {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap(directory => names.map(name => join(directory, name)))
  return [process.env.CHROMIUM_PATH ?? '', ...onPath, ...usualPlaces, chromium.executablePath()].find(
    path => path && existsSync(path),
  )
}

/** Installs a browser where there is none. When that fails, only what needs one does, too. */
export function ensureBrowser() {
  if (findBrowser()) return
  console.log('No browser found: installing Chromium, about a minute.')
  try {
    // What is only recommended would bring a hundred packages more, printers and mail among them.
    if (hasApt()) installPackages('--no-install-recommends', 'chromium', 'fonts-noto-cjk')
    else runQuietly('npx', 'playwright-core', 'install', 'chromium')
  } catch (error) {
    console.error((error as Error).message)
  }
}

export async function launchBrowser(): Promise<Browser> {
  const executablePath = findBrowser()
  if (!executablePath) throw new Error('No browser could be installed. Name one in CHROMIUM_PATH.')
  return chromium.launch({
    executablePath,
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-quic',
      '--disable-sync',
    ],
  })
}

let browser: Promise<Browser> | undefined

/** The one in which all tests of a process open their phones. It ends with the process. */
export const theBrowser = () => (browser ??= launchBrowser())

/** A phone of the size that most of the app's users hold. */
export const phone = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: 'zh-CN',
}
