/*
 * Answers what buyers ask about their Kelbo: the balance, the movements, the rules, signing in for
 * more, and the friends they brought. Movements come with signed amounts and leave as ledger rows
 * with a positive number and a separate direction. Lists are filtered first, then cut to a page,
 * and the rows of that page alone are converted.
 */
import { KelboMove, KelboSource, type KelboLedgerEntry } from '../../src/api/records/member'
import { paged, type Answers } from '../answer'
import { day, now, writtenTime } from '../clock'
import { friendsOf } from '../seed/friends'
import { friendRewards } from '../seed/kelboRules'
import { kelboRule, signInRule } from '../seed/kelboTexts'
import { balanceOf, movementsOf } from '../trade/kelbo'
import { signIn, type Movement } from '../trade/presents'

/**
 * A movement of -20 becomes kelboNum 20 marked as used; zero would be marked as used too. The
 * order's number wins over that of the big order, and the order fields stay undefined when the
 * movement has neither.
 */
const ledgerEntry = ({ source, num, time, order, big }: Movement): KelboLedgerEntry => ({
  kelboSource: String(source),
  getOrUse: `${num > 0 ? KelboMove.gained : KelboMove.used}`,
  kelboNum: Math.abs(num),
  orderNo: (order ?? big)?.no,
  orderId: order?.id,
  orderInventedId: big?.id,
  createDate: writtenTime(time),
  updateDate: writtenTime(time),
})

/**
 * Adds up sizes without signs, so -5 and 3 give 8; callers must separate gains from uses first. An
 * empty list gives 0.
 */
const total = (movements: Movement[]) => movements.reduce((sum, { num }) => sum + Math.abs(num), 0)

/** What buyers see of their Kelbo, and how they come by more. */
export const answers = {
  'bill.getBuyerKelbo': ({ buyer }) => ({ data: balanceOf(buyer) }),

  'bill.getKelboDetailRecentDay': ({ world, buyer, query }) => {
    const since = now(world) - 30 * day
    const page = paged(
      movementsOf(buyer).filter(({ time }) => time > since),
      query,
    )
    return { ...page, rows: page.rows.map(ledgerEntry) }
  },

  'bill.getKelboMonthDetail': ({ buyer, body, query }) => {
    // The month is compared with the start of the written time, so it must be written just as
    // writtenTime begins.
    const ofMonth = movementsOf(buyer).filter(({ time }) => writtenTime(time).startsWith(body.changeMonth))
    const page = paged(ofMonth, query)
    // The two sums cover the whole month, while the rows cover the asked page alone.
    return {
      data: {
        kelboBuyerDetail: { rows: page.rows.map(ledgerEntry), lastPage: page.lastPage },
        totalNum: total(ofMonth.filter(({ num }) => num > 0)),
        usedNum: total(ofMonth.filter(({ num }) => num < 0)),
      },
    }
  },

  'bill.getBuyerKelboRule': () => ({ data: { kelboRule } }),
  'me.getKelboRule': () => ({ data: { kelboContent: signInRule } }),

  'me.addBuyerSign': ({ buyer }) => ({ data: signIn(buyer) }),

  'bill.getRecommendFriendList': ({ buyer, query }) => {
    // A missing kelboSource turns into NaN, which equals nothing, so all friends are listed.
    const hasOrdered = Number(query.kelboSource) === KelboSource.friendOrdered
    const friends = friendsOf(buyer.id).filter(({ ordered }) => !hasOrdered || ordered)
    const page = paged(friends, query)
    return {
      ...page,
      rows: page.rows.map(({ name, mobile, avatar }) => ({
        avatar,
        userName: name,
        phoneNumber: mobile,
        recommendNum: friendRewards.registered,
        recommendOrderNum: friendRewards.ordered,
      })),
    }
  },
} satisfies Answers
