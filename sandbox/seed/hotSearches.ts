/*
 * Builds the ranked list of hot searches from a table of rows, next to a plain list of proposed
 * words. Each row becomes a link made by linkTo, with its texts and a popularity number added.
 * Rows without an object id lead to a page that needs none.
 */
import { Trend, type HotSearch } from '../../src/api/records/search'
import { goodsCollections, systemActivities } from './collections'
import { linkTo } from './links'

/** "猜你想搜" */
export const proposedWords = [
  '304自攻螺丝',
  '钻头',
  '玻璃胶',
  '挂锁',
  'LED球泡灯',
  '线手套',
  '角阀',
  '扎带',
  'M8 膨胀螺栓',
]

/**
 * Taken by position, so the order of systemActivities decides which activity each row below links
 * to.
 */
const [toolFestival, reductions, goodShops] = systemActivities
const [spring, electrician] = goodsCollections

type Row = [
  title: string,
  classify: string,
  objectId: number | undefined,
  about: string,
  more?: Partial<HotSearch>,
]

/**
 * The order is the ranking: hotNum falls by 11,370 a row, from 98,600 for the first to 19,010 for
 * the eighth. A tenth row would get a negative number.
 */
const rows: Row[] = [
  [
    '五金工具节',
    'sys_activity',
    toolFestival.id,
    '手动工具 低至七折',
    { isHot: true, isChange: Trend.rising },
  ],
  [
    '满减大集',
    'sys_activity',
    reductions.id,
    '满500减30 上不封顶',
    { isHot: true, isChange: Trend.unchanged },
  ],
  [
    '春耕农具专场',
    'goods_collection',
    spring.id,
    '铁锹锄头喷雾器 备货正当时',
    { isNew: true, isChange: Trend.rising },
  ],
  ['天天特价', 'special_goods', undefined, '每天零点换一批', { isChange: Trend.unchanged }],
  ['电工必备清单', 'goods_collection', electrician.id, '开关线材 一次配齐', { isChange: Trend.falling }],
  ['限时秒杀', 'seckill_activity', undefined, '每四小时一场', { isChange: Trend.falling }],
  ['好店周年庆', 'sys_activity', goodShops.id, '老店新价 逛店有礼', { isChange: Trend.rising }],
  ['领券中心', 'coupon_center', undefined, '先领券 再进货', { isNew: true, isChange: Trend.rising }],
]

/** "活动热搜" */
export const hotSearches: HotSearch[] = rows.map(
  ([title, classify, objectId, activityInstructions, more], index) => ({
    ...linkTo(classify, objectId, title),
    title,
    id: objectId,
    activityInstructions,
    hotNum: 98_600 - index * 11_370,
    ...more,
  }),
)
