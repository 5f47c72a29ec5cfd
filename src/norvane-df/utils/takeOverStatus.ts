import type { AttestationInfo } from '@/api/records/attestation'
import { storage } from '@/shell'
import { infoReport } from '../start'
import { UserInfoData } from '../start/data'
import { useUserStore } from '../store'

/**
 * Takes over the attestation status that the back end has just told, so that all pages go by the same one: call it
 * after every query. Answers whether the buyer is approved; without a record, what was known before.
 *
 * With an approval the wait for it ("attestationing") ends, and the rest of the profile is loaded anew.
 */
export function takeOverStatus(record?: Pick<AttestationInfo, 'authenticationStatus'> | null): boolean {
  const store = useUserStore()
  const wasApproved = store.authFlag
  if (!record) return wasApproved

  store.buyer.authenticationStatus = record.authenticationStatus
  if (store.authFlag) storage.set('attestationing', false)
  if (store.authFlag && !wasApproved) void renewProfile().then(infoReport)
  return store.authFlag
}

/** Brings the profile up to date with what the back end has made of a submission. */
export async function renewProfile() {
  void UserInfoData.reload()
  await useUserStore()
    .GetInfo()
    .catch(failure => console.warn('The profile did not load anew:', failure))
}
