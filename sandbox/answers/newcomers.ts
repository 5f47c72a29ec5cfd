/*
 * Shows new buyers their welcome Kelbo, coupons and special goods, and lets them claim the
 * presents. What is shown and what can be claimed both come from welcome and waitingCoupons, so a
 * claimed present drops out of both. The claiming answers check the whole request first and change
 * the buyer's state after that. Goods lists are narrowed or shuffled before a page is cut.
 */
import type { RegisterGiftInfo } from '../../src/api/records/coupon'
import type { NewCustomerGoods } from '../../src/api/records/offer'
import { SellerType } from '../../src/api/records/seller'
import { homePopups } from '../account/app'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { goodsCards } from '../records/goodsCard'
import { listedOffer } from '../records/listedOffer'
import { firstRankOf } from '../records/rankedCategories'
import { searchGoods } from '../search/goods'
import { goods, type Goods } from '../seed/catalogue'
import type { Coupon } from '../seed/coupons'
import { newCustomerGoods } from '../seed/promotions'
import { referralRule } from '../seed/referral'
import { shuffled } from '../seed/shuffle'
import { claimCoupon, couponRecord, covers, findCoupon, isClaimed, offeredCoupons } from '../trade/coupons'
import { isNewCustomer } from '../trade/offers'
import { claimWelcomeKelbo, welcome } from '../trade/presents'

/** Most new buyers get every coupon there is for them. */
const fewerCoupons: Record<number, number> = { 1002: 2 }

/** Letters and digits that nobody takes for one another. */
const signs = 'ACDEFHJKLMNPQRTUVWXY34679'
/**
 * Writes id * 7919 in base 25, the number of signs, lowest place first, so a buyer always has the
 * same code. Buyer 1002 gives 7934838, whose places are 13, 18, 20, 7, 20 and 0, which makes
 * RX3K3A. Six places hold 25 ** 6 values, so ids up to 30829 can't share a code.
 */
const invitationCode = ({ id }: Buyer) =>
  Array.from(
    { length: 6 },
    (_, place) => signs[Math.floor((id * 7919) / signs.length ** place) % signs.length],
  ).join('')

/**
 * Once welcome says there are no coupons, nothing waits, whatever is still unclaimed.
 */
const waitingCoupons = (buyer: Buyer, givenTo: Coupon['givenTo']) =>
  welcome(buyer).coupons ? offeredCoupons(givenTo).filter(coupon => !isClaimed(buyer, coupon)) : []

/** The market gives presents to new buyers. What has been claimed is gone, list and all. */
function waitingGifts(buyer: Buyer): RegisterGiftInfo {
  // A list with nothing left becomes null, not an empty array.
  const list = (givenTo: Coupon['givenTo']) => {
    const waiting = waitingCoupons(buyer, givenTo)
    return waiting.length ? waiting.map(coupon => couponRecord(buyer, coupon)) : null
  }
  return homePopups(buyer.world).gifts
    ? {
        kelboNum: welcome(buyer).kelbo,
        mktCouponDtoList: list('newcomers'),
        canGetCouponDtoList: list('invited buyers'),
      }
    : { kelboNum: 0, mktCouponDtoList: null, canGetCouponDtoList: null }
}

/** What the market does to win buyers, and what it has for them at first. */
export const answers = {
  'index.getBuyerKelboByRegister': ({ buyer }) => ({ data: waitingGifts(buyer) }),
  'index.getKelboByRegister': ({ buyer, body }) => {
    const waiting = welcome(buyer).kelbo
    // The client must name the exact amount that waits. After a claim that amount is 0, so a
    // repeated request is refused here.
    if (!waiting || Number(body.kelboNum) !== waiting) refuse('没有可领取的Kelbo')
    claimWelcomeKelbo(buyer)
    return {}
  },
  'index.getAllNewUserCoupon': ({ buyer }) => {
    const waiting = waitingCoupons(buyer, 'newcomers')
    if (!waiting.length) refuse('没有可领取的红包')
    waiting.forEach(({ id }) => claimCoupon(buyer, id))
    return {}
  },
  'index.getAllSendCoupon': ({ buyer, body: ids }) => {
    const waiting = waitingCoupons(buyer, 'invited buyers')
    const wanted = waiting.filter(({ id }) => ids.some(wantedId => Number(wantedId) === id))
    // An id that is unknown, already claimed or given twice leaves fewer matches than ids: three
    // ids with two waiting compare as 2 < 3. The request is then refused before the first claim,
    // so it never goes through in part.
    if (!ids.length || wanted.length < ids.length) refuse('没有可领取的优惠券')
    wanted.forEach(({ id }) => claimCoupon(buyer, id))
    return {}
  },

  'index.getNewBuyerCoupon': ({ buyer }) => ({
    data: offeredCoupons('newcomers')
      .slice(0, fewerCoupons[buyer.id])
      .map(coupon => couponRecord(buyer, coupon)),
  }),
  'index.getNewBuyerCouponGoods': ({ buyer, body, query }) => {
    const coupon = findCoupon(body.id) ?? refuse('优惠券不存在')
    const usable = goods.filter(item => covers(coupon, item))
    // The whole list is shuffled and then paged; shuffling single pages would keep the catalogue's
    // order from page to page. The coupon's id goes into the shuffle, so coupons can differ in
    // their order.
    const page = paged(
      shuffled(usable, ({ goodsId }) => goodsId, coupon.id),
      query,
    )
    return { ...page, rows: goodsCards(page.rows, buyer) }
  },

  'newUserActivity.rank1List': () => ({ data: firstRankOf(newCustomerGoods) }),
  'newUserActivity.newCustomerList': ({ buyer, query }) => {
    const page = paged(searchGoods({ goodsCategoryId: query.rank1Id }, newCustomerGoods), query)
    return { ...page, rows: page.rows.map(item => offerToNewCustomers(buyer, item)) }
  },

  'index.getRecommendRule': () => ({ data: referralRule }),
  'index.getInvitationCode': ({ buyer }) => ({ data: invitationCode(buyer) }),
} satisfies Answers

/**
 * The spread comes first, so the fields below it win over any of the same name. Whether the
 * customer is new depends on the buyer alone and is the same for every row.
 */
const offerToNewCustomers = (buyer: Buyer, item: Goods): NewCustomerGoods => ({
  ...listedOffer(buyer, item),
  id: item.goodsId,
  localSeller: item.shop.sellerType === SellerType.local,
  buyerIsNewCustomer: isNewCustomer(buyer),
})
