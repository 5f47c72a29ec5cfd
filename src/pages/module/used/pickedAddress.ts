import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { AddressContent, SecondhandAddress } from '@/api/records/address'
import { buyerStorage } from '@/norvane-df/buyerStorage'

/** Where the address list leaves what the user picks for the purchase that he is about to confirm. */
const stored = buyerStorage<SecondhandAddress>('usedConfirmAddresss', { untilLogOut: true })

export const pickAddress = (address: SecondhandAddress) => stored.set(address)

export const forgetPickedAddress = () => stored.remove()

export function pickedAddress() {
  const picked = stored.get()
  return picked?.id ? picked : undefined
}

/** An address has been changed, or without a `change` deleted. It may be the one that is picked. */
export function renewPickedAddress(id: Id, change?: AddressContent) {
  const picked = pickedAddress()
  if (!picked || !isSameId(picked.id, id)) return
  if (change) pickAddress({ ...picked, ...change, id: picked.id })
  else forgetPickedAddress()
}
