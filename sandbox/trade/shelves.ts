import { refuse } from '../answer'
import { findByNumber, findGoods, type Goods } from '../seed/catalogue'
import { formerSpecification, type Sku } from '../seed/specifications'
import { worldState, type World } from '../world'

/** A specification as it stands now, with its present stock, minimum and price. */
export interface ShelfSku extends Sku {
  isRemoved: boolean
}

/** A goods as it stands now. The catalogue stays as it was on the first day; whatever changes, changes here. */
export interface Shelf {
  goods: Goods
  status: 'on sale' | 'off sale' | 'deleted'
  skus: ShelfSku[]
}

const shelves = worldState('shelves', () => new Map<Goods, Shelf>())

export function shelfOf(world: World, goods: Goods): Shelf {
  const known = shelves(world).get(goods)
  if (known) return known
  const former = formerSpecification(goods.goodsId, goods.skus)
  const skus = goods.skus.map((sku): ShelfSku => ({ ...sku, isRemoved: false }))
  if (former) skus.push({ ...former, isRemoved: true })
  const shelf: Shelf = { goods, status: goods.gone ?? 'on sale', skus }
  shelves(world).set(goods, shelf)
  return shelf
}

/** By id, or by number where a page knows no id. */
export function findShelf(world: World, goodsId: unknown, spuCode?: unknown): Shelf | undefined {
  const goods = goodsId ? findGoods(goodsId) : findByNumber(spuCode)
  return goods && shelfOf(world, goods)
}

/** A specification with the goods that it belongs to. */
export interface ShelfItem {
  shelf: Shelf
  sku: ShelfSku
}

export function findItem(world: World, goodsSkuId: unknown): ShelfItem | undefined {
  const shelf = findShelf(world, Math.floor(Number(goodsSkuId) / 100))
  const sku = shelf?.skus.find(item => item.goodsSkuId === Number(goodsSkuId))
  return shelf && sku && { shelf, sku }
}

/** Nobody can order it in any quantity. */
export const isGone = ({ shelf, sku }: ShelfItem) => shelf.status !== 'on sale' || sku.isRemoved

export interface Units {
  goodsSkuId: number
  count: number
}

/** The code of refusals for want of stock. Their messages begin with the goods number. */
const outOfStock = 3

/** Takes what an order needs, or nothing at all. */
export function takeStock(world: World, wanted: Units[]) {
  const needed = new Map<ShelfSku, number>()
  for (const { goodsSkuId, count } of wanted) {
    const item = findItem(world, goodsSkuId) ?? refuse('商品规格不存在')
    const { sku } = item
    const { spuCode } = item.shelf.goods
    if (isGone(item)) refuse(`${spuCode}商品已下架`, outOfStock)
    if (count % sku.startWholesale) refuse(`${spuCode}商品起订量已变化，请重新选择数量`, outOfStock)
    needed.set(sku, (needed.get(sku) ?? 0) + count)
    if (needed.get(sku)! > sku.stock) refuse(`${spuCode}商品库存不足，规格：${sku.skuName}`, outOfStock)
  }
  for (const [sku, count] of needed) sku.stock -= count
}

export function returnStock(world: World, returned: Units[]) {
  for (const { goodsSkuId, count } of returned) {
    const item = findItem(world, goodsSkuId)
    if (item) item.sku.stock += count
  }
}
