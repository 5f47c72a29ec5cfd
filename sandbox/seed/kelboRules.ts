import { KelboSource } from '../../src/api/records/member'

/** One yuan is worth so many. */
export const kelboPerYuan = 10

/** They pay for a fifth of an order at most. */
const mostShare = 5

export const kelboToCents = (num: number) => (num * 100) / kelboPerYuan

/** How many an amount in cents buys. */
export const kelboBoughtFor = (amount: number) => Math.round((amount * kelboPerYuan) / 100)

/** How many an amount in cents can be paid with. */
export const mostKelboOf = (amount: number) => Math.floor((amount * kelboPerYuan) / (100 * mostShare))

/** For signing in, by the days in a row. After the last one the cycle begins anew. */
export const signInRewards = [1, 2, 3, 4, 5, 6, 15]

export const registrationReward = 100

/** For a friend who has come by the buyer's recommendation. */
export const friendRewards = { registered: 50, ordered: 100 }

/** The codes of the dictionary "kelbo_source". */
export const sources = {
  registration: 1,
  signIn: 2,
  purchase: 3,
  payment: 4,
  bought: 5,
  refund: 6,
  friendRegistered: KelboSource.friendRegistered,
  raffle: 8,
  liveShow: 9,
  friendOrdered: KelboSource.friendOrdered,
}
