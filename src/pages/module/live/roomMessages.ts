/*
 * Turns the messages of a show into steps of the room that hears them. `hear` looks the type up in
 * a table and hands the reaction the room, the data and the sender; a type without an entry passes
 * silently. A reaction either writes straight into the shared state or calls a step of the room,
 * which may ask the back end or tell the windows. Nothing is kept here between two messages.
 */
import type { Id } from '@/api'
import { is, isSet } from '@/api/codes'
import {
  LiveRoomMessageType as Type,
  type LiveMessageData,
  type LiveRoomMessage,
  type LiveSender,
} from '@/api/records/live'
import type { events } from '@/shell'
import type { Said } from './commentLines'
import { raffleIn, type RoomState } from './roomState'

/** What the messages of a show can do in its room. */
export interface RoomSteps {
  state: RoomState
  /** Loads the room anew. */
  getLiveList: () => unknown
  /** Brings the watchers and the benefits up to date. */
  getWatcherImagerl: () => unknown
  getExplanationGood: () => unknown
  closeGood: () => unknown
  getNewPrice: (goodsId: Id) => unknown
  say: (line: Said) => unknown
  greet: (line: Said) => unknown
  /** Hears that a comment has arrived which was sent at this time. */
  arrive: (date: number) => unknown
  finish: () => unknown
  /** Tells the windows of the room. */
  emit: typeof events.emit
}

/**
 * The fields are optional because `hear` passes an empty object when a message has no data, so a
 * reaction has to cope with their absence.
 */
type DataOf<Of extends Type> = Of extends keyof LiveMessageData ? Partial<LiveMessageData[Of]> : unknown
type Reaction<Of extends Type> = (room: RoomSteps, data: DataOf<Of>, sender: LiveSender) => unknown

const away: Reaction<Type.live_suspend> = ({ state }) => (state.show = true)
const refresh: Reaction<Type.coupon> = room => room.getWatcherImagerl()

const reactions: { [Of in Type]?: Reaction<Of> } = {
  [Type.comment](room, { name, message, date }) {
    if (!message || !date) return
    room.say({ name: name ?? '', message })
    // `arrive` compares with `===` against the number the writer has kept, so a date that came as
    // text would never match.
    room.arrive(Number(date))
  },
  [Type.live_start]: room => room.getLiveList(),
  [Type.live_suspend]: away,
  [Type.live_anchor_away]: away,
  [Type.live_resume](room) {
    room.getLiveList()
    // This doesn't wait for the load, which may be slow or fail. If the reply still says paused,
    // `loaded` sets `show` again.
    room.state.show = false
  },
  [Type.live_finished]: room => room.finish(),
  [Type.kelbo]: refresh,
  [Type.coupon]: refresh,
  [Type.coupon_draw]: refresh,
  // A field that is left out clears the old value, as the empty default is written over it.
  [Type.live_tag_update]: ({ state }, { introduceTag = '', postTagImageUrl = '' }) =>
    Object.assign(state, { introduceTag, postTagImageUrl }),
  [Type.live_raffle]: ({ state }, raffle) => (state.liveRaffle = raffleIn(raffle)),
  [Type.live_goods_button]: showGoodsButton,
  [Type.goods_topping](room, { topFlag }) {
    if (is(topFlag, 1)) room.getExplanationGood()
    if (is(topFlag, 0)) room.closeGood()
  },
  [Type.goods_update_backend](room, { type, goodsId = '', skuList = [] }) {
    room.getExplanationGood()
    // `all` passes both conditions: the stock goes out at once with the list of the message, while
    // the prices have to be asked for first.
    if (type === 'stock' || type === 'all') room.emit('stock_update', { skuList, goodsId })
    if (type === 'price' || type === 'all') room.getNewPrice(goodsId)
  },
  [Type.goods_off](room, data) {
    const { activityId = '', goodsId = '' } = data
    room.emit('off_update', { activityId, goodsId })
    showGoodsButton(room, data)
  },
  // The total replaces what the buyer's own taps have added in the meantime; without one the count
  // stays.
  [Type.sys_like]: ({ state }, { likeCount }) => (state.likeCount = Number(likeCount ?? state.likeCount)),
  // Somebody without a name isn't greeted, but still counts as a watcher.
  [Type.sys_user_join](room, _, { userNick }) {
    if (userNick) room.greet({ name: userNick })
    room.getWatcherImagerl()
  },
  [Type.sys_user_leave]: refresh,
}

function showGoodsButton({ state }: RoomSteps, { hasLiveGoods }: DataOf<Type.live_goods_button>) {
  state.buyerShowGoodsButton = isSet(hasLiveGoods)
}

/** Does what a message asks for. There are types that a room has nothing to do with. */
export function hear(room: RoomSteps, { type, data, senderInfo }: LiveRoomMessage) {
  // The casts are needed because the compiler can't tie the type of a message to its data here.
  const reaction = reactions[type as Type] as Reaction<Type> | undefined
  reaction?.(room, data ?? {}, senderInfo ?? {})
}
