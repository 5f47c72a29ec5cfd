import { is, isNonZero } from '@/api/codes'
import {
  RaffleType,
  type ClientRaffle,
  type ClientRafflePrize,
  type DrawStatus,
  type WinningParticipant,
} from '@/api/records/promotion'
import { IMG_URL } from '@/env'
import { twoDigits, type TimeLeft } from '@/util/timeParts'

/** The button of a raffle. Its words are a picture where there is one. */
export interface RaffleButton {
  text: string
  picture?: string
  /** A tap on it draws. */
  draws?: boolean
  isMuted?: boolean
}

const buttons = {
  notStarted: { text: '未开始', picture: 'button-not-started', isMuted: true },
  belowAmount: { text: '未达标', picture: 'button-not-qualified', isMuted: true },
  canDraw: { text: '立即抽奖', picture: 'button-can-draw', draws: true },
  won: { text: '已中奖', picture: 'button-win' },
  lost: { text: '未中奖', picture: 'button-losing-lottery', isMuted: true },
  notListed: { text: '无资格', picture: 'button-disqualification', isMuted: true },
} satisfies Record<string, RaffleButton>

/** Whoever has ordered for enough, or is on the list, may draw. */
const lack = ({ raffleType, fullAmountFlag, importFlag }: ClientRaffle) => {
  if (is(raffleType, RaffleType.byAmount) && !isNonZero(fullAmountFlag)) return buttons.belowAmount
  if (is(raffleType, RaffleType.byList) && !isNonZero(importFlag)) return buttons.notListed
}

const outcomes: Partial<Record<DrawStatus, RaffleButton>> = { winning: buttons.won, no_winning: buttons.lost }

/** What has come of the buyer's draw, if he has drawn. */
export const outcomeOf = ({ drawStatus }: ClientRaffle): RaffleButton | undefined =>
  outcomes[drawStatus ?? 'no_draw']

const isUndrawn = ({ drawStatus }: ClientRaffle) => !drawStatus || drawStatus === 'no_draw'

/** A raffle in a state that isn't known here has none. */
export const buttonOf = (raffle: ClientRaffle, isOpen: boolean): RaffleButton | undefined =>
  outcomeOf(raffle) ??
  lack(raffle) ??
  (isOpen ? (isUndrawn(raffle) ? buttons.canDraw : undefined) : buttons.notStarted)

export const rafflePictures = `${IMG_URL}/static/module/raffle`
/** Without a picture of its own a prize has the one of goods that have none. */
export const pictureOf = ({ prizeUrl }: ClientRafflePrize) => prizeUrl || '/static/empty/goods.png'

export const noPrize: ClientRafflePrize = { id: 0, prizeUrl: `${rafflePictures}/losing-lottery.png` }

/** The prizes in sight: the first three, or what the buyer has drawn. */
export function shownPrizes(raffle: ClientRaffle, prizes: ClientRafflePrize[]): ClientRafflePrize[] {
  const { drawStatus, prize, prizeUrl } = raffle
  if (drawStatus === 'winning') return [{ id: 0, prize, prizeUrl }]
  return drawStatus === 'no_winning' ? [noPrize] : prizes.slice(0, 3)
}

/** What stands in the box above the prizes. */
export const resultText = ({ drawStatus, prize }: ClientRaffle, undrawn: string) =>
  drawStatus === 'winning' ? (prize ?? '') : drawStatus === 'no_winning' ? '祝您下次中奖!' : undrawn

/** How far the buyer is, where a raffle asks for an amount. */
export const amountText = (raffle: ClientRaffle) =>
  outcomeOf(raffle)
    ? '已抽奖'
    : isNonZero(raffle.missingAmount)
      ? `还差¥ ${raffle.missingAmount}`
      : '满足抽奖资格'

/** The first prize stands in the middle of three. */
export const middleFirst = ([first, second, ...others]: ClientRafflePrize[]) =>
  others.length ? [second, first, ...others] : [first, second].filter(Boolean)

/** "138****0001"; nothing of a winner without a number. */
export const encryptMobile = (mobile: WinningParticipant['mobile']) => {
  const text = String(mobile ?? '')
  return text && `${text.slice(0, 3)}****${text.slice(7)}`
}

const wide = '\u2003'

/** All recent winners in one line. */
export const winnersLine = (winners: WinningParticipant[] | null | undefined) =>
  (winners ?? [])
    .map(({ serviceProviderName, mobile, prize }) =>
      [serviceProviderName, encryptMobile(mobile), prize].map(text => text ?? '').join(wide),
    )
    .join(wide.repeat(3))

/** "01天02时03分", and on the last day "02时03分04秒". */
export const countDownText = ({ days, hours, minutes, seconds }: TimeLeft) =>
  `${days ? `${twoDigits(days)}天` : ''}${twoDigits(hours)}时${twoDigits(minutes)}分${days ? '' : `${twoDigits(seconds)}秒`}`

/** What a closed raffle has come to for the buyer. */
export function recordResult(raffle: ClientRaffle): string {
  const { drawStatus, prize } = raffle
  if (drawStatus === 'winning') return `已抽中: ${prize ?? ''}`
  if (drawStatus === 'no_winning') return '很遗憾，您未中奖'
  if (lack(raffle)) return '您未获得抽奖资格'
  return isUndrawn(raffle) ? '未参与抽奖' : ''
}
