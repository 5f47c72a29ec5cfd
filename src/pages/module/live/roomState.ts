import { is, isSet } from '@/api/codes'
import { LiveStatus, type LiveBenefitChip, type LiveRaffle, type LiveRoomInfo } from '@/api/records/live'
import { timeUntil } from './timeUntil'

/** What a live room shows of its show. */
export interface RoomState {
  /** The picture, the name and the id of the seller. */
  liveImageUrl: string
  liveName: string
  sellerId: string
  /** Where the picture comes from. */
  sourceUrl: string
  likeCount: number
  watchCount: number
  avatarUrlList: string[]
  kelboList: LiveBenefitChip[]
  couponList: LiveBenefitChip[]
  introduceTag: string
  postTagImageUrl: string
  liveRaffle: LiveRaffle | null
  buyerShowGoodsButton: boolean
  /** The anchor is away. */
  show: boolean
  /** It hasn't begun, so there is no picture to wait for. */
  isAhead: boolean
}

export const unknownRoom = (): RoomState => ({
  liveImageUrl: '',
  liveName: '',
  sellerId: '',
  sourceUrl: '',
  likeCount: 0,
  watchCount: 0,
  avatarUrlList: [],
  kelboList: [],
  couponList: [],
  introduceTag: '',
  postTagImageUrl: '',
  liveRaffle: null,
  buyerShowGoodsButton: false,
  show: false,
  isAhead: false,
})

/** What changes in a room that is loaded. Without a picture, the one that was there stays. */
export function loaded(info: LiveRoomInfo): Partial<RoomState> {
  const { activityStatus, introduceTag = '' } = info
  const seller = {
    liveImageUrl: info.liveImageUrl ?? '',
    liveName: info.liveName ?? '',
    sellerId: String(info.sellerId ?? ''),
    isAhead: is(activityStatus, LiveStatus.notStarted),
  }
  if (is(activityStatus, LiveStatus.paused)) return { ...seller, introduceTag, show: true }
  if (!is(activityStatus, LiveStatus.running)) return seller
  return {
    ...seller,
    ...refreshed(info),
    introduceTag,
    show: false,
    sourceUrl: info.pullUrl ?? '',
    likeCount: info.likeCount ?? 0,
    postTagImageUrl: info.postTagImageUrl ?? '',
    liveRaffle: raffleIn(info.liveRaffle),
    buyerShowGoodsButton: isSet(info.buyerShowGoodsButton),
  }
}

/** What changes when watchers come and go, or there is something new to claim. */
export const refreshed = (info: LiveRoomInfo) => ({
  watchCount: info.watchCount ?? 0,
  avatarUrlList: info.avatarUrlList ?? [],
  kelboList: getForEach(info.kelboList),
  couponList: getForEach(info.couponList),
})

/** What can still be claimed. */
const getForEach = (chips?: LiveBenefitChip[] | null) =>
  (chips ?? [])
    .map(chip => ({ ...chip, countDownSeconds: timeUntil(chip.countDownSeconds, chip.endTime) }))
    .filter(({ countDownSeconds, count }) => countDownSeconds > 0 && count > 0)

/** A record without its fields stands for no raffle. */
export const raffleIn = (raffle?: Partial<LiveRaffle> | null) =>
  raffle?.raffleId == null ? null : (raffle as LiveRaffle)
