import { startSandbox } from '../../sandbox'
import { launchBrowser } from '../browser'
import { buildApp } from '../build'
import { phonesOn, slowdown } from './phone'
import type { Measure } from './results'

/** Every file that ends so joins the bench by itself. `npm run bench checkout` runs those with this name alone. */
const files = import.meta.glob<{ measure: Measure }>('./*.bench.ts', { eager: true })
const wanted = process.argv[3] ?? ''

buildApp()
const sandbox = await startSandbox({ serve: 'dist' })
const browser = await launchBrowser()
try {
  const { access_token } = await sandbox.signIn({ mobile: '13800000001' })
  const openPhone = phonesOn(browser, sandbox.url, access_token)
  const rows = []
  for (const [name, { measure }] of Object.entries(files))
    if (name.includes(wanted)) rows.push(...(await measure(openPhone)))
  console.log(`\nProcessor slowed down ${slowdown} times.`)
  console.table(rows)
} finally {
  await browser.close()
  await sandbox.close()
}
