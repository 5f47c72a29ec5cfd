import { execFileSync } from 'node:child_process'
import { resolve } from 'node:path'

const vite = 'node_modules/vite/bin/vite.js'

/** Builds in a process of its own: this one runs in a test's environment. */
function build(...settings: string[]) {
  execFileSync(process.execPath, [vite, 'build', ...settings, '--logLevel', 'warn'], {
    stdio: 'inherit',
    env: { ...process.env, NODE_ENV: 'production' },
  })
}

/** Where the tests have their build: whoever tries the app meanwhile keeps his. */
export const builtApp = resolve('node_modules/.cache/tested')

/** Builds the app as `npm start` does. */
export const buildApp = () => build('--mode', 'sandbox', '--outDir', builtApp)

/** Builds the page in a folder of its own, and tells where it lies then. */
export function buildPage(folder: string): string {
  const target = resolve('node_modules/.cache', folder)
  build(folder, '--outDir', target, '--emptyOutDir')
  return target
}
