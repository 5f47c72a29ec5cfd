/*
 * Works through the seller's own listings: cutting a price, taking goods off sale, deleting them,
 * opening a draft and losing the login. The rows, the counts on the tabs and the open popups have
 * to stay in step with each other, so most checks poll until the page has caught up.
 */
import { expect, test } from 'vitest'
import { events } from '@/shell'
import { currentPath, openedWith, openPage, pullDown, see, seeNot, tap } from '@/testing'

const path = '/pages/module/usedReleaseGoods/goodsList'
const rows = () => document.querySelectorAll('.page:not(.covered) .used-goods')

test('a price is cut on the keypad, and the row shows the new one', async () => {
  const sandbox = await openPage(path)
  await tap('降价')
  await tap('0')
  await tap('确定')
  await see('商品价格不能为0')
  // On this tab no row offers 删除, so this is the key of the keypad. It clears the 0 before 1.25 is
  // typed.
  await tap('删除')
  for (const key of '1.25') await tap(key)
  await sandbox.fail({ key: 'releaseList.changeGoodsAmount', how: 'code -1', times: 1 })
  await tap('确定')
  await see('操作失败')
  await tap('确定')
  await see('改价成功')
  await expect.poll(() => rows()[0].textContent).toContain('1.25')
})

test('what is taken off sale moves to the other tab, and is deleted there', async () => {
  await openPage(path)
  await expect.poll(() => rows().length).toBe(10)
  const count = async () => Number((await see(/^在卖 \d+$/)).textContent!.match(/\d+/))
  const before = await count()
  const title = rows()[0].querySelector('h3')!.textContent!.split('\n')[0]
  await tap('更多')
  ;(await see('下架', '.van-action-sheet *')).click()
  await see('是否要下架这个宝贝？')
  await tap('确定')
  await see('下架成功')
  await expect.poll(count).toBe(before - 1)
  await expect.poll(() => rows()[0].textContent).not.toContain(title)
  // The row that left is made up for, so the list is back at ten.
  await expect.poll(() => rows().length).toBe(10)

  await tap('下架')
  // Only goods on sale offer 降价, so its absence shows that the rows have changed before the first
  // one is read.
  await seeNot('降价')
  await expect.poll(() => rows()[0].textContent).toContain(title)
  await tap('删除')
  await see('确认删除这个宝贝吗？')
  await tap('确定')
  await see('删除成功')
  await expect.poll(() => rows()[0].textContent).not.toContain(title)
})

test('a new listing shows, the counts follow when the page is pulled down, and a draft is opened to be filled in', async () => {
  const sandbox = await openPage(path)
  await see('降价')
  // The event makes the page load both the list and the counts a second time, and pulling down
  // then asks for the counts a third time.
  events.emit('updateReleaseGoodsList', {})
  await expect
    .poll(async () => (await sandbox.calls({ key: 'releaseList.getSecGoodsInfoList' })).length)
    .toBe(2)
  const counts = async () => (await sandbox.calls({ key: 'releaseList.getGoodsInfoCounts' })).length
  await expect.poll(counts).toBe(2)
  pullDown()
  await expect.poll(counts).toBe(3)
  await tap(/^草稿/)
  await seeNot('降价')
  await tap('编辑')
  expect(await openedWith('/pages/module/usedReleaseGoods/publish')).toMatchObject({
    editFlag: '1',
    searchEdit: '1',
  })
})

test('nobody is asked again about a listing once the login has ended', async () => {
  const sandbox = await openPage(path)
  await tap('更多')
  ;(await see('下架', '.van-action-sheet *')).click()
  await see('是否要下架这个宝贝？')
  // The refused request is one that the page makes by itself while the question stands open. Both
  // the question and the menu behind it must be gone on the login page.
  await sandbox.fail({ key: 'releaseList.getGoodsInfoCounts', how: 'HTTP 401', times: 1 })
  pullDown()
  await expect.poll(currentPath).toBe('/pages/module/auth/mobile')
  await seeNot('分享')
  await seeNot('是否要下架这个宝贝？')
})
