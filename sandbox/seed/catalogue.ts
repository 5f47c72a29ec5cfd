import type { GoodsCategoryItem } from '../../src/api/records/category'
import { goodsPicture } from '../pictures'
import { articles, categories, type Article } from './articles'
import { brands } from './brands'
import type { Department } from './goods'
import { shops, type Shop } from './shops'
import { draw } from './shuffle'

export { categories }

/** A size of a goods, which is what buyers order. */
export interface Sku {
  goodsSkuId: number
  skuName: string
  skuCode: string
  saleUnit: string
  /** Before anybody has ordered. */
  stock: number
  /** The smallest quantity and the step of quantities. */
  startWholesale: number
  /** Yuan per unit. */
  shopPrice: number
}

/** An article as one shop offers it. The catalogue never changes; what buyers do to it belongs to the world. */
export interface Goods {
  goodsId: number
  title: string
  subTitle: string
  /** The article number. */
  spuCode: string
  brand: string
  shop: Shop
  article: Article
  /** The categories that it lies in, one of each rank. */
  categoryIds: number[]
  images: string[]
  skus: Sku[]
  /** The lowest price of its sizes. */
  price: number
  /** How many units the shop has sold. */
  sales: number
}

/** Variants that are so far apart show the goods in one colour. */
const coloursOfPictures = 7
/** Of the shops that offer an article. */
const priceLevels = [1, 1.06, 0.95, 1.12]
const promises = [
  '整箱批发更优惠',
  '现货充足 当天发货',
  '工厂质检 坏一赔一',
  '乡镇五金店常备',
  '老客户回购多',
  '拿样满意再订货',
]

export const goods: Goods[] = articles.flatMap((article, index) => {
  const sellers = shops.filter(({ departments }) => departments.includes(article.department))
  const makers = brands.filter(({ departments }) => departments.includes(article.department))
  return priceLevels.map((_, offer) => {
    const shop = sellers[(index + offer) % sellers.length]
    const brand = shop.brand ?? makers[(index + offer) % makers.length].name
    return offered(article, 20000 + index * 10 + offer, shop, brand, offer)
  })
})

/** Every offer names other features, leads with another size and has its own price. */
function offered(article: Article, goodsId: number, shop: Shop, brand: string, offer: number): Goods {
  const { name, sizes, startWholesale, saleUnit } = article
  const features = article.features.filter((_, index) => index !== offer)
  const skus = sizes.map(({ name: skuName, price }, index) => ({
    goodsSkuId: goodsId * 10 + index,
    skuName,
    skuCode: `${goodsId}-${index + 1}`,
    saleUnit,
    stock: draw(goodsId, index) % 12 ? startWholesale * (20 + (draw(goodsId, index + 10) % 400)) : 0,
    startWholesale,
    shopPrice: priceAt(price, priceLevels[offer]),
  }))
  const price = Math.min(...skus.map(({ shopPrice }) => shopPrice))
  return {
    goodsId,
    title: [brand, name, sizes[offer % sizes.length].name, ...features, article.pack].join(' ').trim(),
    subTitle: promises[draw(goodsId) % promises.length],
    spuCode: `WJ${goodsId}`,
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

/** The dearer the goods, the rounder the price. */
export function priceAt(price: number, level: number) {
  const perYuan = price < 5 ? 100 : price < 50 ? 10 : 1
  return Math.round(price * level * perYuan) / perYuan
}

const byId = new Map(goods.map(item => [item.goodsId, item]))

/** Ids come as text where a page passes on a value of its own address. */
export const findGoods = (id: unknown) => byId.get(Number(id))

const allCategories = categories.flatMap(first => [
  first,
  ...first.children.flatMap(second => [second, ...second.children!]),
])
const categoryById = new Map(allCategories.map(category => [category.goodsCategoryId, category]))

/** A category of any rank. */
export const findCategory = (id: unknown): GoodsCategoryItem | undefined => categoryById.get(Number(id))

/** The goods of a category of any rank. */
export const goodsIn = (categoryId: unknown, among = goods) =>
  among.filter(({ categoryIds }) => categoryIds.includes(Number(categoryId)))

/** The goods of a department, those that sell best first. */
export const bestSellers = (department: Department) =>
  goods
    .filter(({ article }) => article.department === department)
    .sort((one, other) => other.sales - one.sales)
