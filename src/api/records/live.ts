/** The show that the float window may play. Its fields stand at the top level of the reply. */
export interface LiveInProgress {
  code: number
  msg: string
  /** There is such a show. */
  havaFlag: boolean
  activityId: number | null
}

/** A show that has been announced: what is known of it before it begins. */
export interface LiveForecastQuery {
  /** Of its seller. */
  avatar: string
  activityBeginDate: string
  countDownSeconds: number
  activityDescription: string
}
