import { gzipSync } from 'node:zlib'
import type { OpenPhone } from './phone'
import { milliseconds, timeToSee, type Measure } from './results'

/** How much a first start loads, and how long it takes. */
export const measure: Measure = async openPhone => [
  {
    what: 'Script and style before the log-in page, compressed',
    measured: `${((await codeBeforeLogin(openPhone)) / 1024).toFixed(0)} KB`,
    goal: '150 KB',
  },
  {
    what: 'Time to the log-in page',
    measured: milliseconds(await timeToSee(openPhone, '[placeholder*="手机号码"]', { signedIn: false })),
    goal: '',
  },
]

async function codeBeforeLogin(openPhone: OpenPhone) {
  const phone = await openPhone({ signedIn: false })
  await phone.see('其他登录方式')
  const files = await phone.run(() =>
    performance
      .getEntriesByType('resource')
      .map(({ name }) => name)
      .filter(name => /\.(js|css)$/.test(name)),
  )
  await phone.close()
  const sizes = files.map(async file => gzipSync(await (await fetch(file)).arrayBuffer()).length)
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
}
