/** The show that the float window may play. Its fields stand at the top level of the reply. */
export interface LiveInProgress {
  code: number
  msg: string
  /** There is such a show. */
  havaFlag: boolean
  activityId: number | null
}

/** What is asked for when the app looks for a show in progress. */
export enum LiveActivityType {
  show = 5,
}

/** How a show stands. */
export enum LiveStatus {
  notStarted = 200,
  running = 210,
  /** The anchor is away. */
  paused = 220,
  ended = 30,
}

/** What the messages of a live room are about. */
export enum LiveRoomMessageType {
  comment = 20000,
  live_start = 30000,
  live_suspend = 30100,
  live_anchor_away = 30102,
  live_resume = 30200,
  live_finished = 31000,
  kelbo = 40100,
  coupon = 40200,
  coupon_draw = 40300,
  live_tag_update = 40400,
  live_raffle = 40500,
  live_reserved = 40600,
  live_goods_button = 40700,
  goods_topping = 50000,
  goods_update_backend = 51000,
  goods_off = 52000,

  /** Notices of the messaging service itself. */
  sys_like = 1001,
  sys_user_join = 1002,
  sys_user_leave = 1003,
}

/** The `flag` of the answer to a claim. With any other the buyer has got the coupon or the Kelbo. */
export enum ClaimFlag {
  soldOut = 2,
}

/** A show that has been announced: what is known of it before it begins. */
export interface LiveForecastQuery {
  /** Of its seller. */
  avatar: string
  activityBeginDate: string
  countDownSeconds: number
  activityDescription: string
}
