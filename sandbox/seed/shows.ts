import { bestSellers, type Goods } from './catalogue'
import { shops, type Shop } from './shops'

export interface Show {
  activityId: number
  title: string
  shop: Shop
  goods: Goods[]
  /** The float window plays shows that have one. */
  streamUrl?: string
}

/** The live shows that are on the air. */
export const shows: Show[] = [
  {
    activityId: 901,
    title: '工厂老板带你选工具',
    shop: shops[0],
    goods: bestSellers('五金工具').slice(0, 20),
  },
]
