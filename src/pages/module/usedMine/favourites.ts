import { is } from '@/api/codes'
import { GoodsTempStatus, type SecondhandGoodsItem } from '@/api/records/secondhand'
import { money, parseMoney } from '@/util/money'

type Priced = Pick<SecondhandGoodsItem, 'salePrice' | 'favoriteSalePrice' | 'goodsTempStatus'>

/** By how much a goods has become cheaper since the user made it a favourite. */
export function priceDrop({ salePrice, favoriteSalePrice, goodsTempStatus }: Priced) {
  if (!Number(salePrice)) return
  const drop = money(favoriteSalePrice).minus(money(salePrice))
  return is(goodsTempStatus, GoodsTempStatus.onSale) && drop.gt(0) ? parseMoney(drop) : undefined
}
