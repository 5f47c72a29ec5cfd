import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'

export const browser = '/usr/lib/x86_64-linux-gnu/webkit2gtk-4.1/MiniBrowser'

/** The engine of iPhones runs on Debian and its kin only. */
export const hasWebkit = () => ['/usr/bin/WebKitWebDriver', '/usr/bin/Xvfb', browser].every(existsSync)

/** Installs what is missing where that can be done, and otherwise says why the tour is left out. */
export default function ensureWebkit() {
  const packages = ['webkit2gtk-driver', 'xvfb', 'fonts-noto-cjk']
  const run = (...args: string[]) => execFileSync('apt-get', args, { stdio: 'inherit' })
  if (!hasWebkit() && existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    console.log('No WebKitWebDriver found: installing it.')
    try {
      run('update', '-qq')
      run('install', '-y', '-qq', ...packages)
    } catch (error) {
      console.error(error)
    }
  }
  if (!hasWebkit())
    console.log(`The tour in the engine of iPhones is left out. It needs, on Debian: ${packages.join(' ')}`)
}
