/*
 * Supplies what the home page and its channels show around their goods: the list of channels, the
 * icon grids and the proposal in the search box. Both lookups check for a special channel name
 * first, then for a department by objectId, and otherwise fall back to a mix of all departments.
 * Grids of categories are worked out on each call, whereas the home grid is built once when the
 * module loads.
 */
import type { PictureLink } from '../../src/api/records/advert'
import type { DynamicLink } from '../../src/api/records/link'
import { channelPicture } from '../pictures'
import { toneOfPlace } from '../pictures/market/tones'
import { articles } from './articles'
import { categories } from './catalogue'
import type { Category } from './category'
import { linkTo, localChannel } from './links'
import { markets } from './markets'

/** The channels of the home page. */
export const navigation: DynamicLink[] = [
  localChannel,
  ...categories.map(({ goodsCategoryId, goodsCategoryName }) =>
    linkTo('primary_classify', goodsCategoryId, goodsCategoryName),
  ),
]

/**
 * The tone depends on classify alone, so icons that lead to the same kind of page look alike
 * wherever they stand. The objectId comes last in a row because few links need one.
 */
const icons = (
  ...rows: [title: string, icon: string, classify: string, objectId?: number][]
): PictureLink[] =>
  rows.map(([title, icon, classify, objectId]) => ({
    ...linkTo(classify, objectId, title),
    image: channelPicture(icon, toneOfPlace(classify)),
  }))

/**
 * These rows are written out with five icons each; iconsPerRow does not govern them.
 */
const homeGrid = [
  icons(
    ['限时秒杀', 'lightning', 'seckill_activity'],
    ['天天特价', 'tag', 'special_goods'],
    ['新品上架', 'sparkle', 'new_goods'],
    ['降价好货', 'trend-down', 'lower_goods'],
    ['工厂直发', 'factory', 'direct_factory'],
  ),
  icons(
    ['领券中心', 'ticket', 'coupon_center'],
    ['Quellan严选', 'seal-check', 'good_goods'],
    ['自由市场', 'recycle', 'second_hand_market'],
    ['幸运抽奖', 'gift', 'client_raffle'],
    ['综合市场', 'storefront', 'comprehensive_market_page', markets[0].id],
  ),
]

export const porcelain = icons(
  ['秒杀', 'lightning', 'seckill_activity'],
  ['特价', 'tag', 'special_goods'],
  ['直播', 'broadcast', 'mkt_live'],
  ['领券', 'ticket', 'coupon_center'],
)

const iconsPerRow = 5

/** Two rows of categories, those first that stand first in their second-rank category. */
function categoryGrid(within: Category[]) {
  // Sorting by place deals the categories out in turn: children a1, a2 and b1, b2 become a1, b1,
  // a2, b2. The sort is stable, so those of equal place keep the order of their parents.
  const thirds = within
    .flatMap(({ children = [] }) => children.map((category, place) => ({ category, place })))
    .sort((one, other) => one.place - other.place)
    .map(({ category }) => ({
      ...linkTo('third_classify', category.goodsCategoryId, category.goodsCategoryName),
      image: category.goodsCategoryIcon!,
    }))
  // Seven categories make rows of 5 and 2. With five or fewer the second row would be empty and is
  // dropped, and anything past ten is left out.
  return [thirds.slice(0, iconsPerRow), thirds.slice(iconsPerRow, 2 * iconsPerRow)].filter(row => row.length)
}

/**
 * A missing id becomes NaN, which equals nothing, so the result is undefined and callers use their
 * fallback.
 */
const findDepartment = (id?: string) =>
  categories.find(({ goodsCategoryId }) => goodsCategoryId === Number(id))

/** The icons of a channel. Channels without a department have some of all. */
export function iconGridOf(channel = '', objectId?: string) {
  if (channel === 'index') return homeGrid
  // Without a department it takes the first second-rank category of each one, so the grid mixes
  // third-rank categories from all over the market.
  return categoryGrid(findDepartment(objectId)?.children ?? categories.map(({ children }) => children[0]))
}

/** What the search box of a channel proposes. */
export function searchTipOf(channel = '', objectId?: string) {
  // Has to come before the search for a department, so that this channel keeps its own proposal
  // whatever objectId it is given.
  if (channel === 'local') return '膨胀螺栓 / 球阀 / 插座'
  const department = findDepartment(objectId)?.goodsCategoryName
  if (!department) return '无刷电钻 / 304自攻螺丝 / PPR热水管'
  // Names come in the order of the articles, and the first three are joined.
  const names = articles.filter(article => article.department === department).map(({ name }) => name)
  return names.slice(0, 3).join(' / ')
}
