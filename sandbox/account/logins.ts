/*
 * Keeps the log-ins of each buyer, with a made-up past for buyer 1001 and an empty list for
 * others. Both past and new log-ins are built on ordinaryLogin, whose fields formerLogin overrides
 * where something was unusual.
 */
import type { LoginRecord } from '../../src/api/records/security'
import { buyerState, type Buyer } from '../buyer'
import { day, hour, now, writtenTime } from '../clock'

/** The log-ins to an account, the latest first. */
export const loginsOf = buyerState('logins', (buyer): LoginRecord[] =>
  buyer.id === 1001 ? Array.from({ length: 150 }, (_, index) => formerLogin(buyer, index)) : [],
)

const home = '浙江省金华市永康市'
const farAway = ['广东省广州市白云区', '云南省昆明市官渡区', '浙江省杭州市余杭区']

export const ordinaryLogin = (buyer: Buyer, moment: number): LoginRecord => ({
  userName: buyer.user.userName,
  accessTime: writtenTime(moment),
  curLoginAddress: home,
  preLoginAddress: home,
  status: 0,
  addressAbnormalFlag: 0,
  deviceAbnormalFlag: 0,
})

/** A year of log-ins. Some are unusual, and one of these the buyer has confirmed. */
function formerLogin(buyer: Buyer, index: number): LoginRecord {
  // Index 1 lies 4.8 days and 7 hours back. The extra is at most 10 hours, less than the 2.4-day
  // step, so the order holds.
  const moment = now(buyer.world) - (index + 1) * 2.4 * day - ((index * 7) % 11) * hour
  const fromAfar = index % 12 === 2
  // Index 2 is unusual in both ways; index 7 only by its device, and it alone keeps status 0
  // despite that.
  const onOtherDevice = index % 18 === 2 || index % 18 === 7
  return {
    ...ordinaryLogin(buyer, moment),
    curLoginAddress: fromAfar ? farAway[index % 3] : home,
    status: (fromAfar || onOtherDevice) && index !== 7 ? 1 : 0,
    addressAbnormalFlag: fromAfar ? 1 : 0,
    deviceAbnormalFlag: onOtherDevice ? 1 : 0,
  }
}
