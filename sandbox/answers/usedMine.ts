/*
 * Answers for a user's own corner of the second-hand market: his counts, earnings, profile,
 * follows, and the goods he has kept or seen. Counts and lists of kept and seen goods both go
 * through visible, so they agree on what has disappeared. Follows are stored as a pair of fan and
 * seller, and the same functions serve both ends with the ids swapped. Earnings rest on orders
 * with a time of receipt, which sorting and grouping by month rely on.
 */
import dayjs from 'dayjs'
import { is } from '../../src/api/codes'
import {
  FavouriteStatus,
  GoodsTempStatus,
  type SecondhandGoodsItem,
  type SecondhandUserRow,
} from '../../src/api/records/secondhand'
import type { EarnedOrder } from '../../src/api/records/secondhandOrder'
import { takeSmsCode } from '../account/codes'
import { findAnnex } from '../account/uploads'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { writtenTime } from '../clock'
import { fansOf, follow, followedBy, isFollowing, unfollow } from '../secondhand/follows'
import { goodsItem, seenItem } from '../secondhand/goodsRecords'
import { keptGoods, seenGoods } from '../secondhand/keptGoods'
import { coverOf } from '../secondhand/listing'
import { allListings, findVisible } from '../secondhand/listings'
import type { UsedOrder } from '../secondhand/order'
import { earnedBy, usedOrdersOf } from '../secondhand/orders'
import { findPerson } from '../secondhand/people'
import { toYuan } from '../trade/cents'
import type { World } from '../world'

/** What a buyer has and does in the second-hand market. */
export const answers = {
  'mineCounts.getFavoriteGoodsCounts': ({ buyer }) => ({
    data: visible(buyer, keptGoods(buyer).values()).length,
  }),
  'mineCounts.getBrowseGoodsCounts': ({ buyer }) => ({
    data: visible(buyer, seenGoods(buyer)).length,
  }),
  'mineCounts.getFollowCounts': ({ world, buyer }) => ({ data: followedBy(world, buyer.id).length }),
  'mineCounts.getFansCounts': ({ world, buyer }) => ({ data: fansOf(world, buyer.id).length }),
  'mineCounts.getReleaseGoodsCounts': ({ world, buyer }) => ({
    data: allListings(world).filter(({ sellerId }) => sellerId === buyer.id).length,
  }),
  'mineCounts.getSalesOrderCounts': ({ buyer }) => ({ data: usedOrdersOf(buyer, 'sold').length }),
  'mineCounts.getBuyOrderCounts': ({ buyer }) => ({ data: usedOrdersOf(buyer, 'bought').length }),
  'mineCounts.getFinAccount': ({ buyer }) => ({
    data: { totalIncome: sumOf(earnedBy(buyer)) },
  }),
  'usedMine.getEarnedList': ({ buyer, body, query }) => {
    // Newest receipt first. toSorted returns a new array, so the one from earnedBy keeps its
    // order.
    const earned = earnedBy(buyer).toSorted((one, other) => other.times.received! - one.times.received!)
    const wanted = body.finishTimeMonth
    const page = paged(
      earned.filter(order => !wanted || monthOf(order) === wanted),
      query,
    )
    // The rows get the full list of earnings, not just the page or the chosen month, so a month's
    // sum does not depend on paging. With payable 1250 and 750 in one month, both rows show the
    // sum of 2000 in yuan, even when they land on different pages.
    return { ...page, rows: page.rows.map(order => earnedOrder(order, earned)) }
  },

  'usedMine.updateSecBuyerAvatar': ({ world, buyer, body }) => {
    const annex = findAnnex(world, buyer, body.annexId) ?? refuse('图片已失效，请重新上传')
    buyer.profile.secAvatarUrl = annex.accessUrl
    return {}
  },
  'usedMine.updateSecBuyerUserNick': ({ buyer, body: { secUserNick } }) => {
    // 24 characters still pass and 25 are refused. length counts UTF-16 units, so an emoji takes
    // at least two.
    if (!secUserNick || secUserNick.length > 24) refuse('昵称长度为1-24个字符')
    buyer.profile.secUserNick = secUserNick
    return {}
  },
  'usedMine.updateSecBuyerMobile': ({ world, buyer, body }) => {
    // The code is taken before the number is written, so a refusal there leaves the old number in
    // place.
    takeSmsCode(world, body.secUserMobile, body.codeType, body.smsVerificationCode)
    buyer.profile.secUserMobile = body.secUserMobile
    return {}
  },

  'usedMine.follow': ({ world, buyer, path: [id] }) => {
    const person = findPerson(world, id) ?? refuse('该用户不存在')
    // Compares the id of the person found, which is a number like buyer.id, whereas the path holds
    // text.
    if (person.id === buyer.id) refuse('不能关注自己')
    follow(world, buyer.id, person.id)
    return {}
  },
  'usedMine.cancelFollow': ({ world, buyer, path: [id] }) => {
    if (!unfollow(world, buyer.id, Number(id))) refuse('尚未关注该用户')
    return {}
  },
  'usedMine.getFansList': ({ world, buyer, body, query }) =>
    paged(
      fansOf(world, buyer.id)
        .filter(({ fan }) => isWanted(body.userId, fan))
        .map(({ fan }) => ({ ...userRow(world, fan), fansFocusFlag: isFollowing(world, buyer.id, fan) })),
      query,
    ),
  'usedMine.getFollowList': ({ world, buyer, body, query }) =>
    paged(
      followedBy(world, buyer.id)
        .filter(({ seller }) => isWanted(body.userId, seller))
        .map(({ seller }) => userRow(world, seller)),
      query,
    ),
  'usedMine.removeFans': ({ world, buyer, path: [id] }) => {
    // The reverse of cancelFollow: here the path names the fan and the buyer is the one followed.
    if (!unfollow(world, Number(id), buyer.id)) refuse('该用户已不是您的粉丝')
    return {}
  },

  'usedMine.getGoodsBuyerFavoriteList': ({ world, buyer, body, query }) => {
    const { favotiteGoodsStatus: wanted, goodsId } = body
    // favoriteSalePrice is the price noted when the goods was kept, while the salePrice of the row
    // comes from the listing as it is now. Comparing the two shows a price drop.
    const rows = visible(buyer, keptGoods(buyer).values()).map(({ listing, price }) => ({
      ...goodsItem(world, listing),
      favoriteSalePrice: price,
    }))
    const isThere = ({ goodsTempStatus }: SecondhandGoodsItem) => is(goodsTempStatus, GoodsTempStatus.onSale)
    // Each status filter lets everything pass unless its own status is asked for, so at most one
    // of them narrows the list. Goods kept at 80 and now at 75 count as cheaper, but not at 80,
    // nor at 75 once they are no longer on sale.
    const found = rows
      .filter(row => isWanted(goodsId, Number(row.goodsId)))
      .filter(row => !is(wanted, FavouriteStatus.valid) || isThere(row))
      .filter(row => !is(wanted, FavouriteStatus.invalid) || !isThere(row))
      .filter(
        row =>
          !is(wanted, FavouriteStatus.cheaper) ||
          (isThere(row) && Number(row.salePrice) < row.favoriteSalePrice),
      )
    return paged(found, query)
  },
  'usedMine.cancelBuyerFavoriteBatch': ({ buyer, body: ids }) => {
    if (!ids.length) refuse('请选择商品')
    // Ids that are not among the kept goods are passed over silently, while cancelling a single
    // one refuses in that case.
    for (const id of ids) keptGoods(buyer).delete(Number(id))
    return {}
  },

  'usedMine.getGoodsBuyerBrowseList': ({ world, buyer }) => {
    const days: Record<string, SecondhandGoodsItem[]> = {}
    // A day's list is created when its first goods turns up. Days and the goods within them keep
    // the order of seenGoods.
    for (const { listing, time } of visible(buyer, seenGoods(buyer)))
      (days[dayjs(time).format('YYYY-MM-DD')] ??= []).push(seenItem(world, listing))
    return { data: days }
  },
  'usedMine.clearBuyerBrowseList': ({ buyer }) => {
    // Empties the array in place, so whoever holds the same array sees it empty too.
    seenGoods(buyer).length = 0
    return {}
  },
} satisfies Answers

/** Of the goods that a buyer has kept or seen, those that he can still look at, with their listings. */
const visible = <Noted extends { goodsId: number }>(buyer: Buyer, noted: Iterable<Noted>) =>
  [...noted].flatMap(one => {
    // Goods that can no longer be found are left out of the result only. The note of them stays
    // where it is stored.
    const listing = findVisible(buyer, one.goodsId)
    return listing ? { ...one, listing } : []
  })

/**
 * Gives the same form as finishTimeMonth, such as 2024-05. The order must have been received,
 * since dayjs takes undefined for the present moment.
 */
const monthOf = ({ times }: UsedOrder) => dayjs(times.received).format('YYYY-MM')

/**
 * Adds up the payable amounts first and converts once at the end. No orders give a sum of 0.
 */
const sumOf = (orders: UsedOrder[]) => toYuan(orders.reduce((sum, { payable }) => sum + payable, 0))

function earnedOrder(order: UsedOrder, all: UsedOrder[]): EarnedOrder {
  const { id, goods, payable, times } = order
  const finishTimeStrMonth = monthOf(order)
  return {
    orderId: id,
    goodsImageUrl: coverOf(goods),
    goodsTitle: goods.title,
    payAmount: toYuan(payable),
    finishTime: writtenTime(times.received),
    finishTimeStrMonth,
    payAmountSumMonth: sumOf(all.filter(other => monthOf(other) === finishTimeStrMonth)),
  }
}

/**
 * Without a wanted id every row passes. Text is converted, so '12' matches 12.
 */
const isWanted = (wanted: unknown, id: number) => !wanted || Number(wanted) === id

function userRow(world: World, userId: number): SecondhandUserRow {
  // The ids come from recorded follows and have to belong to a known person, otherwise the
  // destructuring throws.
  const { name, avatar, place, applied } = findPerson(world, userId)!
  return {
    userId,
    userName: name,
    userAvatarUrl: avatar,
    cityName: place.cityName,
    secWechatApplyStatus: applied,
  }
}
