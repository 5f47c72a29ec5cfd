import type { CategoryShopRow } from '@/api/records/category'
import type { CouponDto } from '@/api/records/coupon'
import { FullReduction, type GoodsCardItem } from '@/api/records/goods'
import { SellerType } from '@/api/records/seller'
import type { ShopCardRecord } from '@/api/records/shop'
import { IMG_URL } from '@/env'

const picture = (kind: string, variant = 1) => `${IMG_URL}/goods/${kind}/${variant}.png`

const frame = `${IMG_URL}/frame/red/${encodeURIComponent('年中大促')}.png`
const framed = {
  atmosphereFlag: true,
  atmosphereInfo: { searchUrl: frame, listUrl: frame, detailUrl: frame },
}

/** Each shows something that a goods card must cope with. */
const goodsCards: GoodsCardItem[] = [
  {
    imageUrl: picture('hammer'),
    title: '羊角锤',
    spuCode: 'YJ-0815',
    shopPrice: 25,
    salesStr: '1200+',
  },
  {
    ...framed,
    imageUrl: picture('drill', 2),
    title: '锂电无刷冲击钻20V大功率家用多功能手电钻两电一充塑盒套装含钻头',
    subTitle: '工厂直供，支持一件代发，全国联保两年',
    spuCode: 'LD-20V-3301-BK',
    isFactoryGoods: true,
    isOrderGoods: true,
    shopPrice: 12888.85,
    salesStr: '3.6万+',
    mktActivity: '1235',
    activityTag: ['第二件半价'],
    couponTag: ['满500减50'],
    isGiftGoods: true,
    fullReduceFlag: FullReduction.shop,
  },
  {
    title: '没有图片的<b style="color:#c4260f">加厚</b>镀锌管箍',
    spuCode: 'GG-11',
    shopPrice: 0.8,
    salesStr: '99',
    localSeller: true,
    isGoodGoods: true,
  },
  {
    imageUrl: picture('pliers', 3),
    title: '钢丝钳',
    isSpecialOffer: true,
    shopPrice: 12.5,
    oriPrice: 18,
    salesStr: '680',
    couponTag: ['满100减10'],
    saleRegionName: '金华市',
  },
  {
    imageUrl: picture('wrench', 4),
    title: '活动扳手 12寸 大开口',
    subTitle: '新客首单立减',
    mktActivity: '17',
    isNewCustGoods: 1,
    shopPrice: 19.9,
    salesStr: '',
    fullReduceFlag: FullReduction.goods,
  },
  {
    imageUrl: picture('saw', 5),
    title: '手锯',
    spuCode: 'SJ-2',
    sellerType: SellerType.factory,
    salesStr: '3',
  },
]

export const cards = goodsCards.map((goods, index) => ({
  ...goods,
  goodsId: index + 1,
  id: index + 1,
  price: goods.shopPrice,
  image: goods.imageUrl,
}))

export const shop: ShopCardRecord = {
  id: 1,
  sellerNo: '永康鼎盛五金工具厂',
  mainBusiness: '电动工具、手动工具、园林工具、五金配件批发',
  reasons: ['回头率 68%', '48小时发货', '近30天上新 120 款'],
  serviceTags: ['七天无理由', '破损包赔', '正品保障'],
}

export const parameters = [
  { key: '品牌', value: '鼎盛' },
  { key: '产地', value: '浙江永康' },
  { key: '材质', value: '45号碳钢，整体锻打，手柄为玻璃纤维包胶，防滑减震' },
  ...Array.from({ length: 9 }, (_, index) => ({ key: `规格${index + 1}`, value: `${(index + 1) * 50}mm` })),
]

const sellerTypes = [SellerType.factory, SellerType.local, SellerType.dealer]

export const foundShops: CategoryShopRow[] = sellerTypes.map(sellerType => ({
  sellerId: sellerType + 1,
  sellerNo: sellerType === SellerType.local ? '永康市古山镇兴旺五金机电物资供应站' : shop.sellerNo,
  sellerType,
  mainBusiness: shop.mainBusiness!,
  responseRate: '98',
  performanceRate: '96',
  serviceTagList: shop.serviceTags!.map(serviceTagName => ({ serviceTagName })),
  goodsList: cards.map(({ price, ...goods }) => ({ ...goods, minSkuSalePrice: price })),
}))

export const coupon: CouponDto = {
  id: 7101,
  couponNo: 'YHQ7101',
  couponName: '工具全场通用满1000减50',
  couponType: 5,
  couponTag: '本地仓券',
  goodsRange: 1,
  faceValue: 50,
  couponRequirement: 1000,
  validityPeriodBegin: '2024-03-01 00:00:00',
  validityPeriodEnd: '2024-03-31 23:59:59',
  activityRule: '每个订单限用一张，不与其他优惠券同时使用。',
  getFlag: 0,
  sellerCouponDescription: shop.sellerNo,
}
