/*
 * Takes a seller's own second-hand listing through publishing, saving as a draft and repricing,
 * and checks what is refused, what is stored and who may see or buy. A test usually starts with
 * `formWith`, which asks for the listing as the edit form shows it and lays the changes over that,
 * then sends the result to one of the `release` calls. `listing` reads the stored state directly,
 * without going through the answers.
 */
import { beforeEach, expect, test } from 'vitest'
import type { SecondhandGoodsForm, SecondhandGoodsMedia } from '../../src/api/records/listing'
import type { Buyer } from '../buyer'
import { usedExamples } from '../secondhand/examples'
import { findListing } from '../secondhand/listings'
import { ask, buyerOf, newWorld } from '../testing'

let seller: Buyer
// `void` keeps the hook from returning what is assigned; vitest treats a function returned from
// `beforeEach` as a cleanup.
beforeEach(() => void (seller = buyerOf(newWorld())))

const { goodsId } = usedExamples.own
const path = [String(goodsId)]

/**
 * Looked up anew at each call, so it shows the state after the latest request.
 */
const listing = () => findListing(seller.world, goodsId)

/** What the seller of a listing sends when he has changed this. */
async function formWith(change: object) {
  // Starting from a listing that is already stored, a case has to name only what it changes.
  const { data } = await ask(seller, 'releaseList.getViewEditGoodsInfoDetail', { path })
  // The detail shows images under `goodsImgList` with an `id`, while the form sends
  // `goodsMainImages` with an `annexId`. As `change` is spread last, a case can still replace the
  // images, for instance by an empty list.
  const goodsMainImages = data.goodsImgList!.map(({ id }) => ({ annexId: id }) as SecondhandGoodsMedia)
  return { ...data, goodsMainImages, ...change } as SecondhandGoodsForm
}

test.each([
  [{ title: '' }, '填写完整'],
  [{ saleUnit: null }, '填写完整'],
  [{ goodsMainImages: [] }, '填写完整'],
  [{ salePrice: '0.001' }, '价格不正确'],
  [{ salePrice: -1 }, '价格不正确'],
  [{ salePrice: 'Infinity' }, '价格不正确'],
  [{ freightPaymentPrice: -500 }, '运费不正确'],
  [{ stock: '1.5' }, '整数'],
  [{ goodsCategoryId: 1 }, '分类不存在'],
  [{ freightPaymentWay: '1', freightPaymentPrice: null }, '填写完整'],
  [{ countyId: 999999 }, '发货地不存在'],
  [{ finenessId: 9 }, '成色不正确'],
  [{ sendGoodsWay: '3' }, '发货方式不正确'],
  [{ freightPaymentWay: '5' }, '发货方式不正确'],
  [{ produceTime: '2099-1-1' }, '生产日期不正确'],
  [{ produceTime: '去年' }, '生产日期不正确'],
])('goods are not offered with %o', async (change, refusal) => {
  // Awaited outside the expectation, so that an error in building the form fails the test and
  // can't pass for the refusal.
  const body = await formWith(change)
  await expect(ask(seller, 'release.createRelease', { body })).rejects.toThrow(refusal)
})

test('what is given away or sold out can be offered, and a draft may lack anything', async () => {
  // With way '2' the freight price of 20 is dropped: it is stored as null below.
  const free = { freightPaymentWay: '2', freightPaymentPrice: 20 }
  const body = await formWith({ salePrice: '0.00', stock: '0', ...free })
  await ask(seller, 'release.createRelease', { body })
  expect(listing()).toMatchObject({ salePrice: 0, stock: 0, freightPaymentPrice: null })
  // Spread over the body, these keys replace its values by undefined; the original price must then
  // be stored as null.
  const leftOut = { oriSalePrice: undefined, freightPaymentPrice: undefined }
  await ask(seller, 'release.createRelease', {
    body: { ...body, ...leftOut, title: '包邮' } as unknown as SecondhandGoodsForm,
  })
  expect(listing()).toMatchObject({ title: '包邮', oriSalePrice: null })
  await ask(seller, 'release.createGraft', { body: { title: '闲置' } as SecondhandGoodsForm })
})

test('a listing says by how much it has become cheaper, as long as it is', async () => {
  await ask(seller, 'release.createRelease', {
    body: await formWith({ title: '便宜了', salePrice: '10.10', stock: 9 }),
  })
  const query = { pageNum: '1', pageSize: '9' }
  // The title given above serves as the search words. `toMatchObject` compares the length of
  // arrays, too, so the listing must be the only hit.
  const shownFor = async (salePrice: number) => {
    await ask(seller, 'releaseList.changeGoodsAmount', { body: { goodsId, salePrice } })
    return (await ask(seller, 'usedSearch.search', { body: { words: '便宜了' }, query })).rows
  }
  expect(await shownFor(10)).toMatchObject([{ addLowerPriceTag: '降¥0.1' }])
  // From 10.10 down to 10 the tag says 0.1; back at 10.1 nothing is cheaper, and both tags go.
  expect(await shownFor(10.1)).toMatchObject([{ addLowerPriceTag: null, lowerPricesDateTag: null }])
  await expect(shownFor(0.001)).rejects.toThrow('价格不正确')
})

test("nobody else sees a draft, nor buys without the market's role", async () => {
  // Both live in the seller's world, otherwise they would look at other listings than his.
  const [other, newcomer] = ['2', '3'].map(end => buyerOf(seller.world, `1380000000${end}`))
  await ask(seller, 'release.createGraft', { body: await formWith({}) })
  for (const key of ['getGoodsDetail', 'usedConfirm.getCreateOrderGetGoodsInfoDetail'] as const)
    await expect(ask(other, key, { path })).rejects.toThrow('宝贝不存在')
  const body = { goodsId: usedExamples.several.goodsId, goodsCount: 1 }
  await expect(ask(newcomer, 'usedConfirm.createOrder', { body: body as never })).rejects.toThrow('权限')
})
