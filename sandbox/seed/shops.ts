/*
 * Keeps the seed's shops as short rows, grouped by kind, and turns them into full Shop records.
 * registered gives each row its id and the defaults; the results are joined in shops, and together
 * with formerShops they fill the map that findShop reads. The constants are computed from top to
 * bottom as the module loads, so rows and helpers must stand above the lists that use them. Ids
 * follow from the place of a row in its group, and the shows refer to shops by these numbers, so a
 * new row belongs at the end of its group.
 */
import { SellerType } from '../../src/api/records/seller'
import { shopPicture } from '../pictures'
import { departments, type Department } from './goods'
import { stalls } from './stalls'

/** What an order is reduced by from certain amounts on. */
export interface FullReduction {
  /** In rising order; the highest that is reached counts. */
  tiers: { fullAmount: number; subtractAmount: number }[]
  /** Only the goods of this department count, if one is named. */
  department?: Department
}

/**
 * One object stands for each shop. The shop trees compare shops with ===, so pass these objects on
 * and don't copy them.
 */
export interface Shop {
  id: number
  /** As it is shown; the back end calls it the seller's number. */
  name: string
  /**
   * Set for the whole group by registered. Only a factory's goods can get specifications in whole
   * batches.
   */
  sellerType: SellerType
  city: string
  mainBusiness: string
  /** A factory sells its own brand only. */
  brand?: string
  /**
   * The shop trees sort by these same words, so they must be spelt exactly like the keys of
   * departments.
   */
  departments: Department[]
  /** Why it is recommended. */
  reasons: string[]
  services: string[]
  /**
   * Left out where a shop reduces nothing.
   */
  fullReduction?: FullReduction
  /** In kilometres, of a local warehouse. */
  distance: number
}

/**
 * A shop as it is written down here. Name, departments, main business, reasons and services must
 * be given; id, seller type, city and distance may be, and then win over what registered would
 * fill in.
 */
type ShopRow = Omit<Shop, 'id' | 'sellerType' | 'city' | 'distance'> & Partial<Shop>

/**
 * Keeps the pairs in the order given and doesn't sort them, so write them rising. With [500, 30]
 * and [1000, 80], an order of 700 is reduced by 30 and one of 1000 by 80.
 */
const tiers = (...rows: [fullAmount: number, subtractAmount: number][]): FullReduction['tiers'] =>
  rows.map(([fullAmount, subtractAmount]) => ({ fullAmount, subtractAmount }))

/**
 * These get the ids 3201 to 3208, and each has a show that names it by that number. Each also has
 * a brand, which shopImage puts on the sign in place of the long company name.
 */
const factories: ShopRow[] = [
  {
    name: '浙江匠铎工具制造有限公司',
    city: '金华',
    brand: '匠铎',
    departments: ['五金工具', '电动工具'],
    mainBusiness: '螺丝刀、钳子、扳手、锤子、套筒组套',
    reasons: ['源头工厂', '二十年老厂'],
    services: ['工厂直发', '支持贴牌', '48小时发货'],
    fullReduction: { tiers: tiers([500, 30], [1000, 80]) },
  },
  {
    name: '永康市古山镇擎驭电动工具厂（源头直供·支持来样定做）',
    city: '金华',
    brand: '擎驭',
    departments: ['电动工具', '农具园艺'],
    mainBusiness: '电钻、电锤、角磨机、割草机、绿篱机',
    reasons: ['源头工厂', '全国联保'],
    services: ['工厂直发', '一年质保'],
  },
  {
    name: '邯郸市永年区栓固达标准件制造有限公司',
    city: '邯郸',
    brand: '栓固达',
    departments: ['紧固件', '门窗锁具'],
    mainBusiness: '螺栓、螺母、膨胀螺丝、自攻螺丝',
    reasons: ['标准件之乡', '现货充足'],
    services: ['工厂直发', '按吨优惠'],
    fullReduction: { tiers: tiers([800, 50]) },
  },
  {
    name: '中山市小榄镇沐扉门控五金制品厂',
    city: '中山',
    brand: '沐扉',
    departments: ['门窗锁具', '水暖卫浴'],
    mainBusiness: '门锁、合页、拉手、门吸、浴室挂件',
    reasons: ['外贸品质', '新款月月上'],
    services: ['工厂直发', '七天退换'],
  },
  {
    name: '高密市安笠劳保用品有限公司',
    city: '潍坊',
    brand: '安笠',
    departments: ['劳保安防', '日用百货'],
    mainBusiness: '劳保手套、安全帽、安全鞋、反光衣',
    reasons: ['国标检测', '可印字'],
    services: ['工厂直发', '开增值税票'],
  },
  {
    name: '台州玉环沛涟水暖阀门制造有限公司',
    city: '台州',
    brand: '沛涟',
    departments: ['水暖卫浴', '农具园艺'],
    mainBusiness: '球阀、角阀、龙头、花洒、管件',
    reasons: ['全铜实料', '五年质保'],
    services: ['工厂直发', '破损包赔'],
    fullReduction: { tiers: tiers([600, 40]) },
  },
  {
    name: '乐清市柳市镇炬澜电气科技有限公司',
    city: '温州',
    brand: '炬澜',
    departments: ['电工电料', '照明灯具'],
    mainBusiness: '断路器、开关插座、配电箱、投光灯',
    reasons: ['3C认证', '电气之都'],
    services: ['工厂直发', '三年质保'],
  },
  {
    name: '唐山垦岳农具制造厂',
    city: '唐山',
    brand: '垦岳',
    departments: ['农具园艺', '仓储搬运'],
    mainBusiness: '铁锹、锄头、镐头、手推车',
    reasons: ['钢锹之乡', '锻打工艺'],
    services: ['工厂直发', '整车优惠'],
  },
]

/**
 * Ids from 3101 on. These rows set a distance, where other shops get 0. The shop trees look up the
 * last one by the beginning of its name, 古山乡镇, and take for granted that it is found: with another
 * name, that module would fail while loading.
 */
const localWarehouses: ShopRow[] = [
  {
    name: '永康五金城本地仓',
    departments: ['五金工具', '电动工具', '紧固件', '门窗锁具', '劳保安防', '仓储搬运'],
    mainBusiness: '工具、紧固件、锁具、劳保一站配齐',
    reasons: ['当日达', '补货首选'],
    services: ['当日达', '送货上门', '缺一补一'],
    fullReduction: { tiers: tiers([300, 15], [800, 50]) },
    distance: 3.2,
  },
  {
    name: '武义桐琴水电建材直配中心',
    departments: ['涂料辅材', '水暖卫浴', '电工电料', '照明灯具'],
    mainBusiness: '管件、电线、开关、灯具、涂料',
    reasons: ['当日达', '工程价'],
    services: ['当日达', '送货上门'],
    distance: 11.6,
  },
  {
    name: '金华婺城农资日杂本地仓（次日达）',
    departments: ['农具园艺', '日用百货', '仓储搬运', '劳保安防'],
    mainBusiness: '农具、日杂、货架、手推车',
    reasons: ['次日达', '品类齐全'],
    services: ['次日达', '七天退换'],
    distance: 38.4,
  },
  {
    name: '古山乡镇五金供应站',
    departments: ['五金工具', '紧固件', '水暖卫浴', '电工电料', '农具园艺', '日用百货'],
    mainBusiness: '乡镇五金店常用货，拆零也配送',
    reasons: ['可拆零', '乡镇专线'],
    services: ['当日达', '可拆零', '货到付款'],
    distance: 7.9,
  },
]

/**
 * Ids from 3001 on; 3000 is the main warehouse's. Where a reduction names a department, as 劳保安防
 * below, 400 yuan of other goods don't reach its tier.
 */
const dealers: ShopRow[] = [
  {
    name: '兴旺五金机电批发部',
    departments: ['五金工具', '电动工具', '紧固件'],
    mainBusiness: '手动工具、电动工具、钻头磨片',
    reasons: ['老店十五年', '回头客多'],
    services: ['48小时发货', '七天退换'],
  },
  {
    name: '老陈杂品',
    departments: ['日用百货', '农具园艺', '门窗锁具'],
    mainBusiness: '锅具、扫把、桶、锁具、挂钩',
    reasons: ['价格实在'],
    services: ['48小时发货'],
  },
  {
    name: '义乌顺达工具劳保用品商行（国际商贸城四区）',
    city: '义乌',
    departments: ['五金工具', '劳保安防', '仓储搬运'],
    mainBusiness: '小五金、工具箱、手套、口罩',
    reasons: ['品种三千种', '一件起批'],
    services: ['24小时发货', '一件起批'],
    fullReduction: { tiers: tiers([400, 20]), department: '劳保安防' },
  },
  {
    name: '鸿运锁业门配总汇',
    departments: ['门窗锁具', '紧固件', '涂料辅材'],
    mainBusiness: '挂锁、门锁、合页、胶类',
    reasons: ['锁具专营'],
    services: ['48小时发货', '七天退换'],
  },
  {
    name: '恒发涂料胶粘批发',
    departments: ['涂料辅材', '水暖卫浴', '照明灯具'],
    mainBusiness: '乳胶漆、玻璃胶、胶带、刷子',
    reasons: ['厂家授权'],
    services: ['48小时发货', '破损包赔'],
  },
  {
    name: '满堂亮灯饰电料',
    city: '中山',
    departments: ['照明灯具', '电工电料', '电动工具'],
    mainBusiness: 'LED灯泡、吸顶灯、投光灯、排插',
    reasons: ['灯都货源', '坏灯包换'],
    services: ['24小时发货', '两年换新'],
  },
  {
    name: '百顺日杂百货批发中心',
    departments: ['日用百货', '涂料辅材', '劳保安防', '仓储搬运'],
    mainBusiness: '厨具、清洁、雨具、季节用品',
    reasons: ['乡镇店热卖', '补货快'],
    services: ['24小时发货', '七天退换'],
  },
]

/** It sells of everything. */
const mainWarehouse: ShopRow = {
  name: '五金Quellan总仓',
  departments: Object.keys(departments) as Department[],
  mainBusiness: '五金、水暖、电料、日杂一站配齐',
  reasons: ['品类最全', '总仓直发'],
  services: ['24小时发货', '七天退换', '缺一补一'],
  fullReduction: { tiers: tiers([500, 20], [1500, 80]) },
}

/**
 * The row is spread last, so that its own city or distance replaces the default: a row without a
 * city lies in 金华. Ids count up from firstId, so the third factory gets 3201 + 2 = 3203. A group
 * must stay small enough not to run into the first id of the next.
 */
const registered = (sellerType: SellerType, firstId: number, rows: ShopRow[]): Shop[] =>
  rows.map((row, index) => ({ id: firstId + index, sellerType, city: '金华', distance: 0, ...row }))

/**
 * The shops that have a tree of categories. treeOf asks whether a shop is in this list and gives
 * the small ones an empty tree; the main warehouse isn't in it, as treeOf handles that by itself.
 */
export const largeShops = [
  ...registered(SellerType.factory, 3201, factories),
  ...registered(SellerType.local, 3101, localWarehouses),
  ...registered(SellerType.dealer, 3001, dealers),
]
/**
 * A list of one row, taken apart at once, so that the main warehouse gets its defaults in the same
 * way as the others.
 */
export const [wholesaler] = registered(SellerType.dealer, 3000, [mainWarehouse])
/**
 * Ids from 3301 on, in the order of the table of stalls. They must stay below 3901, where the
 * former shops begin.
 */
export const smallShops = registered(SellerType.dealer, 3301, stalls)

/**
 * Former shops are left out here, but findShop still finds them by id.
 */
export const shops = [...largeShops, wholesaler, ...smallShops]

/** They closed before the market's first day, and sell nothing any more. */
export const formerShops = registered(SellerType.dealer, 3901, [
  {
    name: '城西老王五金',
    departments: ['五金工具'],
    mainBusiness: '小五金、锁具、水暖配件',
    reasons: [],
    services: [],
  },
])

/**
 * Built once, from the same objects as the lists. If two shops had the same id, the later one
 * would hide the earlier.
 */
const byId = new Map([...shops, ...formerShops].map(shop => [shop.id, shop]))

/** Ids come as text where a page passes on a value of its own address. */
export const findShop = (id: unknown) => byId.get(Number(id))

/** A factory's sign shows its brand: the names of companies begin with a place. */
export const shopImage = ({ name, brand = name, id }: Shop) => shopPicture(brand, id)
