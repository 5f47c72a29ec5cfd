import { isSet } from '@/api/codes'
import { PriceFlag } from '@/api/records/goodsDetail'
import type { CartDeletion, CartShop } from '@/api/records/purchaseList'
import { money, total } from '@/util/money'
import { ofTickedGoods } from './deletion'
import { isInStock, isOnSale, type Entry, type Line } from './entries'
import type { Keys } from './selection'
import { totalsOf, type Totals } from './totals'

/** The list of an after-sales case under the purchase list's names for prices and frames. */
export const caseShop = (record: CartShop): CartShop => ({
  ...record,
  shoppingCartGoodsList: record.shoppingCartGoodsList.map(goods => ({
    ...goods,
    isMiniAdd: undefined,
    ifHasStock: true,
    isSpecialOffer: false,
    isGiftGoods: false,
    couponTags: [],
    atmosphereInfo: goods.mktAtmosphereGoodsDTO ?? null,
    goodsSkuList: goods.goodsSkuList.map(sku => {
      const isFlash = isSet(sku.ifFlash)
      return {
        ...sku,
        isMiniAdd: undefined,
        priceFlag: isFlash ? PriceFlag.flashSale : PriceFlag.none,
        shopPrice: isFlash ? sku.salePrice! : sku.shopPrice,
        usualShopPrice: sku.shopPrice,
        vipPrice: null,
      }
    }),
  })),
})

/** What is ticked of the one shop on the list. */
interface Ticks {
  lines: Keys
  /** The shop as a whole is meant, with what is off sale. */
  seller: boolean
}
export const nothing: Ticks = { lines: new Set(), seller: false }

export type TickKind = 'line' | 'goods' | 'seller' | 'list'

/** It can be ticked: to be ordered if there is some of it, to be deleted in any case. */
const isFree = (entry: Entry, editing: boolean) => editing || isInStock(entry)

export const isDisabled = (entries: Entry[], editing: boolean) =>
  !entries.some(entry => isFree(entry, editing))

/** What is off sale holds nothing back, unless all of it is. */
function isAll(entries: Entry[], lines: Keys) {
  const onSale = entries.filter(({ goods }) => isOnSale(goods))
  return (onSale.length ? onSale : entries).every(({ key }) => lines.has(key))
}

/** A box is ticked when nothing that it stands for is left to tick. */
export function isTicked(kind: TickKind, entries: Entry[], { lines, seller }: Ticks, editing: boolean) {
  const free = entries.filter(entry => isFree(entry, editing))
  if (kind === 'list') return isAll(free, lines)
  return (kind === 'seller' && seller) || (free.length > 0 && free.every(({ key }) => lines.has(key)))
}

/** What is ticked after a tap on the box of some entries, which are a part of all that there is. */
export function tap(kind: TickKind, entries: Entry[], all: Entry[], ticks: Ticks, editing: boolean): Ticks {
  const isOn = !isTicked(kind, entries, ticks, editing)
  const tapped = entries.filter(entry => !isOn || isFree(entry, editing)).map(({ key }) => key)
  const lines = new Set(ticks.lines)
  for (const key of tapped) {
    if (isOn) lines.add(key)
    else lines.delete(key)
  }
  const seller = {
    list: isOn,
    // It ticks all that the shop has on the list, each for itself.
    seller: isOn && ticks.seller,
    goods: isAll(all, lines),
    line: isAll(all, lines),
  }
  return { lines, seller: seller[kind] }
}

/** What stays ticked to be ordered. */
export function stillFree({ lines, seller }: Ticks, all: Entry[]): Ticks {
  const left = all.filter(entry => lines.has(entry.key) && isInStock(entry))
  return { lines: new Set(left.map(({ key }) => key)), seller: seller && left.length > 0 }
}

/** The back end knows the seller of such a list by the bare id. */
export const deletionOf = (shop: CartShop, { lines, seller }: Ticks): Required<CartDeletion> =>
  seller
    ? { sellerDeleteIdList: [shop.sellerId], goodsDeleteList: [], skuDeleteList: [] }
    : ofTickedGoods(shop, lines)

/** As on the purchase list, but Kelbo are counted by the regular price. */
export const caseTotals = (lines: Line[]): Totals => ({
  ...totalsOf(lines),
  virtualMoney: total(
    lines.map(({ sku }) =>
      money(sku.usualShopPrice)
        .times(sku.goodsCount)
        .times(sku.returnKelboRatio || 0),
    ),
  ),
})
