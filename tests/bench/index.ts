import { startSandbox } from '../../sandbox'
import { ensureBrowser, launchBrowser } from '../browser'
import { buildApp, builtApp } from '../build'
import { phonesOn, slowdown } from './phone'
import { tell, type Measure } from './results'

/** Every file that ends so joins the bench by itself. `npm run bench checkout` runs those with this name alone. */
const files = import.meta.glob<{ measure: Measure }>('./*.bench.ts', { eager: true })
const wanted = process.argv[3] ?? ''

ensureBrowser()
buildApp()
console.log(`Measured and wanted, with the processor slowed down ${slowdown} times:`)

for (const [file, { measure }] of Object.entries(files)) {
  if (!file.includes(wanted)) continue
  console.log(`\n${file.slice(2, -'.bench.ts'.length)}`)
  // What one file leaves behind is nothing to the next: orders that aren't paid any more, or a page that failed.
  const sandbox = await startSandbox({ serve: builtApp })
  const { access_token } = await sandbox.signIn({ mobile: '13800000001' })
  const browser = await launchBrowser()
  try {
    await measure({ openPhone: phonesOn(browser, sandbox.url, access_token), sandbox, tell })
  } catch (error) {
    console.error(error)
    process.exitCode = 1
  }
  await browser.close()
  await sandbox.close()
}
