/*
 * Plays a buyer who reorders goods from a finished aftersales case, while the sandbox refuses or
 * loses calls at chosen moments. The first two tests reach the list through `openCase`; the last
 * opens it directly, so that no page lies beneath. Failures are set for one time, which lets a
 * later call of the same kind go through.
 */
import { expect, test } from 'vitest'
import { back, pushPage } from '@/shell'
import { leaveApp } from '@/norvane-df/router/exit'
import { currentPath, expectRefusal, openedWith, openPage, pullDown, see, seeNot, tap } from '@/testing'

/** Opens the list of a case that has come to its end, and tells the name of its first goods. */
async function openCase() {
  // The id of the case comes from the sandbox, and the sandbox comes with an opened page, so
  // another page has to be opened before the list.
  const sandbox = await openPage('/pages/system/system')
  const { orderAftersalesId } = await sandbox.findCase({ mobile: '13800000001', type: 3, state: 15 })
  await pushPage({ path: '/pages/module/purchase/after-purchase', query: { orderAftersalesId } })
  const box = await see(/^选择商品 /)
  return { sandbox, goods: box.getAttribute('aria-label')! }
}

const quantity = () => Number(document.querySelector<HTMLInputElement>('.quantity input')!.value)

test('what is ticked goes to the confirmation page, and nothing is when the buyer comes back', async () => {
  const { sandbox } = await openCase()
  await tap('结算')
  await see('请选择商品')
  await tap('全选')
  const before = quantity()
  // The first increase is refused, and the field must show the old quantity again. The second one
  // is let through.
  await sandbox.fail({ key: 'shopcart.shoppingcartEdit', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap(/^增加/)
  await see('系统繁忙')
  expect(quantity()).toBe(before)
  await tap(/^增加/)
  // Read from the screen, so that the test holds whatever step the quantity grows by.
  const wanted = quantity()
  await tap('结算')
  const { data = [], sourceType } = await openedWith('/pages/module/order/confirm')
  expect([sourceType, data.length > 1, data[0].goodsCount]).toEqual(['afterSalesOrder', true, wanted])
  expect((await sandbox.calls({ key: 'shopcart.shoppingcartEdit' })).at(-1)!.body).not.toHaveProperty(
    'isMiniAdd',
  )

  await back()
  const box = await see('全选', '.tick-box')
  await expect.poll(() => box.getAttribute('aria-checked')).toBe('false')
})

test('a goods that is off sale now stays on the list until it is deleted', async () => {
  const { sandbox, goods } = await openCase()
  const [, spuCode] = /货号：(\d+)/.exec(document.querySelector('.goods-facts')!.textContent!)!
  await sandbox.changeGoods({ spuCode, status: 'off sale' })
  // The goods has changed in the sandbox alone; the list has to be fetched again to show it.
  pullDown()
  await see('商品已下架')
  await tap('编辑')
  await tap('删除')
  await see('请选择操作商品')
  await tap(goods)
  // The list can't be fetched after the deletion. The goods must disappear all the same, and a
  // retry brings the rest.
  await sandbox.fail({ key: 'order.afterReplenishment', how: 'no answer', times: 1 })
  await tap('删除')
  await seeNot(goods)
  await tap('加载失败，点击重试')
  await tap('全选')
  await sandbox.fail({ key: 'shopcart.buyerShoppingcart', how: 'lost answer', times: 1 })
  await tap('删除')
  await tap('确定')
  await see('没有可补货的商品')
})

test('with no page below, the back key opens the home page', async () => {
  await openPage({ path: '/pages/module/purchase/after-purchase', query: { orderAftersalesId: 0 } })
  expectRefusal('order.afterReplenishment')
  await see('重新加载')
  await leaveApp()
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})
