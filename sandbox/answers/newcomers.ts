import type { NewCustomerGoods } from '../../src/api/records/offer'
import { SellerType } from '../../src/api/records/seller'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { goodsCards } from '../records/goodsCard'
import { listedOffer } from '../records/listedOffer'
import { firstRankOf } from '../records/rankedCategories'
import { searchGoods } from '../search'
import { goods, type Goods } from '../seed/catalogue'
import { newCustomerGoods } from '../seed/promotions'
import { referralRule } from '../seed/referral'
import { shuffled } from '../seed/shuffle'
import { couponRecord, covers, findCoupon, offeredCoupons } from '../trade/coupons'
import { isNewCustomer } from '../trade/offers'

/** Most new buyers get every coupon there is for them. */
const fewerCoupons: Record<number, number> = { 1002: 2 }

/** Letters and digits that nobody takes for one another. */
const signs = 'ACDEFHJKLMNPQRTUVWXY34679'
const invitationCode = ({ id }: Buyer) =>
  Array.from(
    { length: 6 },
    (_, place) => signs[Math.floor((id * 7919) / signs.length ** place) % signs.length],
  ).join('')

/** What the market does to win buyers, and what it has for them at first. */
export const newcomerAnswers = {
  'index.getNewBuyerCoupon': ({ buyer }) => ({
    data: offeredCoupons('newcomers')
      .slice(0, fewerCoupons[buyer.id])
      .map(coupon => couponRecord(buyer, coupon)),
  }),
  'index.getNewBuyerCouponGoods': ({ buyer, body, query }) => {
    const coupon = findCoupon(body.id) ?? refuse('优惠券不存在')
    const usable = goods.filter(item => covers(coupon, item))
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

const offerToNewCustomers = (buyer: Buyer, item: Goods): NewCustomerGoods => ({
  ...listedOffer(buyer, item),
  id: item.goodsId,
  localSeller: item.shop.sellerType === SellerType.local,
  buyerIsNewCustomer: isNewCustomer(buyer),
})
