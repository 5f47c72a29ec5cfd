/*
 * Drives the page of specials through its screen and checks which calls reach the sandbox and
 * which buttons stay pressed. One test switches between sets and categories, the other types a
 * search and follows it to the call for goods.
 */
import { expect, test } from 'vitest'
import { currentPage } from '@/shell'
import { openPage, pullDown, see, seeNot, tap, type } from '@/testing'

const path = '/pages/module/preferential/index'

test('another set brings its own categories, of which all are shown at first', async () => {
  const sandbox = await openPage(path)
  const asked = async () =>
    (await sandbox.calls({ key: 'bargain.list' })).map(({ query }) => [
      query.discountSettingId,
      query.rank1Id,
    ])
  const settled = (count: number) => expect.poll(async () => (await asked()).length).toBe(count)
  const chosen = async (name: string) => (await see(name, 'button')).ariaPressed

  await see('立即抢')
  await tap('电动工具')
  await settled(2)
  await see('立即抢')
  await tap('大件特价')
  await settled(3)
  await see('仓储搬运')
  await seeNot('紧固件')
  expect(await chosen('全部')).toBe('true')
  expect(await asked()).toEqual([
    ['1', undefined],
    ['1', expect.any(String)],
    ['5', undefined],
  ])

  // The refresh hangs for three seconds, so both taps fall into the wait. It is the fourth call,
  // and the earlier choice of set and category has to outlast the taps.
  await sandbox.fail({ key: 'bargain.list', how: 'slow', ms: 3000, times: 1 })
  pullDown()
  await tap('今日特价')
  await tap('仓储搬运')
  await settled(4)
  expect(await chosen('大件特价')).toBe('true')
  expect(await chosen('全部')).toBe('true')
})

test('a search finds what was typed among the specials, and the cross only empties the field', async () => {
  const sandbox = await openPage(path)
  await type('搜特价', 'M4*20 50%&')
  await tap('清空')
  expect(currentPage()!.row.path).toBe(path)
  await type('搜特价', 'M4*20 50%&')
  await tap('搜索')
  // Until the call has gone out there is no first one and this gives undefined, so it has to be
  // polled.
  const search = async () => (await sandbox.calls({ key: 'index.getGoodsByRank2' }))[0]?.body
  await expect.poll(search).toMatchObject({ words: 'M4*20 50%&', from: 'specialPriceGoods' })
})
