/*
 * Feeds single messages to hear and compares what they make a room do. effects() gives it a room
 * whose steps only write down their names and values, and returns these in order, followed by an
 * object with the fields of the state that have changed. The table then holds one expected list
 * for each kind of message.
 */
import { expect, test } from 'vitest'
import { hear, type RoomSteps } from './roomMessages'
import { unknownRoom, type RoomState } from './roomState'

/** What a message makes a room do, in this order, and what it changes there. */
function effects(type: number, data?: unknown, userNick?: string) {
  // These values differ from what the messages below set, as a field that gets the value it
  // already has wouldn't count as changed.
  const before: RoomState = { ...unknownRoom(), show: true, likeCount: 5, introduceTag: '满减' }
  const state = { ...before }
  const done: unknown[] = []
  const room = new Proxy({ state } as RoomSteps, {
    // The state is really there and is handed out as it is. Any other name yields a function that
    // records its call and returns nothing, so a new step needs no change here.
    get: (steps, step: keyof RoomSteps) =>
      steps[step] ?? ((...values: unknown[]) => void done.push([step, ...values])),
  })
  hear(room, { type, data, senderInfo: { userNick } })
  // Fields are compared by identity with a flat copy. A nested object that is changed in place
  // would go unnoticed.
  const changed = Object.entries(state).filter(([name, value]) => value !== before[name as keyof RoomState])
  return [...done, Object.fromEntries(changed)]
}

const skuList = [{ skuId: 1, stock: 2 }]
const raffle = { raffleId: 1, countDownSeconds: 0, prizeStr: '电钻' }

// A lone {} means that the message does nothing. The order of the steps counts, and a date that
// comes as '5' has to arrive as the number 5.
test.each<[what: string, message: Parameters<typeof effects>, expected: unknown[]]>([
  [
    'a comment',
    [20000, { name: '1', message: '好', date: '5' }],
    [['say', { name: '1', message: '好' }], ['arrive', 5], {}],
  ],
  [
    'a comment by nobody',
    [20000, { name: null, message: '好', date: 5 }],
    [['say', { name: '', message: '好' }], ['arrive', 5], {}],
  ],
  ['a comment without a text', [20000, { name: '1', message: '', date: 1 }], [{}]],
  ['a comment without anything', [20000], [{}]],
  ['an anchor who comes back', [30200], [['getLiveList'], { show: false }]],
  ['the end', [31000], [['finish'], {}]],
  ['new Kelbo', [40100], [['getWatcherImagerl'], {}]],
  ['new coupons', [40200], [['getWatcherImagerl'], {}]],
  ['a new tag', [40400, { postTagImageUrl: 'a.png' }], [{ introduceTag: '', postTagImageUrl: 'a.png' }]],
  ['a raffle', [40500, raffle], [{ liveRaffle: raffle }]],
  ['goods to see', [40700, { hasLiveGoods: true }], [{ buyerShowGoodsButton: true }]],
  ['goods to explain', [50000, { topFlag: '1' }], [['getExplanationGood'], {}]],
  ['no goods to explain', [50000, { topFlag: 0 }], [['closeGood'], {}]],
  ['an unknown flag', [50000, { topFlag: 2 }], [{}]],
  [
    'another stock',
    [51000, { type: 'stock', goodsId: 7, skuList }],
    [['getExplanationGood'], ['emit', 'stock_update', { goodsId: 7, skuList }], {}],
  ],
  ['another price', [51000, { type: 'price', goodsId: 7 }], [['getExplanationGood'], ['getNewPrice', 7], {}]],
  [
    'both',
    [51000, { type: 'all', goodsId: 7, skuList }],
    [['getExplanationGood'], ['emit', 'stock_update', { goodsId: 7, skuList }], ['getNewPrice', 7], {}],
  ],
  ['another title', [51000, { type: 'title', goodsId: 7 }], [['getExplanationGood'], {}]],
  [
    'a goods that is off',
    [52000, { activityId: 901, goodsId: 7, hasLiveGoods: '1' }],
    [['emit', 'off_update', { activityId: 901, goodsId: 7 }], { buyerShowGoodsButton: true }],
  ],
  ['the likes', [1001, { likeCount: 9 }], [{ likeCount: 9 }]],
  ['somebody who comes', [1002, {}, '老王'], [['greet', { name: '老王' }], ['getWatcherImagerl'], {}]],
  ['somebody without a name', [1002], [['getWatcherImagerl'], {}]],
  ['somebody who goes', [1003], [['getWatcherImagerl'], {}]],
  ['the beginning', [30000], [['getLiveList'], {}]],
  ['something unknown', [1004, { muted: true }], [{}]],
])('a message of %s', (_, message, expected) => expect(effects(...message)).toEqual(expected))

// effects() starts with show set to true and couldn't notice this change. The room here has no
// steps at all, so a message that called one would throw.
test.each([30100, 30102])('message %s says that the anchor is away', type => {
  const state = unknownRoom()
  hear({ state } as RoomSteps, { type })
  expect(state.show).toBe(true)
})
