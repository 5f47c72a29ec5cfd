/*
 * Picks one goods for each case by running a predicate over a list and keeping the first match,
 * once, while the module loads. The whole catalogue is the default list; daily specials, new
 * customers' goods and former goods are searched in lists of their own, and the goods of a live
 * show is taken by position. The searches are independent, so one goods may stand for several
 * cases, and reordering the catalogue can change the picks.
 */
import { SkuType } from '../../src/api/records/goodsDetail'
import { SellerType } from '../../src/api/records/seller'
import { formerGoods, goods, type Goods } from './catalogue'
import { allCoupons } from './coupons'
import { videoOf } from './descriptions'
import { giftsOn } from './gifts'
import { dailySpecials, newCustomerGoods, reductionOf } from './promotions'
import { shows } from './shows'
import { formerSpecification } from './specifications'

/**
 * The `!` only quiets the type checker: a predicate that matches nothing leaves undefined under
 * its key, so the list has to hold a match.
 */
const first = (isWanted: (item: Goods) => boolean, among = goods) => among.find(isWanted)!
/**
 * A vipPrice of 0 counts as none. Promotions are not looked at, so a plain goods may still be a
 * daily special.
 */
const isPlain = ({ skus }: Goods) => skus.every(({ stock, vipPrice }) => stock > 0 && !vipPrice)

/** A goods of each kind that pages treat in a way of their own: for seeds, for tests, and for whoever looks for one. */
export const examples = {
  ordinary: first(isPlain),
  ofFactory: first(item => isPlain(item) && item.shop.sellerType === SellerType.factory),
  inLiveShow: shows[0].goods[0],
  special: first(isPlain, dailySpecials),
  forNewCustomers: first(isPlain, newCustomerGoods),
  memberPrice: first(({ skus }) => skus.some(({ vipPrice, stock }) => vipPrice && stock)),
  looseAndWholeBatches: first(({ skus }) => skus[0].skuType !== skus.at(-1)!.skuType),
  wholeBatchesOnly: first(({ skus }) => skus.every(({ skuType }) => skuType === SkuType.wholeBatches)),
  sixtySpecifications: first(({ skus }) => skus.length === 60),
  soldOut: first(({ skus }) => skus.every(({ stock }) => !stock)),
  partlySoldOut: first(({ skus }) => !skus[0].stock && skus.some(({ stock }) => stock)),
  removedSpecification: first(item => isPlain(item) && !!formerSpecification(item.goodsId, item.skus)),
  offSale: first(({ gone }) => gone === 'off sale', formerGoods),
  deleted: first(({ gone }) => gone === 'deleted', formerGoods),
  withVideo: first(item => videoOf(item) !== undefined),
  twelveCoupons: first(item => allCoupons.some(coupon => coupon.goodsIds?.includes(item.goodsId))),
  bothKindsOfGift: first(item => giftsOn(item).length === 2),
  reductionOfShop: first(item => reductionOf(item)?.department === undefined && !!reductionOf(item)),
  reductionOfGoods: first(item => reductionOf(item)?.department !== undefined),
}
