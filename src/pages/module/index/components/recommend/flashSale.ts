import type { FlashSaleGoods } from '@/api/records/offer'

export interface FlashSale {
  goods: FlashSaleGoods[]
  /** The moment at which it ends; 0 when that isn't known. */
  endTime: number
}

/** Its first goods tells how long the sale still lasts. */
export function flashSaleOf(goods: FlashSaleGoods[], now = Date.now()): FlashSale {
  const left = Number.parseInt(String(goods[0].activityEndTime)) || 0
  return { goods, endTime: left && now + left }
}
