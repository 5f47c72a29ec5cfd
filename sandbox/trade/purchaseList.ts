import type {
  CartAddLine,
  CartDeletion,
  CartEdit,
  CartLineKey,
  CartReselection,
  MiniAdd,
} from '../../src/api/records/purchaseList'
import { household, type FamilyBond } from '../account/family'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { seededLists, type SeededLine } from '../seed/purchaseLists'
import type { Shop } from '../seed/shops'
import type { World } from '../world'
import { findItem, isGone, type ShelfItem, type Units } from './shelves'

/** A specification on a purchase list, once for each `isMiniAdd`. */
export interface Line {
  id: number
  goodsSkuId: number
  count: number
  isMiniAdd: MiniAdd
  /** The smallest quantity when the count was chosen. The shop may have changed it since. */
  startWholesale: number
  /** It stands on the list of this after-sales case instead, to be ordered again. */
  caseId?: number
}

/** What of one shop stands on a list. Buyers also see the carts of their family accounts. */
export interface Cart {
  id: number
  shop: Shop
  lines: Line[]
  bond?: FamilyBond
}

const linesOf = buyerState(
  'purchaseList',
  ({ id, world }) => seededLists[id]?.map(line => fromSeed(world, line)) ?? [],
)

function fromSeed(world: World, { goodsSkuId, packs, isMiniAdd = '0', minimumChanged }: SeededLine): Line {
  const { startWholesale } = findItem(world, goodsSkuId)!.sku
  return {
    id: world.nextId(),
    goodsSkuId,
    isMiniAdd,
    count: packs * startWholesale,
    startWholesale: minimumChanged ? startWholesale * 2 : startWholesale,
  }
}

/** Fills a list anew. */
export function replaceList(buyer: Buyer, lines: SeededLine[]) {
  const list = linesOf(buyer)
  list.splice(0, list.length, ...lines.map(line => fromSeed(buyer.world, line)))
}

const shopOf = (world: World, { goodsSkuId }: Pick<Line, 'goodsSkuId'>) =>
  findItem(world, goodsSkuId)!.shelf.goods.shop

/** The list of a case goes by the case's id. */
const cartIdOf = (owner: Buyer, line: Pick<Line, 'goodsSkuId' | 'caseId'>) =>
  line.caseId ?? owner.id * 10_000 + shopOf(owner.world, line).id

/** The carts of some lines, in the order of the lines. */
function cartsFrom(owner: Buyer, lines: Line[], bond?: FamilyBond): Cart[] {
  const carts = new Map<number, Cart>()
  for (const line of lines) {
    const id = cartIdOf(owner, line)
    const cart = carts.get(id) ?? { id, shop: shopOf(owner.world, line), lines: [], bond }
    cart.lines.push(line)
    carts.set(id, cart)
  }
  return [...carts.values()]
}

const ordinaryLines = (owner: Buyer) => linesOf(owner).filter(({ caseId }) => !caseId)

/** All that a buyer sees on the purchase list: the own carts, then those of the family accounts. */
export const cartsOf = (buyer: Buyer): Cart[] =>
  household(buyer).flatMap(({ owner, bond }) => cartsFrom(owner, ordinaryLines(owner), bond))

/** What stands on the list of an after-sales case. */
export const cartOfCase = (buyer: Buyer, caseId: number): Cart | undefined =>
  cartsFrom(
    buyer,
    linesOf(buyer).filter(line => line.caseId === caseId),
  )[0]

export const countLines = (buyer: Buyer) =>
  household(buyer).reduce((sum, { owner }) => sum + ordinaryLines(owner).length, 0)

type Added = Omit<CartAddLine, 'goodsId'>

/** Puts specifications on the list, together with what stands there of them already. The newest shop comes first. */
export function addLines(buyer: Buyer, added: Added[], caseId?: number) {
  const checked = added.map(line => checkedLine(buyer.world, line))
  for (const line of checked) {
    const lines = linesOf(buyer)
    const same = lines.find(other => other.caseId === caseId && isLine(line, other))
    if (same) Object.assign(same, { count: same.count + line.count, startWholesale: line.startWholesale })
    else lines.unshift({ ...line, id: buyer.world.nextId(), caseId })
  }
}

/** Puts on the list what there still is of some units, such as those of an earlier order. Tells whether there was any. */
export function addAvailable(buyer: Buyer, wanted: Units[], caseId?: number): boolean {
  // An order can hold the same specification at two prices.
  const counts = new Map<number, number>()
  for (const { goodsSkuId, count } of wanted) counts.set(goodsSkuId, (counts.get(goodsSkuId) ?? 0) + count)
  const available = [...counts].flatMap(([goodsSkuId, count]) => {
    const item = findItem(buyer.world, goodsSkuId)
    if (!item || isGone(item)) return []
    const { stock, startWholesale } = item.sku
    const goodsCount = Math.min(count, Math.floor(stock / startWholesale) * startWholesale)
    return goodsCount ? [{ goodsSkuId, goodsCount, isMiniAdd: '0' as const }] : []
  })
  addLines(buyer, available, caseId)
  return available.length > 0
}

/** Puts units back on the list that they were ordered from, be it a family account's, and others on the buyer's own. */
export function putBack(buyer: Buyer, units: (Units & { shoppingCartId?: number })[]) {
  const owners = household(buyer).map(({ owner }) => owner)
  const ownerOf = (unit: (typeof units)[0]) =>
    owners.find(owner => cartIdOf(owner, unit) === unit.shoppingCartId) ?? buyer
  for (const owner of owners)
    addAvailable(
      owner,
      units.filter(unit => ownerOf(unit) === owner),
    )
}

function checkedLine(world: World, { goodsSkuId, goodsCount, isMiniAdd = '0' }: Added) {
  const item = findItem(world, goodsSkuId) ?? refuse('商品规格不存在')
  const { goodsSkuId: id, startWholesale } = item.sku
  return { goodsSkuId: id, isMiniAdd, count: orderable(item, goodsCount), startWholesale }
}

/** Puts other specifications in the place of a line. */
export function reselect(buyer: Buyer, { shoppingCartDetailId, addGoodsList }: CartReselection) {
  const isOld = ({ id }: Line) => id === shoppingCartDetailId
  const { owner } = household(buyer).find(member => linesOf(member.owner).some(isOld)) ?? refuse(notThere)
  addGoodsList.forEach(line => checkedLine(owner.world, line))
  keepLines(owner, line => !isOld(line))
  addLines(owner, addGoodsList)
}

/** A quantity as the shop sells it, in whole packs. Refuses what it can't deliver. */
function orderable(item: ShelfItem, goodsCount: number) {
  const wanted = Number(goodsCount)
  const { stock, startWholesale, skuName } = item.sku
  if (isGone(item)) refuse('商品已下架')
  if (!Number.isSafeInteger(wanted) || wanted <= 0) refuse('购买数量不正确')
  const count = Math.ceil(wanted / startWholesale) * startWholesale
  if (count > stock) refuse(`${skuName}库存不足`)
  return count
}

const isLine = ({ goodsSkuId, isMiniAdd = '0' }: Pick<CartLineKey, 'goodsSkuId' | 'isMiniAdd'>, line: Line) =>
  line.goodsSkuId === goodsSkuId && line.isMiniAdd === isMiniAdd

/** The line that the app names by its cart and its specification. */
export const findLine = (buyer: Buyer, key: CartLineKey): Line | undefined =>
  household(buyer)
    .flatMap(({ owner }) => linesOf(owner).filter(line => cartIdOf(owner, line) === key.shoppingCartId))
    .find(line => isLine(key, line))

export function changeCount(buyer: Buyer, edit: CartEdit) {
  const line = findLine(buyer, edit) ?? refuse(notThere)
  const item = findItem(buyer.world, edit.goodsSkuId)!
  line.count = orderable(item, edit.goodsCount)
  line.startWholesale = item.sku.startWholesale
}

const notThere = '进货单中没有该商品'

export function removeLines(buyer: Buyer, deletion: CartDeletion) {
  const { sellerDeleteIdList = [], goodsDeleteList = [], skuDeleteList = [] } = deletion
  for (const { owner } of household(buyer)) {
    keepLines(owner, line => {
      const { shelf } = findItem(owner.world, line.goodsSkuId)!
      const cartId = cartIdOf(owner, line)
      const isOfSeller = sellerDeleteIdList.some(seller =>
        typeof seller === 'object'
          ? seller.shoppingCartId === cartId
          : line.caseId !== undefined && seller === shelf.goods.shop.id,
      )
      const isOfGoods = goodsDeleteList.some(
        ({ shoppingCartId, goodsSkuId: goodsId, isMiniAdd = '0' }) =>
          shoppingCartId === cartId && goodsId === shelf.goods.goodsId && isMiniAdd === line.isMiniAdd,
      )
      const isItself = skuDeleteList.some(key => key.shoppingCartId === cartId && isLine(key, line))
      return !isOfSeller && !isOfGoods && !isItself
    })
  }
}

function keepLines(owner: Buyer, isKept: (line: Line) => boolean) {
  const lines = linesOf(owner)
  lines.splice(0, lines.length, ...lines.filter(isKept))
}
