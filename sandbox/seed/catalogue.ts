import { goodsPicture } from '../pictures'
import { articles, categories, type Article } from './articles'
import { brands, smallBrands } from './brands'
import type { Category } from './category'
import type { Department } from './goods'
import { largeShops, smallShops, wholesaler, type Shop } from './shops'
import { draw } from './shuffle'
import { specificationsOf, type Sku } from './specifications'

export { categories }

/** An article as one shop offers it. The catalogue never changes; what buyers do to it belongs to the world. */
export interface Goods {
  goodsId: number
  title: string
  subTitle: string
  /** The goods number: six digits. */
  spuCode: string
  brand: string
  shop: Shop
  article: Article
  /** The categories that it lies in, one of each rank. */
  categoryIds: number[]
  images: string[]
  skus: Sku[]
  /** The lowest price of its specifications. */
  price: number
  /** How many units the shop has sold. */
  sales: number
  /** What the shop did with it before the market's first day. */
  gone?: 'off sale' | 'deleted'
}

/** Variants that are so far apart show the goods in one colour. */
const coloursOfPictures = 7
/** Of the large shops that offer an article, one after the other. */
const priceLevels = [1, 1.06, 0.95, 1.12]
const promises = [
  '整箱批发更优惠',
  '现货充足 当天发货',
  '工厂质检 坏一赔一',
  '乡镇五金店常备',
  '老客户回购多',
  '拿样满意再订货',
]

/** Four large shops, a small one and the main warehouse offer each article, the latter some of them twice. */
const widelyOffered = articles.flatMap((article, index) => [
  ...priceLevels.map((level, offer) => offered(article, index, offer, largeShops, level)),
  offered(article, index, 4, smallShops, 1.15),
  offered(article, index, 5, [wholesaler], 1.03),
  ...(index % 20 ? [] : [offered(article, index, 6, [wholesaler], 0.98)]),
])

/** Small shops all over the market offer what the small brands make: screwdrivers, then pliers. */
const ofSmallBrands = smallBrands.map(({ name }, index) => {
  const made = articles.filter(({ categoryIds }) => categoryIds[2] === (index < 20 ? 10101 : 10102))
  const goodsId = 20000 + (articles.length + index) * 10
  return describe(
    made[index % made.length],
    goodsId,
    index % 3,
    smallShops[index % smallShops.length],
    name,
    1.1,
  )
})

export const goods: Goods[] = [...widelyOffered, ...ofSmallBrands]

/** Goods that can't be bought any more. No list shows them, but buyers still have them in theirs. */
export const formerGoods: Goods[] = articles
  .map((article, index) => offered(article, index, 7, largeShops, 1.08))
  .filter((_, index) => index % 12 === 0)
  .map((item, index) => ({ ...item, gone: index % 2 ? 'deleted' : 'off sale' }))

/** Every offer names other features, leads with another size and has its own price. */
function offered(article: Article, index: number, offer: number, among: Shop[], priceLevel: number): Goods {
  const sellers = among.filter(({ departments }) => departments.includes(article.department))
  const makers = brands.filter(({ departments }) => departments.includes(article.department))
  const shop = sellers[(index + offer) % sellers.length]
  const brand = shop.brand ?? makers[(index + offer) % makers.length].name
  return describe(article, 20000 + index * 10 + offer, offer, shop, brand, priceLevel)
}

function describe(
  article: Article,
  goodsId: number,
  offer: number,
  shop: Shop,
  brand: string,
  priceLevel: number,
): Goods {
  const spuCode = goodsNumber(goodsId)
  const features = article.features.filter((_, place) => place !== offer)
  const skus = specificationsOf(article, shop, goodsId, spuCode, priceLevel)
  const price = Math.min(...skus.map(({ shopPrice }) => shopPrice))
  const { sizes } = article
  return {
    goodsId,
    title: [brand, article.name, sizes[offer % sizes.length].name, ...features, article.pack]
      .join(' ')
      .trim(),
    subTitle: promises[draw(goodsId) % promises.length],
    spuCode,
    brand,
    shop,
    article,
    categoryIds: article.categoryIds,
    images: [0, 1, 2].map(view =>
      goodsPicture(article.picture, (draw(goodsId, 2) % 35) + view * coloursOfPictures),
    ),
    skus,
    price,
    sales: draw(goodsId, 1) % (price < 300 ? 12000 : 900),
  }
}

/** Six digits, of which the first may be 0. */
function goodsNumber(goodsId: number) {
  return String((goodsId * 7919) % 1_000_000).padStart(6, '0')
}

const known = [...goods, ...formerGoods]
const byId = new Map(known.map(item => [item.goodsId, item]))
const byNumber = new Map(known.map(item => [Number(item.spuCode), item]))

/** Ids come as text where a page passes on a value of its own address. */
export const findGoods = (id: unknown) => byId.get(Number(id))

/** The zeros that a goods number begins with may be missing. */
export const findByNumber = (spuCode: unknown) => byNumber.get(Number(spuCode))

/** Those of every rank. */
export const allCategories = categories.flatMap(first => [
  first,
  ...first.children.flatMap(second => [second, ...second.children!]),
])
const categoryById = new Map(allCategories.map(category => [category.goodsCategoryId, category]))

/** A category of any rank. */
export const findCategory = (id: unknown): Category | undefined => categoryById.get(Number(id))

/** The goods of a category of any rank. */
export const goodsIn = (categoryId: unknown, among = goods) =>
  among.filter(({ categoryIds }) => categoryIds.includes(Number(categoryId)))

/** The same article from another shop that has some of it. */
export const sameFromOthers = ({ article, shop }: Goods) =>
  goods.find(item => item.article === article && item.shop !== shop && item.skus[0].stock > 0)

/** The goods of a department, those that sell best first. */
export const bestSellers = (department: Department) =>
  goods
    .filter(({ article }) => article.department === department)
    .sort((one, other) => other.sales - one.sales)
