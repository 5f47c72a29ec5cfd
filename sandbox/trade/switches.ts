import { buyerOf } from '../accounts'
import { examples } from '../seed/examples'
import { fullList } from '../seed/purchaseLists'
import { defineSwitch } from '../switch'
import { replaceList } from './purchaseList'
import { findShelf, type Shelf, type ShelfSku } from './shelves'

const { ordinary } = examples

/** What a shop can change of its goods: all of them, and its specifications or the one with a number. */
type GoodsChange = { spuCode: string; skuCode?: string; status?: Shelf['status'] } & Partial<
  Pick<ShelfSku, 'stock' | 'startWholesale' | 'shopPrice' | 'isRemoved'>
>

export const tradeSwitches = {
  exampleGoods: defineSwitch(
    'Read the numbers of goods of every kind, such as one that is sold out.',
    {},
    () =>
      Object.fromEntries(
        Object.entries(examples).map(([kind, { goodsId, spuCode, title }]) => [
          kind,
          { goodsId, spuCode, title },
        ]),
      ),
  ),
  changeGoods: defineSwitch(
    'Change a goods ("on sale", "off sale" or "deleted"), or its specifications, or the one with the number skuCode.',
    {
      spuCode: ordinary.spuCode,
      skuCode: '',
      status: 'on sale',
      stock: 0,
      startWholesale: 10,
      shopPrice: 9.9,
      isRemoved: false,
    } as GoodsChange,
    ({ world }, { spuCode, skuCode, status, ...change }) => {
      const shelf = findShelf(world, '', spuCode)
      if (!shelf) throw new Error(`No goods has the number ${spuCode}.`)
      if (status) shelf.status = status
      for (const sku of shelf.skus) if (!skuCode || sku.skuCode === skuCode) Object.assign(sku, change)
    },
  ),
  fillPurchaseList: defineSwitch(
    'Put five hundred specifications of sixty shops on the purchase list of a buyer.',
    { mobile: '13800000001' },
    ({ world }, { mobile }) => replaceList(buyerOf(world, mobile), fullList()),
  ),
}
