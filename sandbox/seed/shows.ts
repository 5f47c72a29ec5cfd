import { LiveStatus } from '../../src/api/records/live'
import { goods, type Goods } from './catalogue'
import { shops, type Shop } from './shops'

export interface Show {
  activityId: number
  title: string
  description: string
  shop: Shop
  goods: Goods[]
  /** Who shows them, by the number of his picture. */
  anchor: number
  status: LiveStatus
  /** Minutes from the sandbox's first moment; negative: it has begun before that. */
  beginsIn: number
}

type Row = [shopId: number, title: string, description: string, beginsIn: number, status: LiveStatus]

const day = 24 * 60

/** One goes on, one is about to begin, of one the anchor is away. The others are over. */
const rows: Row[] = [
  [3201, '工厂老板带你选工具', '老厂直供，现场试用，拍下当天发货', -40, LiveStatus.running],
  [3202, '电动工具新品首发', '新款无刷电钻、角磨机第一次开播，前五十单送钻头', 10, LiveStatus.notStarted],
  [3203, '紧固件专场', '螺丝、膨胀、铆钉整箱走量，规格齐全不断货', -75, LiveStatus.paused],
  ...(
    [
      [3204, '门锁拉手大放价', '执手锁、球形锁、门吸一次配齐'],
      [3205, '劳保用品换季清仓', '手套、雨鞋、安全帽，工地和门店都好卖'],
      [
        3206,
        '水暖阀门工厂溯源',
        '带您看一只铜球阀怎么做出来，再用出厂价拿货，老师傅现场讲怎么分辨好铜和杂铜',
      ],
      [3207, '开关插座源头好货', '阻燃外壳，十年不发黄'],
      [3208, '春耕农具备货节', '锄头、铁锹、喷雾器，赶在开春前备足'],
      [3101, '本地仓当日达专场', '上午下单，下午到店'],
      [3102, '涂料胶粘专场', '防水补漏、玻璃胶、美缝剂'],
      [3001, '五金机电批发专场', '老客户返场价'],
      [3003, '义乌劳保工具专场', '百款小工具一元起批'],
      [3004, '锁业总汇年中庆', '挂锁、抽屉锁成盒批'],
      [3006, '灯饰电料专场', '灯泡、线槽、插线板'],
      [3007, '日杂百货专场', '门店收银台边最好卖的小商品'],
    ] as const
  ).map(([shopId, title, description], index): Row => [
    shopId,
    title,
    description,
    -(1 + 2 * index) * day,
    LiveStatus.ended,
  ]),
]

export const shows = rows.map(([shopId, title, description, beginsIn, status], index): Show => ({
  activityId: 901 + index,
  title,
  description,
  shop: shops.find(({ id }) => id === shopId)!,
  goods: goods
    .filter(({ shop }) => shop.id === shopId)
    .sort((one, other) => other.sales - one.sales)
    .slice(0, 20 + (index % 4)),
  anchor: 3 + index,
  status,
  beginsIn,
}))
