import type { UploadedAnnex } from '../../src/api/records/annex'
import type { EditedListing, SecondhandGoodsForm } from '../../src/api/records/listing'
import type { SendGoodsWay } from '../../src/api/records/order'
import { ListingStatus, type Fineness, type FreightPaymentWay } from '../../src/api/records/secondhand'
import { findAnnex } from '../account/uploads'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { findCategory } from '../seed/catalogue'
import { isAmount } from '../trade/cents'
import type { Listing } from './listing'
import { findListing, listings } from './listings'
import { placeOf, type Place } from './places'

export function ownListing({ world, id }: Buyer, goodsId: unknown) {
  const listing = findListing(world, goodsId) ?? refuse('宝贝不存在或已被删除')
  return listing.sellerId === id ? listing : refuse('只能管理自己发布的宝贝')
}

/** One of his own that he hasn't taken off sale. */
function ownOnSale(buyer: Buyer, id: unknown) {
  const listing = ownListing(buyer, id)
  return listing.status === ListingStatus.onSale ? listing : refuse('宝贝已下架')
}

export function takeOffSale(buyer: Buyer, id: unknown) {
  Object.assign(ownOnSale(buyer, id), { status: ListingStatus.offShelf, changedAt: now(buyer.world) })
}

export function changePrice(buyer: Buyer, id: unknown, salePrice: number) {
  const listing = ownOnSale(buyer, id)
  if (!(salePrice > 0)) refuse('商品价格不能为0')
  if (!isAmount(salePrice)) refuse('价格不正确')
  const time = now(buyer.world)
  if (salePrice < listing.salePrice) listing.cut = { from: listing.salePrice, time }
  Object.assign(listing, { salePrice, changedAt: time })
}

const nowhere: Place = {
  provinceId: 0,
  provinceName: '',
  cityId: 0,
  cityName: '',
  countyId: 0,
  countyName: '',
}

const needed = [
  'title',
  'countyId',
  'goodsCategoryId',
  'finenessId',
  'saleUnit',
  'stock',
  'produceTime',
  'salePrice',
  'sendGoodsWay',
  'freightPaymentWay',
] as const

/** What goods need to be offered, unlike a draft. They may be given away, or be sold out. */
export function checkOffer(form: SecondhandGoodsForm) {
  const isComplete = needed.every(name => String(form[name] ?? '')) && form.goodsMainImages?.length
  if (!isComplete) refuse('请将宝贝信息填写完整')
  const { salePrice, oriSalePrice, freightPaymentPrice, stock } = form
  if (![salePrice, oriSalePrice].every(isAmount)) refuse('价格不正确')
  if (!isAmount(freightPaymentPrice)) refuse('运费不正确')
  if (!(Number.isInteger(Number(stock)) && Number(stock) >= 0)) refuse('库存数量须为整数')
}

/** The categories of a form, one in the other; without any, as in a draft, they are 0. */
function categoriesOf(form: SecondhandGoodsForm): Listing['categoryIds'] {
  const ids = [form.goodsCategoryRank1Id, form.goodsCategoryRank2Id, form.goodsCategoryId].map(Number)
  const isWithin = (id: number, index: number) =>
    !index || findCategory(ids[index - 1])?.children?.some(({ goodsCategoryId }) => goodsCategoryId === id)
  if (ids.some(Boolean) && !ids.every(isWithin)) refuse('分类不存在，请重新选择')
  return ids as Listing['categoryIds']
}

/** Takes over what a seller has filled in: a new listing, or one that he changes. A draft may lack anything. */
export function saveListing(buyer: Buyer, form: SecondhandGoodsForm, status: ListingStatus) {
  const { world } = buyer
  const old = form.id ? ownListing(buyer, form.id) : undefined
  const time = now(world)
  const goodsId = old?.goodsId ?? world.nextId()
  const listing: Listing = {
    sellerId: buyer.id,
    goodsSpu: `E${goodsId}`,
    totalBrowse: 0,
    unpaid: 0,
    listedAt: time,
    ...old,
    goodsId,
    status,
    title: form.title ?? '',
    media: (form.goodsMainImages ?? []).map(
      ({ annexId }) =>
        findAnnex(world, buyer, annexId) ??
        old?.media.find(({ id }) => id === annexId) ??
        refuse('图片不存在，请重新上传'),
    ),
    categoryIds: categoriesOf(form),
    finenessId: Number(form.finenessId) as Fineness,
    place: form.countyId ? placeOf(Number(form.countyId)) : nowhere,
    brand: form.brand ?? '',
    produceArea: form.produceArea ?? '',
    quality: form.quality ?? '',
    produceTime: form.produceTime ?? '',
    weight: String(form.weight ?? ''),
    saleUnit: form.saleUnit ?? '',
    stock: stockOf(form, old),
    salePrice: Number(form.salePrice),
    oriSalePrice: Number(form.oriSalePrice) || null,
    sendGoodsWay: Number(form.sendGoodsWay) as SendGoodsWay,
    freightPaymentWay: Number(form.freightPaymentWay) as FreightPaymentWay,
    freightPaymentPrice: form.freightPaymentPrice === null ? null : Number(form.freightPaymentPrice),
    changedAt: time,
    offShelfReason: undefined,
  }
  const others = [...listings(world)].filter(([id]) => id !== goodsId)
  listings(world).clear()
  for (const [id, kept] of [[goodsId, listing] as const, ...others]) listings(world).set(id, kept)
}

/** A piece may have been sold since the form was opened: only a number that its seller has changed counts. */
const stockOf = ({ stock, loadedStock }: SecondhandGoodsForm, old?: Listing) =>
  old && loadedStock != null && Number(stock) === Number(loadedStock) ? old.stock : Number(stock)

/** A listing as its seller gets it to change it. */
export function editedListing(listing: Listing): EditedListing {
  const { categoryIds, place, media } = listing
  const [rank1, rank2, rank3] = categoryIds
  return {
    id: listing.goodsId,
    goodsStatus: listing.status,
    title: listing.title || null,
    provinceId: place.provinceId || null,
    provinceName: place.provinceName || null,
    cityId: place.cityId || null,
    cityName: place.cityName || null,
    countyId: place.countyId || null,
    countyName: place.countyName || null,
    goodsCategoryRank1Id: rank1 || null,
    goodsCategoryRank2Id: rank2 || null,
    goodsCategoryId: rank3 || null,
    goodsCategoryIds: rank3 ? categoryIds.join(',') : null,
    goodsCategoryNames: categoryIds.map(id => findCategory(id)?.goodsCategoryName ?? '').join('/'),
    finenessId: listing.finenessId || null,
    saleUnit: listing.saleUnit || null,
    stock: listing.stock,
    loadedStock: listing.stock,
    produceTime: listing.produceTime || null,
    produceArea: listing.produceArea || null,
    brand: listing.brand || null,
    quality: listing.quality || null,
    weight: listing.weight || null,
    salePrice: listing.salePrice || null,
    oriSalePrice: listing.oriSalePrice,
    sendGoodsWay: listing.sendGoodsWay || null,
    freightPaymentWay: listing.freightPaymentWay || null,
    freightPaymentPrice: listing.freightPaymentPrice,
    goodsMainImages: null,
    // A listing keeps as much of its files as anybody reads.
    goodsImgList: media as UploadedAnnex[],
  }
}
