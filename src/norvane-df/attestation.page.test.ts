/*
 * Checks when a buyer's approval is asked of the back end and when the status in the user store is
 * enough, by counting the calls that reach the sandbox.
 */
import { expect, test } from 'vitest'
import type { CodeOf } from '@/api/codes'
import type { AttestationStatus } from '@/api/records/account'
import { openPage } from '@/testing'
import { getAuth, loadAttestation, takeOverStatus } from './attestation'
import { useUserStore } from './store'
import { setToken } from './token'

const somePage = '/norvane-df/pages/404'
const key = 'attestation.actBuyerByAuthenticationInfo'

// Only an approved or unknown status is asked for again, and the answer decides. The last two rows
// are turned away without a call, though the back end would approve them.
test.each<[string, CodeOf<AttestationStatus> | undefined, CodeOf<AttestationStatus>, boolean, number]>([
  ['approved', '3', '3', true, 1],
  ['approved no longer', '3', '4', false, 1],
  ['of unknown status', undefined, '3', true, 1],
  ['refused', '4', '3', false, 0],
  ['new here', 0, '3', false, 0],
])('a buyer who is %s', async (_, known, told, mayEnter, calls) => {
  const sandbox = await openPage(somePage)
  useUserStore().buyer.authenticationStatus = known
  if (told === '4') await sandbox.attest({ mobile: '13800000001', approved: false })
  expect(await getAuth()).toBe(mayEnter)
  expect(await sandbox.calls({ key })).toHaveLength(calls)
})

test('whoever asks meanwhile shares the call, but not with another login', async () => {
  const sandbox = await openPage(somePage, { as: '13800000003' })
  // Both loads begin under the first login and are still open when the token changes.
  const early = Promise.all([loadAttestation(), loadAttestation()])
  const { access_token } = await sandbox.signIn({ mobile: '13800000001' })
  setToken(access_token)
  takeOverStatus({ authenticationStatus: '3' })
  await early
  // The late answer for the first buyer must not overwrite the second one's approval.
  expect(useUserStore().authFlag).toBe(true)
  expect((await loadAttestation())?.authenticationStatus).toBe('3')
  // One call for the early pair, one for the new login.
  expect(await sandbox.calls({ key })).toHaveLength(2)
})
