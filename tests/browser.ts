import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium, type Browser } from 'playwright-core'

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

function installBrowser() {
  const run = (command: string, ...args: string[]) => execFileSync(command, args, { stdio: 'inherit' })
  console.log('No Chromium, Chrome or Edge found: installing one.')
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    run('apt-get', 'update', '-qq')
    run('apt-get', 'install', '-y', '-qq', 'chromium', 'fonts-noto-cjk')
  } else {
    run('npx', 'playwright-core', 'install', 'chromium')
  }
}

/** A browser that is there after this call: the one found, or a new one. */
export function ensureBrowser(): string {
  if (!findBrowser()) installBrowser()
  const path = findBrowser()
  if (!path) throw new Error('No browser could be installed. Name one in CHROMIUM_PATH.')
  return path
}

export const launchBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: ensureBrowser(),
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-quic',
      '--disable-sync',
    ],
  })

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
