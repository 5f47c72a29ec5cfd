/*
 * Drives the lists of the user's own market pages: fans, followed sellers, favourites and browsed
 * goods. The tests count the headings in sight to follow how rows leave a list and later ones move
 * up, which happens across the borders of loaded pages. Failures are armed right before the
 * confirming tap, to show what the user can still do afterwards.
 */
import { expect, test } from 'vitest'
import { otherSellers } from '../../../../sandbox/secondhand/people'
import { events } from '@/shell'
import { currentPath, openPage, openedWith, scrollToEnd, see, seeNot, tap } from '@/testing'

/**
 * Covered pages stay in the document, so they are left out here. Runs of white space shrink to one
 * blank, which lets a name be used to find its text again.
 */
const names = () =>
  [...document.querySelectorAll('.page:not(.covered) h3')].map(({ textContent }) =>
    textContent!.replace(/\s+/g, ' '),
  )
const count = (expected: number) => expect.poll(() => names().length).toBe(expected)

test('a fan is followed back, then removed, and the next one moves up', async () => {
  const sandbox = await openPage('/pages/module/usedMine/fans')
  await count(20)
  const [first] = names()
  const follow = document.querySelector('.user-row .pill')!
  expect(follow.textContent).toContain('回关')
  await tap('回关')
  await see('操作成功')
  await expect.poll(() => document.querySelector('.user-row .pill')!.textContent).toContain('互粉')
  expect(names()).toHaveLength(20)

  await sandbox.fail({ key: 'usedMine.removeFans', how: 'lost answer', times: 1 })
  await tap(`${first}的更多操作`)
  await tap('移除粉丝')
  await see('操作成功')
  await seeNot(first)
  // The list is filled up to 20 again although one fan has gone.
  await count(20)
  scrollToEnd()
  await count(24)
  // Removing a fan shifts the later ones by one place, so the next page could repeat or skip
  // somebody; 24 different names prove that it does not.
  expect(new Set(names()).size).toBe(24)
})

test('whoever is no longer followed leaves the list, here or on another page', async () => {
  await openPage('/pages/module/usedMine/follower')
  await count(9)
  const [first] = names()
  await tap('已关注')
  await see('确认取消关注?')
  await tap('取消')
  // The first question was declined, so the seller is still followed and the button asks again.
  await tap('已关注')
  await tap('确定')
  await seeNot(first)
  await count(8)
  // Stands for another page that ends the following: the event alone must take the row out,
  // without a tap in this list.
  events.emit('usedSellerFollowed', otherSellers[0].id, false)
  await seeNot(otherSellers[0].name)
  await count(7)
})

test('favourites are given up one by one or several at once', async () => {
  const sandbox = await openPage('/pages/module/usedMine/enshrine')
  await count(10)
  const [first, second, third] = names()
  await tap('管理')
  // With nothing chosen the button only asks for a choice, and the selection mode stays open for
  // the taps that follow.
  await tap('取消收藏(0)')
  await see('请选择商品')
  await tap(`选择${first}`)
  await tap(`选择${second}`)
  await tap('取消收藏(2)')
  await see('批量取消收藏成功')
  await see('管理')
  // The third favourite is now on top, and the count of 10 shows that two later ones have moved
  // up.
  await expect.poll(() => names()[0]).toBe(third)
  await count(10)

  await tap('失效宝贝')
  await count(8)
  const filters = (await sandbox.calls({ key: 'usedMine.getGoodsBuyerFavoriteList' })).map(({ body }) => body)
  expect(filters[0]).toEqual({ favotiteGoodsStatus: '', goodsId: '', goodsIdList: null })
  // 失效宝贝 changes the status alone; the other two fields are sent as before.
  expect(filters.at(-1)).toEqual({ favotiteGoodsStatus: 3, goodsId: '', goodsIdList: null })
  document.querySelector<HTMLElement>('.used-goods')!.click()
  expect((await openedWith('/pages/module/usedMine/failure')).item).toBeTruthy()
  await see(/^(啊哦，宝贝被卖家下架了|来晚了，宝贝被卖掉了)～$/)
})

test('what has been looked at is forgotten once the user has agreed', async () => {
  const sandbox = await openPage('/pages/module/usedMine/browse')
  await see(/^20\d\d-\d\d-\d\d$/)
  await tap('清空')
  await sandbox.fail({ key: 'usedMine.clearBuyerBrowseList', how: 'code -1', times: 1 })
  await tap('确定')
  await see('操作失败')
  // The question stays open after the failure, so it can be confirmed again without tapping 清空
  // anew.
  await tap('确定')
  await see('清空成功')
  await see('暂无数据')
})

test('without a goods the page of one that has gone leads to the favourites', async () => {
  await openPage('/pages/module/usedMine/failure')
  await expect.poll(currentPath).toBe('/pages/module/usedMine/enshrine')
})
