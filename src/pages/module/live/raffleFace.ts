import { is } from '@/api/codes'
import type { RaffleCheck } from '@/api/records/live'
import { twoDigits, type TimeLeft } from '@/util/timeParts'

/** What the window of a raffle shows. */
interface RaffleFace {
  title?: string
  /** Stands in the place of the prize. */
  picture?: 'wheel-disc' | 'losing-lottery'
  button: string
  /** What the button does; after the draw there is nothing left to do. */
  does?: 'close' | 'draw'
}

const faces = {
  waiting: { button: '敬请期待', does: 'close' },
  open: { button: '开始抽奖', does: 'draw' },
  drawing: { title: '抽奖中', picture: 'wheel-disc', button: '开始抽奖', does: 'draw' },
  won: { title: '恭喜中奖', button: '已中奖' },
  lost: { title: '祝您下次中奖', picture: 'losing-lottery', button: '未中奖' },
} satisfies Record<string, RaffleFace>

export function faceOf(
  { haveGetFlag, winFLag }: Pick<RaffleCheck, 'haveGetFlag' | 'winFLag'>,
  { isOpen = true, isDrawing = false } = {},
): RaffleFace {
  if (!is(haveGetFlag, 0)) return faces[is(winFLag, 1) ? 'won' : 'lost']
  if (isDrawing) return faces.drawing
  return faces[isOpen ? 'open' : 'waiting']
}

/** Whatever the answer to a draw holds is a prize. */
export const hasPrize = (data: unknown) =>
  typeof data === 'object' ? Object.keys(data ?? {}).length > 0 : Boolean(data)

/** "09时4分05秒". Days count as hours. */
export const waitText = ({ days, hours, minutes, seconds }: TimeLeft) =>
  `${twoDigits(days * 24 + hours)}时${minutes}分${twoDigits(seconds)}秒`
