/*
 * Plays the crowd and the seller of a live show on a timer. Each tick that finds the show running
 * sends a comment, a newcomer or more likes, and every eighth also changes the show itself through
 * one of the events. The changes are kept in the LiveShow, so prices and stock worked out
 * elsewhere follow them, and the messages go out through tell and tellOf.
 */
import { LiveRoomMessageType as Type } from '../../src/api/records/live'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { draw } from '../seed/shuffle'
import { roundOf } from './benefits'
import { explained, liveSkus } from './goods'
import { raffleOf } from './raffle'
import { introductions, isRunning, tell, tellOf, type LiveShow } from './shows'

const pause = 2000

const comments = [
  '这款钻头能单买吗？',
  '发到河北几天能到',
  '老板再讲一遍起订量',
  '上次拿的货门店卖得不错',
  '声音清楚，继续',
  '整箱还能再便宜点吗',
  '已经拍了两箱，今天能发吗',
  '有没有带电池的套装',
  '质保多久？坏了找谁',
  '这个价格可以',
]

const stranger = (turn: number) => `13${String(draw(turn, 7) % 1_000_000_000).padStart(9, '0')}`

/** What happens in turn. One step after the other, so that each can be seen. */
const events: ((buyer: Buyer, show: LiveShow) => void)[] = [
  ({ world }, show) => {
    show.explained += 1
    tell(world, show, Type.goods_topping, { topFlag: 1 })
  },
  (buyer, show) => {
    const goods = explained(show)!
    // At most 45 are ever taken, so of the 50 packs in promotionOf at least 5 stay. From 0 that
    // limit is reached after 15 rounds.
    show.taken.set(goods, Math.min(45, (show.taken.get(goods) ?? 0) + 3))
    tellGoods(buyer, show, 'stock')
  },
  (buyer, show) => {
    const goods = explained(show)!
    // The first change gives 0.8, then it alternates: 0.8, 0.85, 0.8.
    show.priceLevels.set(goods, show.priceLevels.get(goods) === 0.8 ? 0.85 : 0.8)
    tellGoods(buyer, show, 'price')
  },
  ({ world }, show) => {
    const { introduceTag, postTagImageUrl } = show
    show.introduceTag = introductions.find(text => text !== introduceTag)!
    tell(world, show, Type.live_tag_update, { introduceTag: show.introduceTag, postTagImageUrl })
  },
]

function tellGoods(buyer: Buyer, show: LiveShow, type: 'stock' | 'price' | 'all') {
  // There is a goods here because events run only on a tick that has found the show running.
  const goods = explained(show)!
  const skuList = liveSkus(buyer, show, goods).map(({ skuId, activityStock: stock }) => ({ skuId, stock }))
  tell(buyer.world, show, Type.goods_update_backend, { type, goodsId: goods.goodsId, skuList })
}

/**
 * The shows that have a timer, so that a second watcher doesn't double the pace.
 */
const going = new WeakSet<LiveShow>()

/**
 * Lets a show go on while somebody watches. It goes by the machine's time: when the sandbox's is moved, nobody sees what
 * is skipped.
 */
export function goOn(buyer: Buyer, show: LiveShow, isWatched: () => boolean) {
  // Later callers leave no trace here, so isWatched has to ask about the whole show and not about
  // one buyer.
  if (going.has(show)) return
  going.add(show)
  const { world } = buyer
  let turn = 0
  let round = roundOf(world, show)
  let raffle = raffleOf(world, show)
  // Without unref the timer would keep the process alive.
  const timer = setInterval(() => {
    if (!isWatched()) {
      clearInterval(timer)
      going.delete(show)
      return
    }
    // In a pause the timer ticks on but the turns stand still.
    if (!isRunning(show)) return
    turn += 1
    if (turn % 2) {
      const message = comments[draw(turn) % comments.length]
      tell(world, show, Type.comment, { name: stranger(turn), message, date: now(world) })
    } else if (turn % 4) tellOf(world, show, Type.sys_user_join, { userNick: stranger(turn) })
    else tell(world, show, Type.sys_like, { likeCount: (show.likes += 1 + (draw(turn) % 9)) })
    // Turn 8 runs events[1], 16 events[2], 24 events[3] and 32 events[0].
    if (turn % 8 === 0) events[(turn / 8) % events.length](buyer, show)

    if (round !== roundOf(world, show)) {
      round = roundOf(world, show)
      tell(world, show, Type.coupon)
    }
    const present = raffleOf(world, show)!
    if (raffle?.raffleId !== present.raffleId) tell(world, show, Type.live_raffle, (raffle = present))
  }, pause).unref()
}
