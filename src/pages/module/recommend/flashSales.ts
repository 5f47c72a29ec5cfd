import { is, isSet } from '@/api/codes'
import { SaleState, type FlashSaleRow, type FlashSaleSlot } from '@/api/records/offer'

const minute = 60_000
const day = 24 * 60 * minute

/**
 * Milliseconds until another sale begins, by this phone's clock, or 0 when none is to come. One that is due but hasn't
 * begun may do so at any moment; one that is long overdue begins tomorrow.
 */
export function untilNextSale(slots: FlashSaleSlot[], now = new Date()): number {
  const next = is(slots[0]?.ifStart, SaleState.running) ? slots[1] : slots[0]
  if (!next?.flashSaleBegin) return 0
  const [hours, minutes, seconds] = next.flashSaleBegin.split(':').map(Number)
  const left = new Date(now).setHours(hours, minutes, seconds, 0) - now.getTime()
  if (left > 0) return left
  return left < -day / 2 ? left + day : minute
}

/** The pictures that tell how the sale of a goods goes. */
const stages = ['即将开抢', '火热抢购中', '即将抢光', '已抢光', '新客专享']

/** Which one is to be shown, with what it says. */
export function stageOf({ newlyFlag, newCustomerFlag, ifStart, finishRate }: Partial<FlashSaleRow>) {
  const percent = Math.round(Number(finishRate) * 100)
  const stage = () => {
    if (is(newlyFlag, 0) && isSet(newCustomerFlag)) return 4
    if (!is(ifStart, SaleState.running)) return 0
    if (percent >= 100) return 3
    if (percent > 50) return 2
    return percent >= 0 ? 1 : undefined
  }
  const number = stage()
  return number === undefined ? undefined : { number, text: stages[number] }
}
