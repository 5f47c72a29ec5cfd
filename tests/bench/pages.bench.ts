import { examples } from '../../sandbox/seed/examples'
import { buildRoute } from '../../src/shell/route'
import type { OpenPhone } from './phone'
import { middleOf, type Measure } from './results'

/** Pages with slide shows, count-downs, overlay windows, lists and pop-ups. */
const kinds = [
  buildRoute('/pages/module/index/index'),
  buildRoute('/pages/module/commodity/goods-detail', { id: examples.special.goodsId }),
  buildRoute('/pages/module/order/order', { index: 1 }),
  buildRoute('/pages/module/purchase/purchase_tabbar'),
  buildRoute('/pages/module/recommend/search-result', { words: '螺丝' }),
]
const rounds = 3

/** A page that is opened and closed again and again: how long it takes, and what stays of it. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const phone = await openPhone({ signedIn: false })
  await phone.see('其他登录方式')
  const open = () => phone.tap('其他登录方式', '账号密码登录')
  const back = () => phone.tap('返回', '其他登录方式')
  // The first one loads the code.
  await open()
  await back()
  const time = await middleOf(5, async () => {
    const time = await open()
    await back()
    return time
  })
  tell('Opening a page whose code is loaded', 100, time)
  await phone.close()

  const what = `Objects that stay of ${rounds * kinds.length} pages that were opened and closed`
  tell(what, 'under 1%', await countLeftovers(openPhone))
}

async function countLeftovers(openPhone: OpenPhone) {
  const phone = await openPhone()
  await phone.see('五金工具')
  const openAll = async () => {
    for (const route of kinds) await phone.run(openAlone, route)
  }
  // What the app keeps by intent is there after a few rounds.
  for (let warmUp = 0; warmUp < 2; warmUp++) await openAll()
  const before = await phone.countObjects()
  for (let round = 0; round < rounds; round++) await openAll()
  const more = (await phone.countObjects()) - before
  await phone.close()
  return `${more} of ${before}`
}

/** In the page: opens a page in place of all that are open, and gives it time to load. */
async function openAlone(route: string) {
  history.replaceState(history.state, '', `#${route}`)
  dispatchEvent(new HashChangeEvent('hashchange'))
  await new Promise(resolve => setTimeout(resolve, 500))
}
