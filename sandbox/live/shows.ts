import { PriceFlag } from '../../src/api/records/goodsDetail'
import {
  LiveRoomMessageType as Type,
  LiveStatus,
  type LiveMessageData,
  type LiveSender,
} from '../../src/api/records/live'
import { refuse } from '../answer'
import { later, minute, now, phoneTime, writtenTime } from '../clock'
import { advertPicture } from '../pictures'
import type { Goods } from '../seed/catalogue'
import type { Promotion } from '../seed/promotions'
import { shows, type Show } from '../seed/shows'
import { livePrices } from '../trade/offers'
import { worldState, type World } from '../world'

/** A show as it stands now. */
export interface LiveShow extends Show {
  begin: number
  likes: number
  /** What the seller says of it, as a text and as a banner. */
  introduceTag: string
  postTagImageUrl: string
  /** What the anchor explains, as a place among the goods. */
  explained: number
  /** What other buyers have taken of a goods, in smallest quantities. */
  taken: Map<Goods, number>
  /** The share of the shop's price that a goods costs, if it isn't the usual one. */
  priceLevels: Map<Goods, number>
}

export const introductions = ['直播间专享价，超出限购按原价', '满300减10，点左上角领券']

export const liveShows = worldState('liveShows', world => {
  const all = shows.map(show => prepared(world, show))
  livePrices(world).of = goods => {
    const show = all.find(item => isOn(item) && item.goods.includes(goods))
    return show && promotionOf(show, goods)
  }
  return all
})

function prepared(world: World, show: Show): LiveShow {
  const begin = now(world) + show.beginsIn * minute
  const live: LiveShow = {
    ...show,
    begin,
    likes: 1280,
    introduceTag: introductions[0],
    postTagImageUrl: advertPicture({
      title: '全场直播价',
      subtitle: show.description.split('，')[0],
      tone: 'red',
      width: 710,
      height: 160,
      goods: [show.goods[0].article.picture],
    }),
    explained: 0,
    taken: new Map(),
    priceLevels: new Map(),
  }
  if (show.status === LiveStatus.notStarted)
    later(world, begin - now(world), () => takeMove(world, live, 'start'))
  return live
}

export const findShow = (world: World, id: unknown) =>
  liveShows(world).find(({ activityId }) => activityId === Number(id)) ?? refuse('直播不存在')

/** As the back end writes it. */
export const beginOf = (world: World, { begin }: LiveShow) => writtenTime(phoneTime(world, begin))

export const isRunning = ({ status }: LiveShow) => status === LiveStatus.running

/** It can be watched, or soon can again. */
export const isOn = (show: LiveShow) => isRunning(show) || show.status === LiveStatus.paused

/** The topic of the messages to everybody who watches. */
export const topicOf = ({ activityId }: LiveShow) => `live/${activityId}`

type Telling<Of extends Type> = Of extends keyof LiveMessageData
  ? [data: LiveMessageData[Of]]
  : [data?: undefined]

export const tell = <Of extends Type>(world: World, show: LiveShow, type: Of, ...[data]: Telling<Of>) =>
  send(world, show, { type, data })

/** Tells of somebody who comes or goes. */
export const tellOf = (world: World, show: LiveShow, type: Type, senderInfo: LiveSender) =>
  send(world, show, { type, senderInfo })

export const send = (world: World, show: LiveShow, message: object) =>
  // A broker that is being closed has nobody left to tell.
  void world.publish(topicOf(show), { messageId: String(world.nextId()), ...message }).catch(() => {})

const moves = {
  start: { from: [LiveStatus.notStarted], to: LiveStatus.running, type: Type.live_start },
  pause: { from: [LiveStatus.running], to: LiveStatus.paused, type: Type.live_suspend },
  resume: { from: [LiveStatus.paused], to: LiveStatus.running, type: Type.live_resume },
  end: { from: [LiveStatus.running, LiveStatus.paused], to: LiveStatus.ended, type: Type.live_finished },
} as const

export type Move = keyof typeof moves

/** Starts, pauses, resumes or ends a show, and tells everybody. Tells whether the show's state allowed it. */
export function takeMove(world: World, show: LiveShow, move: Move): boolean {
  const { from, to, type } = moves[move]
  if (!from.some(status => status === show.status)) return false
  if (move === 'start') show.begin = now(world)
  show.status = to
  tell(world, show, type)
  return true
}

/** The prices of a show, for as long as it is on. */
export const promotionOf = (show: LiveShow, goods: Goods): Promotion => ({
  priceFlag: PriceFlag.live,
  run: `live ${show.activityId}`,
  packsPerBuyer: 4,
  packs: 50 - (show.taken.get(goods) ?? 0),
  level: show.priceLevels.get(goods),
})
