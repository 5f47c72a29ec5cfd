/*
 * Lists a buyer's log-ins by the filters of the query, stores a new password hash and closes an
 * account. Each answer works on the buyer of the call.
 */
import { isSet } from '../../src/api/codes'
import { LoginOddity, type LoginRecord, type LoginSearch } from '../../src/api/records/security'
import { hashNewPassword, removeBuyer } from '../account/accounts'
import { takeSmsCode } from '../account/codes'
import { leaveFamilies } from '../account/family'
import { loginsOf } from '../account/logins'
import { paged, type Answers, type CallOf } from '../answer'
import { leaveMarket } from '../secondhand/leaving'

/** The account, its log-ins, and its end. */
export const answers = {
  'system.currentUser': ({ buyer, query }) =>
    paged(
      loginsOf(buyer).filter(login => isWanted(login, query)),
      query,
    ),

  'system.updatePwd': async ({ buyer, body }) => {
    buyer.passwordHash = await hashNewPassword(body)
    return {}
  },

  'logout.accountCancellation': ({ world, buyer, body }) => {
    // The code comes first, so that a failure here leaves the market, the families and the account
    // untouched. The buyer is removed last, after leaving both.
    takeSmsCode(world, buyer.profile.mobile, 'cancellation', body.smsCode)
    leaveMarket(buyer)
    leaveFamilies(buyer)
    removeBuyer(world, buyer)
    return {}
  },
} satisfies Answers

/**
 * A status without an entry here, such as the empty default, does not filter by oddity.
 */
const flags: Record<string, 'addressAbnormalFlag' | 'deviceAbnormalFlag'> = {
  [LoginOddity.place]: 'addressAbnormalFlag',
  [LoginOddity.device]: 'deviceAbnormalFlag',
}

function isWanted(login: LoginRecord, query: CallOf<'system.currentUser'>['query']) {
  const {
    userName = '',
    status = '',
    accessTimeStart,
    accessTimeEnd,
  }: Partial<Record<keyof LoginSearch, string>> = query
  // Seconds are cut off, so a log-in at 09:30:45 still counts for an end time of 09:30. Both
  // bounds are inclusive and compared as text.
  const minute = login.accessTime.slice(0, 16)
  return (
    login.userName.includes(userName) &&
    (!flags[status] || isSet(login[flags[status]])) &&
    (!accessTimeStart || minute >= accessTimeStart) &&
    (!accessTimeEnd || minute <= accessTimeEnd)
  )
}
