/*
 * Follows the flash sale page by the last request for its goods. Queries are mostly compared
 * whole, without their empty fields, so a parameter that should have gone fails a test just as a
 * missing one does. A shifted clock and failing requests bring about the end of a sale and a day
 * without any.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import type { RunningSandbox } from '../../../../sandbox'
import { flashSaleAt } from '../../../../sandbox/seed/promotions'
import { pushPage } from '@/shell'
import { updateShown } from '@/shell/pages'
import { openPage, see, seeNot, tap, type } from '@/testing'

const path = '/pages/module/recommend/seckill'

/** What the goods were last asked for by, as far as it isn't empty. */
const lastQuery = (sandbox: RunningSandbox) => async () => {
  const { query } = (await sandbox.calls({ key: 'index.startGoodsFlashList' })).at(-1)!
  return Object.fromEntries(Object.entries(query).filter(([, value]) => value))
}
const firstPage = { pageNum: '1', pageSize: '10' }
const any = expect.stringMatching(/./)

test('a sale and a category of the pop-up end the search for words, other choices keep them', async () => {
  const sandbox = await openPage(path)
  const query = lastQuery(sandbox)
  await see('抢购中')
  await type('关键词', '锁')
  await tap('搜索')
  await expect.poll(query).toEqual({ flashTimeId: any, searchCode: '锁', ...firstPage })
  await tap('五金工具')
  await expect.poll(query).toEqual({ flashTimeId: any, searchCode: '锁', rank1Id: any, ...firstPage })
  // The hot sale has no id: `ifHot` takes the place of `flashTimeId`, never beside it.
  await tap('热卖中')
  await expect.poll(query).toEqual({ ifHot: '1', searchCode: '锁', rank1Id: any, ...firstPage })
  await tap('分类')
  await tap('手动工具')
  await expect.poll(query).toEqual({ ifHot: '1', rank1Id: any, rank2Id: any, ...firstPage })
  // Typed but not searched for. `choose` would take the word along, unless the change has a
  // `searchCode` of its own, which is spread last and wins.
  await type('关键词', '锁')
  await tap('抢购中')
  await expect.poll(query).toEqual({ flashTimeId: any, rank1Id: any, rank2Id: any, ...firstPage })
})

test('a sale gives way to the next, and with it a tab that the next one lacks', async () => {
  // Timers stay real, or the polling below would stand still.
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const sandbox = await openPage(path)
  await tap('五金工具')
  const query = lastQuery(sandbox)
  await expect.poll(query).toMatchObject({ rank1Id: any })
  const { flashTimeId } = await query()
  // An empty list of tabs lacks the chosen `rank1Id`, so the watch in `useFlashSales` clears it.
  await sandbox.fail({ key: 'index.rank1List', how: 'nothing found' })
  await type('关键词', '还没搜')

  // The phone has slept meanwhile.
  updateShown(false)
  // One millisecond past the end, so that the sale is over when the page is shown again.
  vi.setSystemTime(flashSaleAt(Date.now()).end + 1)
  updateShown(true)
  const next = { flashTimeId: String(Number(flashTimeId) + 1), ...firstPage }
  await expect.poll(query).toEqual(next)
  await seeNot('五金工具')
  // The change of sale goes through `show`, which leaves the field alone, so the unsent word is
  // neither lost nor searched for.
  expect(await see('关键词')).toHaveProperty('value', '还没搜')
})

test('without any sale the hot one is shown', async () => {
  const sandbox = await openPage('/pages/example/index')
  await sandbox.fail({ key: 'index.goodsFlashTimeList', how: 'HTTP 500', times: 1 })
  await pushPage(path)
  await see('重新加载')
  // No slots leave `flashTimeId` empty, and that means the hot sale. The HTTP 500 before is
  // different: it offers a retry.
  await sandbox.fail({ key: 'index.goodsFlashTimeList', how: 'nothing found' })
  await tap('重新加载')
  await expect.poll(lastQuery(sandbox)).toEqual({ ifHot: '1', ...firstPage })
  await seeNot('抢购中')
})
