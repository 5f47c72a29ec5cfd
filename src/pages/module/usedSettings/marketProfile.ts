import type { BuyerProfile } from '@/api/records/account'
import { renewProfile } from '@/norvane-df/attestation'
import { useUserStore } from '@/norvane-df/store'

/** What others in the market call the user. */
export function nickname() {
  const { secUserNick, storeName } = useUserStore().buyer
  return secUserNick || storeName || ''
}

/** Where they reach him. */
export function contactMobile() {
  const { secUserMobile, mobile } = useUserStore().buyer
  return secUserMobile || mobile || '---'
}

/** Shows a change that is saved, also if the profile can't be loaded anew. */
export function showChange(change: Partial<BuyerProfile>) {
  Object.assign(useUserStore().buyer, change)
  void renewProfile()
}
