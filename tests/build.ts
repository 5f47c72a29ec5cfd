import { execFileSync } from 'node:child_process'

/** Builds the app as `npm start` does, in a process of its own: this one runs in a test's environment. */
export function buildApp() {
  execFileSync(
    process.execPath,
    ['node_modules/vite/bin/vite.js', 'build', '--mode', 'sandbox', '--logLevel', 'warn'],
    { stdio: 'inherit', env: { ...process.env, NODE_ENV: 'production' } },
  )
}
