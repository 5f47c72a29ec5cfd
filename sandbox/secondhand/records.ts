/*
 * Turns stored listings and people into what a buyer's screens show: the card of a goods in a feed
 * and the panel about its seller. Ages and time tags are measured from the world's clock at each
 * call, so they move on with it. A price cut changes which tags a card carries.
 */
import dayjs from 'dayjs'
import type { SecondhandFeedItem, SecondhandSellerInfo } from '../../src/api/records/secondhandMarket'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { day, hour, now } from '../clock'
import { draw } from '../seed/shuffle'
import { toCents, toYuan } from '../trade/cents'
import type { World } from '../world'
import { isFollowing } from './follows'
import { keptGoods } from './keptGoods'
import { coverOf, type Listing } from './listing'
import { findPerson } from './people'

const ago = (world: World, time: number) => {
  const past = now(world) - time
  // A time still ahead of the clock gives a negative difference and ends here too. From a full day
  // on, the odd hours are dropped: 50 hours ago reads 2天前.
  if (past < hour) return '刚刚'
  return past < day ? `${Math.floor(past / hour)}小时前` : `${Math.floor(past / day)}天前`
}

/** How long ago a goods was made: "2年3个月". */
export function ageOf({ produceTime }: Listing, world: World) {
  const months = dayjs(now(world)).diff(produceTime, 'month')
  const [years, rest] = [Math.floor(months / 12), months % 12]
  // 27 months read 2年3个月, 24 read 2年 and 5 read 5个月. Without the test on years, a goods made this
  // month would have an empty age instead of 0个月.
  return `${years ? `${years}年` : ''}${rest || !years ? `${rest}个月` : ''}`
}

/** A listing as the feeds show it. */
export function feedItem(world: World, listing: Listing): SecondhandFeedItem {
  const { goodsId, title, stock, freightPaymentWay, brand, finenessId, salePrice, oriSalePrice, cut } =
    listing
  // The seller may not be found; the card then goes out without avatar and nickname.
  const seller = findPerson(world, listing.sellerId)
  return {
    goodsId,
    imageUrl: coverOf(listing),
    title,
    stock,
    freightPaymentWay,
    firstOnShelfTimeTag: cut ? null : `${ago(world, listing.listedAt)}发布`,
    lowerPricesDateTag: cut ? `${ago(world, cut.time)}降价` : null,
    produceTimeTag: null,
    producedTime: ageOf(listing, world),
    brand,
    finenessId,
    salePrice,
    oriSalePrice,
    addLowerPriceTag: cut ? `降¥${toYuan(toCents(cut.from) - toCents(salePrice))}` : null,
    sellerCityName: listing.place.cityName,
    secAvatarUrl: seller?.avatar,
    secUserNick: seller?.name,
  }
}

/** A seller as a buyer sees him, perhaps beside one of his goods. */
export function sellerInfo(buyer: Buyer, sellerId: unknown, goodsId?: number): SecondhandSellerInfo {
  const { world } = buyer
  const { id, name, avatar, mobile, place, applied } = findPerson(world, sellerId) ?? refuse('该卖家不存在')
  // Drawn from the id, not from any record of visits. A remainder of 10 counts as online, 50 reads
  // 2天前来过.
  const hoursAway = draw(id) % 72
  // Without a goodsId the collect flag is false and the kept goods aren't asked.
  return {
    sellerName: name,
    sellerAvatarUrl: avatar,
    secWechatApplyStatus: applied,
    onlineFlag: hoursAway < 24,
    offlineFlag: hoursAway < 24 ? '' : `${Math.floor(hoursAway / 24)}天前来过`,
    cityName: place.cityName,
    countyName: place.countyName,
    sellerMobile: mobile,
    focusFlag: isFollowing(world, buyer.id, id),
    collectGoodsFlag: goodsId !== undefined && keptGoods(buyer).has(goodsId),
    isLoginSellerFlag: id === buyer.id,
  }
}
