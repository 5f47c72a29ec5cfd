/*
 * Makes up the second-hand listings with which a sandbox market starts, and further ones for
 * orders whose goods are gone. Everything about a listing follows from its index and the time
 * passed in: the index fixes the seller, the state and the article, and the goods id made from it
 * feeds the draws for the rest. Prices build on one another, from the article's size through the
 * lot and its worth to the asking price.
 */
import dayjs from 'dayjs'
import { SendGoodsWay } from '../../src/api/records/order'
import { Fineness, FreightPaymentWay, ListingStatus } from '../../src/api/records/secondhand'
import { day } from '../clock'
import { snapshotPicture } from '../pictures'
import { articles, type Article } from '../seed/articles'
import { brands } from '../seed/brands'
import { draw } from '../seed/shuffle'
import type { Listing } from './listing'
import { otherSellers } from './people'
import { placeOf } from './places'

/**
 * Former listings are numbered on from here, so their ids start at 80200 and never meet those of
 * the first 200.
 */
const count = 200

/** Why somebody gives a thing away, by how well it is preserved. */
const reasons: Record<Fineness, string[]> = {
  [Fineness.asNew]: [
    '进多了卖不动，全新未拆封，便宜处理',
    '店铺转让清仓，全新带包装',
    '客户退单，全新没用过，发票还在',
  ],
  [Fineness.almostNew]: ['只拆开试过一次，跟新的一样', '展示用的样品，没有干过活'],
  [Fineness.slightlyUsed]: [
    '自己店里用过几个月，功能完好，有轻微划痕',
    '工地完工剩下的，用过几次，不影响使用',
  ],
  [Fineness.clearlyUsed]: [
    '用了两年多，外壳磨花了，还很有力，介意勿拍',
    '老库存，包装有灰，有点锈迹，擦擦就好',
  ],
}

const details = [
  '自提优先，同城可以送货上门。',
  '可以来店里看货，满意再拿。不议价，谢谢。',
  '具体尺寸看图，有问题打电话问我。\n下午五点前付款当天发货。',
  '多拿可以再便宜一点。\n易碎品，请当面验货。',
]

/** The first two sellers are the sandbox's own buyers, who have listings in every state. */
const sellerOf = (index: number) =>
  index < 32 ? 1001 : index < 48 ? 1002 : otherSellers[index % otherSellers.length].id

/** Every so many listings there is one in each of the other states. */
function stateOf(index: number) {
  // The two own buyers get drafts and goods off the shelf far more often than others: among the
  // first 48, index 2 is a draft and index 1 is off the shelf, later ones are 76 and 53. Sold out
  // isn't a status of its own: index 3 is on sale with no stock.
  const [draft, offShelf] = index < 48 ? [8, 6] : [37, 13]
  if (index % draft === 2) return { status: ListingStatus.draft }
  if (index % offShelf === 1) return { status: ListingStatus.offShelf }
  return { status: ListingStatus.onSale, isSoldOut: index % 5 === 3 }
}

/**
 * The two own buyers aren't looked for by name: whoever is missing from the other sellers gets one
 * of two counties, the same in which their seeded addresses lie.
 */
const countyOf = (sellerId: number) =>
  otherSellers.find(({ id }) => id === sellerId)?.place.countyId ?? (sellerId === 1001 ? 330784 : 330723)

/** The listings with which the market begins, the latest first. */
export const seededListings = (time: number): Listing[] =>
  Array.from({ length: count }, (_, index) => seeded(time, index))

/** One that was sold, and is deleted since. */
export const formerListing = (time: number, index: number) => seeded(time, count + index)

function seeded(time: number, index: number): Listing {
  const goodsId = 80_000 + index
  // Each choice has a salt of its own. Two choices with the same salt would share one draw and go
  // together in every listing.
  const pick = <Item>(items: readonly Item[], salt: number) => items[draw(goodsId, salt) % items.length]
  // Steps of 37 keep neighbouring listings from showing neighbouring articles.
  const article = articles[(index * 37) % articles.length]
  const size = pick(article.sizes, 1)
  const finenessId: Fineness = 1 + (draw(goodsId, 2) % 4)
  // Every department needs at least one brand; with none, the pick is undefined and reading its
  // name throws.
  const brand = pick(
    brands.filter(({ departments }) => departments.includes(article.department)),
    3,
  ).name
  const { status, isSoldOut } = stateOf(index)
  const { pieces, saleUnit } = lotOf(article, size.price)
  const worth = Math.ceil(size.price * pieces)
  // The four grades ask about 70, 55, 40 and 25 percent of the worth, rounded up to half a yuan: a
  // worth of 37 in the second grade gives 20.35, so 20.5.
  const salePrice = Math.ceil(worth * (0.85 - 0.15 * finenessId) * 2) / 2
  const sellerId = sellerOf(index)
  // Listings lie eight hours apart and the draw shifts each by less than six, which keeps the
  // latest first.
  const listedAt = time - (index * day) / 3 - (draw(goodsId, 4) % day) / 4
  const isCheaper = draw(goodsId, 5) % 4 === 0
  // 0 goes by logistics at the buyer's cost, 1 by express for free, 2 by express at the buyer's
  // cost.
  const freight = draw(goodsId, 6) % 3
  return {
    goodsId,
    sellerId,
    status,
    title: `${brand}${article.name} ${size.name}${pieces > 1 ? ` 一${saleUnit}${pieces}${article.saleUnit}` : ''}，${pick(reasons[finenessId], 7)}\n${pick(details, 8)}`,
    media: mediaOf(goodsId, article),
    categoryIds: article.categoryIds,
    finenessId,
    place: placeOf(countyOf(sellerId)),
    brand: draw(goodsId, 9) % 6 ? brand : '',
    produceArea: pick(['浙江永康', '浙江温州', '山东临沂', ''], 10),
    quality: pick(['', '长期', '3年'], 11),
    produceTime: dayjs(time - (200 + (draw(goodsId, 12) % 1800)) * day).format('YYYY-MM-DD'),
    weight: pick(['', '1.5', '3', '12.8'], 13),
    saleUnit,
    stock: isSoldOut ? 0 : 1 + (draw(goodsId, 14) % (pieces > 1 ? 12 : 2)),
    unpaid: 0,
    salePrice,
    oriSalePrice: draw(goodsId, 15) % 3 ? worth : null,
    cut: isCheaper ? { from: Math.ceil(salePrice * 1.2), time: listedAt + (time - listedAt) / 2 } : undefined,
    sendGoodsWay: freight ? SendGoodsWay.express : SendGoodsWay.logistics,
    freightPaymentWay: freight === 1 ? FreightPaymentWay.free : FreightPaymentWay.buyer,
    freightPaymentPrice: freight === 1 ? null : 8 + (draw(goodsId, 16) % 20),
    goodsSpu: `E${goodsId}`,
    totalBrowse: draw(goodsId, 17) % 600,
    listedAt,
    changedAt: listedAt,
    offShelfReason: index === 1 ? '图片与宝贝描述不符，请修改后重新上架' : undefined,
  }
}

/** Cheap things go by the box. */
function lotOf({ saleUnit, startWholesale }: Article, price: number) {
  // Both conditions count: twelve pieces at 5 make one box worth 60, while a thing at 60 is sold
  // singly.
  const isLot = price < 60 && startWholesale > 1
  return isLot ? { pieces: startWholesale, saleUnit: '箱' } : { pieces: 1, saleUnit }
}

/** The video comes first. One has no picture at all. */
function mediaOf(goodsId: number, { picture }: Article): Listing['media'] {
  if (goodsId % 97 === 0) return []
  const pictures = Array.from({ length: 1 + (draw(goodsId, 18) % 5) }, (_, place) =>
    snapshotPicture(picture, (draw(goodsId, 19) % 60) + place),
  )
  const files = pictures.map(url => ({ annexType: 'image/png', url }))
  // The video must go in before the ids are given, as these follow the place in the list: goods
  // 80001 has files 8000100, 8000101 and so on.
  if (picture === 'drill') files.unshift({ annexType: 'video/mp4', url: '/media/drill.mp4' })
  return files.map((file, place) => ({ id: goodsId * 100 + place, accessUrl: file.url, ...file }))
}
