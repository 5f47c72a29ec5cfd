/** Who may draw in a raffle of a service centre: whoever has ordered for enough, or is on its list. */
export enum RaffleType {
  byAmount = 1,
  byList = 2,
}

/** What has come of a buyer's draw. Without one there was none. */
export type DrawStatus = 'no_draw' | 'winning' | 'no_winning'

/** What a field of the Kelbo lottery holds. */
export enum PrizeType {
  none = 0,
  item = 1,
  kelbo = 2,
}

/** How an activity stands that rewards what is bought. With any other code it has ended. */
export enum ActivityProcessStatus {
  running = 20,
}
