import type { AttestationInfo } from '@/api/records/attestation'
import { storage, type PageRoute } from '@/shell'
import { $http } from './request'
import { infoReport } from './start'
import { UserInfoData } from './start/data'
import { useUserStore } from './store'
import { getToken } from './token'
import { $tools } from './utils/tools'

/*
 * What a buyer may do depends on the attestation of the shop. All pages go by the status in the store
 * (`authFlag`), which every answer of the back end brings up to date.
 */

/** The call under way, which whoever asks meanwhile shares. */
let asked: { token: string; answer: Promise<AttestationInfo | null> } | undefined

/** Asks the back end for what is known of the shop. */
export function loadAttestation(): Promise<AttestationInfo | null> {
  const token = getToken()
  if (asked?.token !== token) asked = { token, answer: ask(token) }
  return asked.answer
}

async function ask(token: string) {
  try {
    const { data } = await $http('attestation.actBuyerByAuthenticationInfo')
    // A late answer tells nothing about whoever has logged in meanwhile.
    if (token === getToken()) takeOverStatus(data)
    return data
  } finally {
    if (asked?.token === token) asked = undefined
  }
}

/**
 * Whether the signed-in buyer is approved. A stored refusal is believed; an approval, or no status at all, is asked
 * again.
 */
export async function getAuth(): Promise<boolean> {
  if (useUserStore().isUnattested) return false
  return Boolean(await loadAttestation()) && useUserStore().authFlag
}

/**
 * Takes over a status that the back end has just told. Answers whether the buyer is approved; without a record, what
 * was known before. With an approval the wait for it ends, and the rest of the profile is loaded anew.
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

export const openAttestation = () => $tools.routerTo('/pages/module/authentication/attestation')

/** Does what only an approved buyer may do. A tap of anybody else leads to the attestation of the shop. */
export const whenApproved = (step: () => unknown) =>
  void (useUserStore().authFlag ? step() : openAttestation())

/** Opens a page that is for approved buyers. */
export const openGated = (path: PageRoute) => whenApproved(() => $tools.routerTo(path))
