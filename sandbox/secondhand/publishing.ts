/*
 * Lets a seller put goods on offer, save drafts, change prices and take goods off sale. Offering
 * checks the member, his payment account and the whole form before it goes on to saveListing,
 * which a draft can use without those checks. Changes to existing goods first pass through
 * ownListing, so nobody alters another's. The edit form closes the circle: editedListing hands out
 * the stock as it was loaded, and stockOf compares with it when the form comes back.
 */
import dayjs from 'dayjs'
import { is } from '../../src/api/codes'
import type { UploadedAnnex } from '../../src/api/records/annex'
import type { EditedListing, SecondhandGoodsForm } from '../../src/api/records/listing'
import { SendGoodsWay } from '../../src/api/records/order'
import { Fineness, FreightPaymentWay, ListingStatus } from '../../src/api/records/secondhand'
import { findAnnex } from '../account/uploads'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { findCategory } from '../seed/catalogue'
import { isAmount } from '../trade/cents'
import type { Listing } from './listing'
import { findListing, listings } from './listings'
import { checkMember } from './people'
import { isDistrict, placeOf, type Place } from './places'

export function ownListing({ world, id }: Buyer, goodsId: unknown) {
  // This relies on refuse ending the call, as the next line reads the listing without a check.
  const listing = findListing(world, goodsId) ?? refuse('宝贝不存在或已被删除')
  return listing.sellerId === id ? listing : refuse('只能管理自己发布的宝贝')
}

/** One of his own that he hasn't taken off sale. */
function ownOnSale(buyer: Buyer, id: unknown) {
  const listing = ownListing(buyer, id)
  // Drafts are refused here too, whereas sold-out goods pass, since they keep the status onSale.
  return listing.status === ListingStatus.onSale ? listing : refuse('宝贝已下架')
}

export function takeOffSale(buyer: Buyer, id: unknown) {
  // The stored object is changed in place, so the listing keeps its position among the others,
  // unlike after saveListing.
  Object.assign(ownOnSale(buyer, id), { status: ListingStatus.offShelf, changedAt: now(buyer.world) })
}

export function changePrice(buyer: Buyer, id: unknown, salePrice: number) {
  const listing = ownOnSale(buyer, id)
  // Written as a negation so that NaN is refused as well. Zero is refused here although a form may
  // offer goods for nothing.
  if (!(salePrice > 0)) refuse('商品价格不能为0')
  if (!isAmount(salePrice)) refuse('价格不正确')
  const time = now(buyer.world)
  // Has to come before the assignment, as it needs the old price. From 100 to 80 records a cut
  // from 100; going on to 90 keeps that cut with its time, as 90 is still below 100; back at 100
  // it is dropped. From 80 to 70 starts a new cut from 80.
  const cut = salePrice < listing.salePrice ? { from: listing.salePrice, time } : cutAt(salePrice, listing)
  Object.assign(listing, { salePrice, cut, changedAt: time })
}

/** What has become as dear again as it was is no longer cheaper. */
const cutAt = (salePrice: number, { cut }: Partial<Listing> = {}) =>
  cut && salePrice < cut.from ? cut : undefined

/**
 * Stands in for the place of a draft without a district. Its zeros and empty names become null
 * again in editedListing.
 */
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
function checkOffer({ world }: Buyer, form: SecondhandGoodsForm) {
  // Zero counts as filled in, because its text is "0"; null, undefined and an empty text don't.
  const isComplete = needed.every(name => String(form[name] ?? '')) && form.goodsMainImages?.length
  const { salePrice, oriSalePrice, freightPaymentPrice, stock, produceTime } = form
  const lacksFreight =
    is(form.freightPaymentWay, FreightPaymentWay.buyer) && !String(freightPaymentPrice ?? '')
  if (!isComplete || lacksFreight) refuse('请将宝贝信息填写完整')
  if (!isDistrict(form.countyId)) refuse('发货地不存在，请重新选择')
  if (!(Number(form.finenessId) in Fineness)) refuse('成色不正确')
  const { logistics, express } = SendGoodsWay
  if (!is(form.sendGoodsWay, logistics, express) || !(Number(form.freightPaymentWay) in FreightPaymentWay))
    refuse('发货方式不正确')
  // An unreadable date gives NaN, which fails the comparison and is therefore refused like a date
  // in the future.
  if (!(dayjs(produceTime).valueOf() <= now(world))) refuse('生产日期不正确')
  if (![salePrice, oriSalePrice].every(isAmount)) refuse('价格不正确')
  if (!isAmount(freightPaymentPrice)) refuse('运费不正确')
  if (!(Number.isInteger(Number(stock)) && Number(stock) >= 0)) refuse('库存数量须为整数')
}

/** The categories of a form, one in the other; without any, as in a draft, they are 0. */
function categoriesOf(form: SecondhandGoodsForm): Listing['categoryIds'] {
  const ids = [form.goodsCategoryRank1Id, form.goodsCategoryRank2Id, form.goodsCategoryId].map(Number)
  const isWithin = (id: number, index: number) =>
    !index || findCategory(ids[index - 1])?.children?.some(({ goodsCategoryId }) => goodsCategoryId === id)
  // As soon as one id is given, the whole chain must hold: the second has to be a child of the
  // first, the third of the second. A draft with just a first category is refused too.
  if (ids.some(Boolean) && !ids.every(isWithin)) refuse('分类不存在，请重新选择')
  return ids as Listing['categoryIds']
}

export function offerGoods(buyer: Buyer, form: SecondhandGoodsForm) {
  checkMember(buyer)
  if (buyer.profile.secWechatApplyStatus !== 'APPLYMENT_STATE_FINISHED') refuse('请先完成卖家认证')
  checkOffer(buyer, form)
  saveListing(buyer, form, ListingStatus.onSale)
}

/** Takes over what a seller has filled in: a new listing, or one that he changes. A draft may lack anything. */
export function saveListing(buyer: Buyer, form: SecondhandGoodsForm, status: ListingStatus) {
  const { world } = buyer
  const old = form.id ? ownListing(buyer, form.id) : undefined
  const time = now(world)
  const goodsId = old?.goodsId ?? world.nextId()
  // The order of the spread matters. What stands before the old listing is a default for new
  // goods, so views, unpaid pieces and the first listing time survive a change; what stands after
  // it is replaced by the form. Unpaid has to survive because open orders take their count off it
  // later. The object is complete before the map is touched, so a refusal over a picture or
  // category leaves the market's listings as they were.
  const listing: Listing = {
    sellerId: buyer.id,
    goodsSpu: `E${goodsId}`,
    totalBrowse: 0,
    unpaid: 0,
    listedAt: time,
    ...old,
    goodsId,
    status,
    title: form.title?.trim() ?? '',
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
    cut: cutAt(Number(form.salePrice), old),
    oriSalePrice: Number(form.oriSalePrice) || null,
    sendGoodsWay: Number(form.sendGoodsWay) as SendGoodsWay,
    freightPaymentWay: Number(form.freightPaymentWay) as FreightPaymentWay,
    freightPaymentPrice:
      is(form.freightPaymentWay, FreightPaymentWay.free) || !String(form.freightPaymentPrice ?? '')
        ? null
        : Number(form.freightPaymentPrice),
    changedAt: time,
    offShelfReason: undefined,
  }
  // Setting an existing key in a Map keeps its old position. To bring the saved listing to the
  // front, the others are copied out first, then the map is emptied and filled again.
  const others = [...listings(world)].filter(([id]) => id !== goodsId)
  listings(world).clear()
  for (const [id, kept] of [[goodsId, listing] as const, ...others]) listings(world).set(id, kept)
}

/** All that a seller still has. Somebody may have ordered some of it, and not paid yet. */
const ownedStock = ({ stock, unpaid }: Listing) => stock + unpaid

/** A piece may have been sold since the form was opened: only a number that its seller has changed counts. */
function stockOf({ stock, loadedStock }: SecondhandGoodsForm, old?: Listing) {
  if (!old) return Number(stock)
  // Say the form was loaded with 5, from stock 3 and unpaid 2, and then somebody orders one: stock
  // 2, unpaid 3. Sent back as 5, the stock stays 2. Changed to 4, it becomes 4 - 3 = 1, and
  // changed to 2 it stops at 0, as the ordered pieces are still spoken for.
  const isSame = loadedStock != null && Number(stock) === Number(loadedStock)
  return isSame ? old.stock : Math.max(0, Number(stock) - old.unpaid)
}

/** A listing as its seller gets it to change it. */
export function editedListing(listing: Listing): EditedListing {
  const { categoryIds, place, media } = listing
  const [rank1, rank2, rank3] = categoryIds
  // Both stock fields must start out equal, or stockOf would take an untouched number for a change
  // by the seller.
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
    stock: ownedStock(listing),
    loadedStock: ownedStock(listing),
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
