import { existsSync } from 'node:fs'
import { hasApt, installPackages } from '../../install'

const processor = process.arch === 'arm64' ? 'aarch64' : 'x86_64'
export const browser = `/usr/lib/${processor}-linux-gnu/webkit2gtk-4.1/MiniBrowser`

/** The engine of iPhones runs on Debian and its kin only. */
export const hasWebkit = () => ['/usr/bin/WebKitWebDriver', '/usr/bin/Xvfb', browser].every(existsSync)

/** Installs what is missing where that can be done, and otherwise says why the tour is left out. */
export default function ensureWebkit() {
  const packages = ['webkit2gtk-driver', 'xvfb', 'fonts-noto-cjk']
  if (!hasWebkit() && hasApt()) {
    console.log('No WebKitWebDriver found: installing it, some minutes.')
    try {
      // With what is recommended, which plays its videos.
      installPackages(...packages)
    } catch (error) {
      console.error((error as Error).message)
    }
  }
  if (!hasWebkit())
    console.log(`The tour in the engine of iPhones is left out. It needs, on Debian: ${packages.join(' ')}`)
}
