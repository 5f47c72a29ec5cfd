import { expect, test } from 'vitest'
import type { SecondhandGoodsForm, SecondhandGoodsMedia } from '../../src/api/records/listing'
import { usedExamples } from '../secondhand/examples'
import { findListing } from '../secondhand/listings'
import { ask, buyerOf, newWorld } from '../testing'

const world = newWorld()
const seller = buyerOf(world)
const { goodsId } = usedExamples.own
const path = [String(goodsId)]

/** What the seller of a listing sends when he has changed this. */
async function formWith(change: object) {
  const { data } = await ask(seller, 'releaseList.getViewEditGoodsInfoDetail', { path })
  const goodsMainImages = data.goodsImgList!.map(({ id }) => ({ annexId: id }) as SecondhandGoodsMedia)
  return { ...data, goodsMainImages, ...change } as SecondhandGoodsForm
}

test.each([
  [{ title: '' }, '填写完整'],
  [{ saleUnit: null }, '填写完整'],
  [{ goodsMainImages: [] }, '填写完整'],
  [{ salePrice: '0.001' }, '价格不正确'],
  [{ salePrice: -1 }, '价格不正确'],
  [{ freightPaymentPrice: -500 }, '运费不正确'],
  [{ stock: '1.5' }, '整数'],
  [{ goodsCategoryId: 1 }, '分类不存在'],
])('goods are not offered with %o', async (change, refusal) => {
  const body = await formWith(change)
  await expect(ask(seller, 'release.createRelease', { body })).rejects.toThrow(refusal)
})

test('what is given away or sold out can be offered, and a draft may lack anything', async () => {
  await ask(seller, 'release.createRelease', { body: await formWith({ salePrice: '0.00', stock: '0' }) })
  expect(findListing(world, goodsId)).toMatchObject({ salePrice: 0, stock: 0 })
  await ask(seller, 'release.createGraft', { body: { title: '闲置' } as SecondhandGoodsForm })
})

test('a listing says by how much it has become cheaper', async () => {
  await ask(seller, 'release.createRelease', {
    body: await formWith({ title: '便宜了', salePrice: '10.10', stock: 1 }),
  })
  await ask(seller, 'releaseList.changeGoodsAmount', { body: { goodsId, salePrice: 10 } })
  const query = { pageNum: '1', pageSize: '9' }
  const { rows } = await ask(seller, 'usedSearch.search', { body: { words: '便宜了' }, query })
  expect(rows).toMatchObject([{ addLowerPriceTag: '降¥0.1' }])
})

test("nobody else sees a draft, nor buys without the market's role", async () => {
  const [other, newcomer] = ['2', '3'].map(end => buyerOf(world, `1380000000${end}`))
  await ask(seller, 'release.createGraft', { body: await formWith({}) })
  for (const key of ['getGoodsDetail', 'usedConfirm.getCreateOrderGetGoodsInfoDetail'] as const)
    await expect(ask(other, key, { path })).rejects.toThrow('宝贝不存在')
  const body = { goodsId: usedExamples.several.goodsId, goodsCount: 1 }
  await expect(ask(newcomer, 'usedConfirm.createOrder', { body: body as never })).rejects.toThrow('权限')
})
