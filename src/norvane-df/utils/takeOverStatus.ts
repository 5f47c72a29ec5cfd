import type { AttestationInfo } from '@/api/records/attestation'
import { storage } from '@/shell'
import { infoReport } from '../start'
import { UserInfoData } from '../start/data'
import { useUserStore } from '../store'
import { isApproved } from './getAuth'

/**
 * Takes over the attestation status that the back end has just told, so that all pages go by the same one: call it
 * after every query. Answers whether the buyer is approved; without a record, what was known before.
 *
 * With an approval the wait for it ("attestationing") ends, and the rest of the profile is loaded anew.
 */
export function takeOverStatus(record?: Pick<AttestationInfo, 'authenticationStatus'> | null): boolean {
  const store = useUserStore()
  const wasApproved = isApproved(store.buyer.authenticationStatus)
  if (!record) return wasApproved

  const approved = isApproved(record.authenticationStatus)
  store.buyer.authenticationStatus = record.authenticationStatus
  if (approved) storage.set('attestationing', false)
  if (approved && !wasApproved) void renewProfile().then(infoReport)
  return approved
}

/** Brings the profile up to date with what the back end has made of a submission. */
export async function renewProfile() {
  void UserInfoData.reload()
  await useUserStore()
    .GetInfo()
    .catch(failure => console.warn('The profile did not load anew:', failure))
}
