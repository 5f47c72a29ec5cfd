/*
 * Checks the page where several specifications of one goods are ticked and ordered together, using
 * the seed's memberPrice example. It compares the lines sent to the purchase list with those
 * handed to the order page, and also covers the favourite button and the way to the customer
 * service.
 */
import { expect, test } from 'vitest'
import { examples } from '../../../../sandbox/seed/examples'
import { openedWith, openPage, see, tap } from '@/testing'

const { goodsId, skus } = examples.memberPrice
const [first, second, third] = skus
const line = ({ goodsSkuId }: typeof first, goodsCount: number) => ({ goodsId, goodsSkuId, goodsCount })

test('what is ticked is added in the quantities that stand beside it, or ordered', async () => {
  const sandbox = await openPage({
    path: '/pages/module/commodity/goods-Specifications',
    query: { id: goodsId },
  })
  // With nothing ticked the button only asks for a choice.
  await tap('加入进货单')
  await see('请选择规格')

  await tap(third.skuName)
  await tap(first.skuName)
  await tap(`增加${third.skuName}`)
  await tap(`增加${second.skuName}`)
  await tap(`减少${first.skuName}`)
  // Two taps at once must end in a single request.
  await Promise.all([tap('加入进货单'), tap('加入进货单')])
  await see('进货单添加成功')
  // The second specification was raised but not ticked, so it is missing. The first stays at its
  // smallest quantity despite the minus, and the third has gone up one step, to twice its own. The
  // lines follow the page's order, not that of the ticks.
  const lines = [line(first, first.startWholesale), line(third, 2 * third.startWholesale)]
  const sent = (await sandbox.calls({ key: 'bill.shoppingcartbatch' })).map(({ body }) => body)
  expect(sent).toEqual([lines.map(item => ({ ...item, isMiniAdd: '0' }))])

  await tap('立即购买')
  expect(await openedWith('/pages/module/order/confirm')).toEqual({ data: lines })
})

test('a goods becomes a favourite, and ceases to be one', async () => {
  await openPage({ path: '/pages/module/commodity/goods-Specifications', query: { id: goodsId } })
  const isFavourite = async () => (await see('收藏', 'button')).ariaPressed
  const before = await isFavourite()
  await tap(first.skuName)
  await tap('收藏')
  // Either message will do, since the goods may have been a favourite before; the second tap
  // restores that state.
  await see(/^(收藏成功|已取消收藏)$/)
  expect(await isFavourite()).not.toBe(before)
  await tap('收藏')
  await expect.poll(isFavourite).toBe(before)
  // The tick has to survive both changes of the favourite.
  expect((await see(first.skuName)).closest('[role=checkbox]')!.ariaChecked).toBe('true')
})

test('the customer service is asked about the goods', async () => {
  await openPage({ path: '/pages/module/commodity/goods-Specifications', query: { id: goodsId } })
  await tap('客服')
  const card = await openedWith('/pages/module/customerService/index')
  expect(card).toMatchObject({ goodsId: String(goodsId), spuCode: examples.memberPrice.spuCode })
})
