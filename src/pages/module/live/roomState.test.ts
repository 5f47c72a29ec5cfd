/*
 * Checks how replies of the back end turn into the state of a room, with neither page nor network.
 * Whole replies go through `loaded` one after another, and the filter of benefits is tried on its
 * own through `refreshed`.
 */
import { expect, test } from 'vitest'
import type { LiveBenefitChip, LiveRoomInfo } from '@/api/records/live'
import { loaded, refreshed, unknownRoom } from './roomState'

const running: LiveRoomInfo = {
  activityStatus: '210',
  liveImageUrl: 'seller.png',
  liveName: '老王五金',
  sellerId: 7,
  pullUrl: 'show.m3u8',
  likeCount: 5,
  watchCount: 3,
  introduceTag: '满100减10',
  postTagImageUrl: 'banner.png',
  liveRaffle: { raffleId: 1, countDownSeconds: 1000, prizeStr: '电钻' },
}

/**
 * A key that `loaded` leaves out keeps its earlier value, while an empty default overwrites it.
 */
const after = (...infos: LiveRoomInfo[]) =>
  infos.reduce((state, info) => ({ ...state, ...loaded(info) }), unknownRoom())

test('a running show fills its room, whatever the back end leaves out', () => {
  expect(after(running)).toMatchObject({ sellerId: '7', sourceUrl: 'show.m3u8', likeCount: 5, show: false })
  // The status counts as a number too, and a running reply without fields resets all that the
  // first had filled. The raffle without an id becomes null.
  expect(after(running, { activityStatus: 210, liveRaffle: {} })).toEqual(unknownRoom())
})

test.each<[string, LiveRoomInfo, object]>([
  [
    'is paused',
    { activityStatus: '220', introduceTag: '马上回来' },
    { show: true, introduceTag: '马上回来' },
  ],
  ["hasn't begun", { activityStatus: '200' }, { show: false, isAhead: true, introduceTag: '满100减10' }],
  ['goes on', running, { show: false, isAhead: false }],
])('one that %s keeps its picture', (_, info, expected) => {
  expect(after(running, info)).toMatchObject({ ...expected, sourceUrl: 'show.m3u8', watchCount: 3 })
})

test('only what can still be claimed is shown', () => {
  const [past, future] = ['2020-01-01 10:00:00', '2099-01-01 10:00:00']
  const chip = (id: number, countDownSeconds: number | null, endTime: string, count: number) =>
    ({ id, endTime, count, countDownSeconds }) as LiveBenefitChip
  const couponList = [
    // The phone's clock is years ahead, and the other way round.
    chip(1, 1000, past, 2),
    chip(2, 0, future, 2),
    chip(3, 1000, future, 0),
    chip(4, null, past, 2),
    chip(5, null, future, 1),
  ]
  const { couponList: shown, kelboList } = refreshed({ activityStatus: '210', couponList })
  // 1 stays for its counted 1000 although its date is past, and 2 goes because a counted 0 beats
  // its date. 3 has time but nothing left. 4 and 5 have no counted time, so their dates decide.
  expect(shown.map(({ id }) => id)).toEqual([1, 5])
  expect(kelboList).toEqual([])
})
