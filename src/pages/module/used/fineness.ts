import { is, type CodeOf } from '@/api/codes'
import { Fineness } from '@/api/records/secondhand'

/** How well a used goods is preserved, as its seller says it. */
export const finenesses = [
  { id: Fineness.asNew, name: '全新' },
  { id: Fineness.almostNew, name: '几乎全新' },
  { id: Fineness.slightlyUsed, name: '轻微使用痕迹' },
  { id: Fineness.clearlyUsed, name: '明显使用痕迹' },
]

export const finenessOf = (finenessId?: CodeOf<Fineness> | null) =>
  finenesses.find(({ id }) => is(finenessId, id))
