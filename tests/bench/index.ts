import { startSandbox } from '../../sandbox'
import { launchBrowser } from '../browser'
import { buildApp } from '../build'
import { phonesOn, slowdown } from './phone'
import type { Measure, Row } from './results'

/** Every file that ends so joins the bench by itself. `npm run bench checkout` runs those with this name alone. */
const files = import.meta.glob<{ measure: Measure }>('./*.bench.ts', { eager: true })
const wanted = process.argv[3] ?? ''

buildApp()
const sandbox = await startSandbox({ serve: 'dist' })
const { access_token } = await sandbox.signIn({ mobile: '13800000001' })

const rows: Row[] = []
for (const [file, { measure }] of Object.entries(files)) {
  if (!file.includes(wanted)) continue
  const name = file.slice(2, -'.bench.ts'.length)
  console.log(`${name} …`)
  const start = Date.now()
  // What one file leaves behind, above all when it fails, isn't to slow down the next.
  const browser = await launchBrowser()
  try {
    rows.push(...(await measure(phonesOn(browser, sandbox.url, access_token))))
    console.log(`${name} took ${Math.round((Date.now() - start) / 1000)} s`)
  } catch (error) {
    console.error(`${name} has failed:`, error)
    process.exitCode = 1
  }
  await browser.close()
}
await sandbox.close()
console.log(`\nProcessor slowed down ${slowdown} times.`)
console.table(rows)
