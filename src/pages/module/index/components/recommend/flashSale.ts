import type { FlashSaleGoods } from '@/api/records/offer'
import { $http } from '@/norvane-df/request'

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

async function ask(toastAfter = true): Promise<FlashSale | undefined> {
  const { data } = await $http('index.getHead', { rankId: '', rankType: '' }, {}, [], '', toastAfter)
  return data?.length ? flashSaleOf(data) : undefined
}

let expected: Promise<FlashSale | undefined> | undefined

/** Asks for the sale ahead: it is the first thing on the home page, and the app is still starting. */
export function expectFlashSale() {
  expected = ask(false)
  // Whoever comes for the sale hears of a failure; perhaps nobody comes, and it gets old.
  expected.catch(() => {})
  setTimeout(() => (expected = undefined), 10_000)
}

/** What has been asked for ahead counts once, and a failure of it not at all. */
export function getFlashSale() {
  const sale = expected?.catch(() => ask()) ?? ask()
  expected = undefined
  return sale
}
