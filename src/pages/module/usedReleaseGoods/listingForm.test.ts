/*
 * Checks the path of a listing through the form: fieldsOf turns a loaded one into texts, the rules
 * name the first obstacle, and listingBody makes a request of it again. Most tests start from
 * complete, the form of one loaded listing, and change a few fields, so that a difference in the
 * result comes from that change alone.
 */
import { expect, test } from 'vitest'
import type { UploadedAnnex } from '@/api/records/annex'
import type { EditedListing } from '@/api/records/listing'
import { obstacleOf } from '@/util/form'
import { fieldsOf, freightChoice, isWorthDraft, listingBody, listingRules } from './listingForm'

const file = (id: number, annexType = 'image/png') =>
  ({ id, annexType, accessUrl: `seen${id}`, url: `full${id}` }) as UploadedAnnex

/**
 * The gaps differ on purpose: produceArea is null and brand is an empty text. Both become '' in
 * the form, and each has to travel back as it was.
 */
const listing = {
  id: 7,
  goodsStatus: '3',
  title: '冲击钻 <9成新>',
  provinceId: 330000,
  provinceName: '浙江省',
  cityId: 330700,
  cityName: '金华市',
  countyId: 330784,
  countyName: '永康市',
  goodsCategoryRank1Id: 1,
  goodsCategoryRank2Id: 2,
  goodsCategoryId: 3,
  goodsCategoryIds: '1,2,3',
  goodsCategoryNames: '工具/电动工具/电钻',
  finenessId: '3',
  saleUnit: '台',
  stock: 2,
  loadedStock: 2,
  produceTime: '2024-05-01',
  produceArea: null,
  brand: '',
  quality: null,
  weight: 1.5,
  salePrice: 88,
  oriSalePrice: null,
  sendGoodsWay: '2',
  freightPaymentWay: '1',
  freightPaymentPrice: 0,
  goodsMainImages: null,
  goodsImgList: [file(4, 'video/mp4'), file(5), file(6)],
  // The back end has more than the form knows.
  sellerId: 1001,
} satisfies EditedListing & { sellerId: number }
const complete = fieldsOf(listing)

test('a listing that is opened and sent again travels back as it came', () => {
  // The pictures are compared apart, because they are loaded as goodsImgList but sent as
  // goodsMainImages, which is null here.
  const { goodsMainImages, ...rest } = listingBody(complete, listing)
  const { goodsMainImages: _, ...loaded } = listing
  expect(rest).toEqual(loaded)
  // The video counts in the order until the pictures change.
  expect(goodsMainImages?.map(({ annexId, type, sort }) => [annexId, type, sort])).toEqual([
    [4, 'video', 0],
    [5, 'image', 1],
    [6, 'image', 2],
  ])
})

test('what the user has changed lies above what was loaded', () => {
  const change = { stock: '12', brand: '东成', freightPaymentPrice: '12.5', oriSalePrice: '120.00' }
  // Changed texts are sent as texts, and only the freight price becomes a number: '12.5' turns
  // into 12.5, while '120.00' keeps its zeros.
  expect(listingBody({ ...complete, ...change }, listing)).toMatchObject({
    id: 7,
    stock: '12',
    brand: '东成',
    freightPaymentPrice: 12.5,
    oriSalePrice: '120.00',
  })
  // Way 2 is free of freight, so the price is dropped, whatever the form holds.
  expect(listingBody({ ...complete, freightPaymentWay: '2' }, listing).freightPaymentPrice).toBeNull()
})

test('a stock that was left alone is known as such, also after the listing is loaded anew', () => {
  // The form was filled from a stock of 2, and since then one has been sold. As '2' differs from
  // the 1 loaded now, the form's stock is sent, together with the 2 it was based on.
  const sold = { ...listing, stock: 1, loadedStock: 1 }
  expect(listingBody(complete, sold)).toMatchObject({ stock: '2', loadedStock: 2 })
})

// Several cases break more than one rule to pin down their order: a blank title is told before a
// missing area, and a missing freight price before missing pictures. Without a freight way no
// price is asked for, so the pictures come first there.
test.each([
  [{ title: ' ', area: {} }, '请填写商品标题！'],
  [{ area: {}, category: undefined }, '请请将发货地选择完整！'],
  [{ category: undefined }, '请将分类选择完整！'],
  [{ finenessId: null }, '请选择成色！'],
  [{ saleUnit: '' }, '请填写销售单位！'],
  [{ stock: '' }, '请填写库存！'],
  [{ stock: '12a' }, '库存数量须为整数'],
  [{ stock: '0' }, undefined],
  [{ produceTime: '' }, '请填写生产日期！'],
  [{ salePrice: '' }, '请填写销售价格！'],
  [{ salePrice: '0.00' }, undefined],
  [{ freightPaymentPrice: '', pictures: [], videos: [] }, '请填写运费金额！'],
  [{ freightPaymentWay: null, pictures: [], videos: [] }, '请上传商品图片！'],
  [{ freightPaymentWay: null }, '请将发货方式选择填写完整！'],
  [{}, undefined],
] as const)('with %o the user is told: %s', (change, message) => {
  const form = { ...complete, ...change } as typeof complete
  expect(obstacleOf(form, listingRules)?.message).toBe(message)
})

test('a stock of 0 that is loaded has to be filled in', () => {
  // A loaded 0 becomes an empty text and counts as missing, whereas a '0' typed by the user passes
  // above.
  expect(obstacleOf(fieldsOf({ ...listing, stock: 0 }), listingRules)?.message).toBe('请填写库存！')
})

test('only what holds something is worth a draft', () => {
  expect(isWorthDraft(listingBody(fieldsOf()))).toBe(false)
  expect(isWorthDraft(listingBody({ ...fieldsOf(), brand: '东成' }))).toBe(true)
  // A new file has no sort of its own and gets its place in the list, here 0.
  expect(listingBody({ ...fieldsOf(), pictures: [file(5)] }).goodsMainImages).toEqual([
    { annexId: 5, sort: 0, imageUrl: 'seen5', type: 'image', url: 'full5' },
  ])
})

// Codes may come as text or as number, and a part that hasn't been chosen leaves no trace in the
// text.
test.each([
  [{}, ''],
  [{ sendGoodsWay: '1', freightPaymentWay: '1', freightPaymentPrice: '12.5' }, '物流(运费:12.5)'],
  [{ sendGoodsWay: 2, freightPaymentWay: 2 }, '快递(包邮)'],
] as const)('the choice %o reads "%s"', (choice, text) => {
  expect(freightChoice({ freightPaymentPrice: '', ...choice })).toBe(text)
})
