import { categories, goods, goodsIn, type Goods } from './catalogue'
import type { Category } from './category'
import type { Department } from './goods'
import { largeShops, smallShops, wholesaler, type Shop } from './shops'

/** A category by which a shop shows its goods: the market's, or one that stands for several of these. */
interface ShopCategory {
  id: number
  name: string
  /** Of the market. */
  categoryIds: number[]
  icon?: string
  parentId?: number
  children: ShopCategory[]
  /** What the market has chosen for its quality. */
  isCurated?: boolean
}

export interface ShopTree {
  /** The shop has thought it up itself. */
  isOwn: boolean
  branches: ShopCategory[]
}

/** A shop of the villages sorts its goods by who asks for them. */
const villageShop = largeShops.find(({ name }) => name.startsWith('古山乡镇'))!
const customers: Record<string, Department[]> = {
  水电师傅常买: ['水暖卫浴', '电工电料'],
  木工泥瓦工常买: ['五金工具', '紧固件'],
  农家日用: ['农具园艺', '日用百货'],
}

/** Only what the shop sells of. */
const filled = (branches: ShopCategory[], among: Goods[]): ShopCategory[] =>
  branches
    .filter(({ categoryIds }) => categoryIds.some(id => goodsIn(id, among).length))
    .map(branch => ({ ...branch, children: filled(branch.children, among) }))

const ofMarket = (category: Category, parentId?: number): ShopCategory => ({
  id: category.goodsCategoryId,
  name: category.goodsCategoryName,
  categoryIds: [category.goodsCategoryId],
  icon: category.goodsCategoryIcon,
  parentId,
  children: (category.children ?? []).map(child => ofMarket(child, category.goodsCategoryId)),
})
const market = categories.map(category => ofMarket(category))

/** Ids of its own, in which the market would find nothing. */
const ofCustomers = Object.entries(customers).map(([name, departments], index): ShopCategory => {
  const id = villageShop.id * 1000 + index * 100
  const branches = market.filter(branch => departments.includes(branch.name as Department))
  const children = branches.map((branch, place): ShopCategory => {
    const secondId = id + (place + 1) * 20
    const thirds = branch.children.map((second, number) => ({
      ...second,
      id: secondId + number + 1,
      icon: second.children[0].icon,
      parentId: secondId,
      children: [],
    }))
    return { ...branch, id: secondId, parentId: id, children: thirds }
  })
  return { id, name, categoryIds: children.flatMap(({ categoryIds }) => categoryIds), children }
})

/** Of the main warehouse: the first category of each department, in one block. */
const curated: ShopCategory = {
  id: 900_000,
  name: '严选好货',
  categoryIds: market.map(({ id }) => id),
  isCurated: true,
  children: [
    {
      id: 900_100,
      name: '严选分类',
      categoryIds: market.map(({ id }) => id),
      children: market.map(({ children: [second] }) => second.children[0]),
    },
  ],
}

/** The categories of a shop that hold some of these goods. Small shops have set none up. */
export function treeOf(shop: Shop, among = goods.filter(item => item.shop === shop)): ShopTree {
  if (shop === villageShop) return { isOwn: true, branches: filled(ofCustomers, among) }
  if (shop === wholesaler) return { isOwn: false, branches: filled([...market, curated], among) }
  return { isOwn: false, branches: largeShops.includes(shop) ? filled(market, among) : [] }
}

/** The market's categories that a category of a shop's own tree stands for. */
export function ownCategoryIds(id: number): number[] {
  const all = (branches: ShopCategory[]): ShopCategory[] =>
    branches.flatMap(branch => [branch, ...all(branch.children)])
  return all(ofCustomers).find(branch => branch.id === id)?.categoryIds ?? []
}

/** A shop of each kind. */
export const exampleShops = { ofMarket: wholesaler, ownTree: villageShop, withoutTree: smallShops[0] }
