import { startSandbox } from '../../sandbox'
import { launchBrowser } from '../browser'
import { buildApp } from '../build'
import { measureHome } from './home'
import { measurePages } from './pages'
import { slowdown } from './phone'
import { measureSheet } from './sheet'
import { measureStart } from './start'

buildApp()
const sandbox = await startSandbox({ serve: 'dist' })
const browser = await launchBrowser()
try {
  const { access_token: token } = await sandbox.signIn({ mobile: '13800000001' })
  const rows = [
    ...(await measureStart(browser, sandbox.url)),
    ...(await measureHome(browser, sandbox.url, token)),
    ...(await measurePages(browser, sandbox.url)),
    ...(await measureSheet(browser, sandbox.url, token)),
  ]
  console.log(`\nProcessor slowed down ${slowdown} times.`)
  console.table(rows)
} finally {
  await browser.close()
  await sandbox.close()
}
