/*
 * Lays the catalogue out as markets made of streets. The three main markets come from a plan of
 * category names, the factory market from brands, and the showroom from slices of the catalogue.
 * All are built once while the module loads, and the two finders search the finished list by id.
 */
import { categories, findCategory, goods, type Goods } from './catalogue'
import type { Category } from './category'

export interface Street {
  id: number
  name: string
  /** Third-rank ones. */
  categories: Category[]
  goods: Goods[]
}

export interface Market {
  id: number
  name: string
  streets: Street[]
  withoutShops?: boolean
}

/** The streets of each market, with the second-rank categories that are sold there. */
const plan = {
  五金机电城: {
    手动工具街: ['手动工具', '测量工具', '切割锉削', '铆接装夹'],
    电动工具街: ['电钻电锤', '切割打磨', '钻头磨片'],
    机电设备街: ['焊接热风', '喷涂清洗', '动力设备', '登高设备'],
    标准件一条街: ['螺丝', '螺栓螺母', '膨胀锚固', '钉类', '绳链线材'],
    锁具门配街: ['锁具', '门窗配件', '家具五金'],
    劳保用品街: ['手部防护', '头面部防护', '身体足部防护', '警示消防'],
  },
  建材水电城: {
    油漆涂料街: ['油漆涂料', '施工工具', '泥作建材'],
    胶粘密封街: ['胶粘密封'],
    管件阀门街: ['水管管件', '阀门水表', '水泵'],
    厨卫洁具街: ['龙头花洒', '洁具水槽'],
    电工电料街: ['开关插座', '电线电缆', '配电保护', '仪表工具', '弱电电池'],
    灯饰照明街: ['家用光源', '户外照明', '移动照明'],
  },
  农资日杂城: {
    农具园艺街: ['农用工具', '园林修剪', '喷雾浇灌', '农用耗材'],
    厨房用品街: ['厨房用品'],
    日用清洁街: ['清洁用品', '居家日用', '季节家电'],
    仓储搬运街: ['搬运设备', '仓储货架', '称量撬装'],
  },
}

/**
 * The plan names categories of this rank, and thirdRank holds their children, of which the
 * showroom borrows the first.
 */
const secondRank = categories.flatMap(({ children }) => children)
const thirdRank = secondRank.flatMap(({ children = [] }) => children)

/** The large ones, which the home page shows, too. */
export const mainMarkets: Market[] = Object.entries(plan).map(([name, streets], market) => ({
  id: 601 + market,
  name,
  streets: Object.entries(streets).map(([streetName, sold], street) => {
    // Matches by exact name: a name in the plan that no category bears is passed over silently.
    // The result follows the catalogue's order, not the plan's.
    const departments = secondRank.filter(({ goodsCategoryName }) => sold.includes(goodsCategoryName))
    const ids = departments.map(({ goodsCategoryId }) => goodsCategoryId)
    // The fourth street of the third market gets 603 * 10 + 3 + 1 = 6034. An eleventh street would
    // run into the next market's ids.
    return {
      id: (601 + market) * 10 + street + 1,
      name: streetName,
      categories: departments.flatMap(({ children = [] }) => children),
      goods: goods.filter(({ categoryIds }) => ids.includes(categoryIds[1])),
    }
  }),
}))

const ofBrand = (id: number, brand: string): Street => {
  // The street's categories are derived from its goods; the Set keeps a category that several
  // goods share from being listed twice.
  const made = goods.filter(item => item.brand === brand)
  const categories = new Set(made.map(({ categoryIds }) => findCategory(categoryIds[2])!))
  return { id, name: `${brand}直营街`, categories: [...categories], goods: made }
}

const twoFactories: Market = {
  id: 604,
  name: '工厂直营城',
  streets: [ofBrand(6041, '匠铎'), ofBrand(6042, '炬澜')],
}

/** It only shows samples, and names no shops. */
const showroom: Market = {
  id: 605,
  name: '新品展示厅',
  withoutShops: true,
  streets: [
    { id: 6051, name: '尾货50%&清仓街', categories: [], goods: goods.slice(-30) },
    { id: 6052, name: '样品柜', categories: thirdRank.slice(0, 1), goods: goods.slice(0, 3) },
  ],
}

export const markets = [...mainMarkets, twoFactories, showroom]

/** Ids come as text where a page passes on a value of its own address. */
export const findMarket = (id: unknown) => markets.find(market => market.id === Number(id))

/**
 * Searches all markets at once, so street ids have to be unique across them. Text such as "6011"
 * works; anything that is no number finds nothing.
 */
export const findStreet = (id: unknown) =>
  markets.flatMap(({ streets }) => streets).find(street => street.id === Number(id))
