/*
 * Defines the pages that present a selection under a heading picture: goods of a department, shops
 * of one kind, and promotions of the whole market. The selections are computed once, when the
 * module loads, from the catalogue and the shops, and hold the same objects as those lists. The
 * goods pages take the best sellers up to a fixed number, so a small department simply gives a
 * shorter page.
 */
import { SellerType } from '../../src/api/records/seller'
import { headingPicture } from '../pictures'
import type { BannerTone } from '../pictures/market/tones'
import { bestSellers, goods, type Goods } from './catalogue'
import { shops, type Shop } from './shops'

/**
 * The name is also the title drawn into the banner, so both change together. The subtitle is not
 * returned and exists only within the picture.
 */
const headed = (id: number, name: string, subtitle: string, tone: BannerTone, pictures: string[]) => ({
  id,
  name,
  tone,
  bannerImage: headingPicture({ title: name, subtitle, tone, width: 828, height: 326, goods: pictures }),
})

/** Goods that a page of its own presents. */
export const goodsCollections = [
  {
    ...headed(701, '春耕农具专场', '铁锹锄头 产地直发', 'green', ['shovel', 'sprayer']),
    goods: bestSellers('农具园艺').slice(0, 60),
  },
  {
    ...headed(702, '电工必备清单', '开关线材 一次配齐', 'blue', ['breaker']),
    goods: bestSellers('电工电料').slice(0, 60),
  },
  {
    ...headed(703, '装修辅材一站购', '工程价 整箱更省', 'orange', ['paint', 'roller']),
    goods: bestSellers('涂料辅材').slice(0, 60),
  },
]

const ofType = (type: SellerType) => shops.filter(({ sellerType }) => sellerType === type)

/**
 * The bare numbers are codes of SellerType. A shop has just one type, so no shop turns up in two
 * of these collections.
 */
export const shopCollections = [
  { ...headed(721, '源头工厂汇', '出厂价 支持贴牌', 'navy', ['compressor']), shops: ofType(2) },
  { ...headed(722, '本地仓好店', '缺货补货就近拿', 'orange', ['tap', 'bulb']), shops: ofType(1) },
  { ...headed(723, '诚信批发商', '老客户回购多', 'blue', ['toolbox', 'padlock']), shops: ofType(0) },
]

/** Promotions of the whole market that run for a while. They show their goods, or shops. */
export const systemActivities: (ReturnType<typeof headed> & { goods: Goods[]; shops?: Shop[] })[] = [
  {
    ...headed(741, '五金工具节', '满500减30 整箱更省', 'blue', ['drill', 'wrench']),
    goods: bestSellers('五金工具').slice(0, 80),
  },
  {
    ...headed(742, '满减大集', '全店满减 多买多省', 'red', ['paint', 'roller']),
    goods: goods.filter(({ shop }) => shop.fullReduction),
  },
  { ...headed(743, '好店周年庆', '老店新价', 'gold', ['toolbox']), goods: [], shops },
]
