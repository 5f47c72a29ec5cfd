/*
 * Drives the attestation prompt through the user store, first on the buyer's terminal and then on
 * the seller's: it stays until the status there counts as attested.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { AttestationStatus, SellerAttestation, type SellerProfile } from '@/api/records/account'
import { useUserStore } from '@/norvane-df/store'
import { openSample, seeNot, tap } from '@/testing'
import DfNonAuth from './df-non-auth.vue'

const build = vi.hoisted(() => ({ terminal: 'buyer' }))
vi.mock(import('@/env'), async original => ({
  ...(await original()),
  // A getter, so that a read after `build.terminal` has changed gives the new terminal.
  get AIN() {
    return build.terminal as 'buyer'
  },
}))

test('whoever is not attested is asked to be, a seller before anything else', async () => {
  const asked = vi.fn<() => void>()
  const round = ref(0)
  await openSample(() => () => [h(DfNonAuth, { key: round.value, onBtnClick: asked })])
  const user = useUserStore()
  user.buyer.authenticationStatus = AttestationStatus.rejected
  await tap('立即认证')
  expect(asked).toHaveBeenCalledExactlyOnceWith('')
  user.buyer.authenticationStatus = '3'
  await seeNot('立即认证')

  build.terminal = 'seller'
  // The new key makes Vue throw the old prompt away and set up another one under the seller's
  // terminal.
  round.value += 1
  await tap('上传资质')
  expect(asked).toHaveBeenCalledTimes(2)
  user.seller = { authenticationStatus: SellerAttestation.approved } as SellerProfile
  await seeNot('上传资质')
})
