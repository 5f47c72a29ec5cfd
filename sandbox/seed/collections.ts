import { bestSellers, goods } from './catalogue'
import { shops } from './shops'

/** Goods that a page of its own presents. */
export const goodsCollections = [
  { id: 701, name: '春耕农具专场', goods: bestSellers('农具园艺').slice(0, 60) },
  { id: 702, name: '电工必备清单', goods: bestSellers('电工电料').slice(0, 60) },
  { id: 703, name: '装修辅材一站购', goods: bestSellers('涂料辅材').slice(0, 60) },
]

export const shopCollections = [
  { id: 721, name: '源头工厂汇', shops: shops.filter(({ sellerType }) => sellerType === 2) },
  { id: 722, name: '本地仓好店', shops: shops.filter(({ sellerType }) => sellerType === 1) },
]

/** Promotions of the whole market that run for a while. */
export const systemActivities = [
  { id: 741, name: '五金工具节', goods: bestSellers('五金工具').slice(0, 80) },
  { id: 742, name: '满减大集', goods: goods.filter(({ shop }) => shop.fullReduction) },
]

/** It rewards buyers for what they buy within some weeks. */
export const purchaseProgress = { id: 761, name: '进货有礼' }
