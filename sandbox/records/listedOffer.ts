import type { SpecialsGoods } from '../../src/api/records/offer'
import type { Buyer } from '../buyer'
import type { Goods } from '../seed/catalogue'
import { isForNewCustomers } from '../seed/promotions'
import { isNewCustomer, isSnappedUp } from '../trade/offers'
import { shelfOf } from '../trade/shelves'
import { frameOf, offerGoods } from './goodsCard'

/** A goods in the list of a promotion that runs, as a buyer finds it now. */
export const listedOffer = (buyer: Buyer, item: Goods): SpecialsGoods & { goodsName: string } => ({
  ...offerGoods(item),
  ...frameOf(item),
  spuCode: item.spuCode,
  sellerType: item.shop.sellerType,
  newCustomerFlag: isForNewCustomers(item) ? 1 : 0,
  newlyFlag: isNewCustomer(buyer) ? 1 : 0,
  emptyFlag: isSnappedUp(buyer, shelfOf(buyer.world, item)),
})
