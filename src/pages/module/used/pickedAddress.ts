import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { AddressContent, SecondhandAddress } from '@/api/records/address'
import { storage } from '@/shell'

/** Where the address list leaves what the user picks for the purchase that he is about to confirm. */
const key = 'usedConfirmAddresss'

export const pickAddress = (address: SecondhandAddress) => storage.set(key, address)

export const forgetPickedAddress = () => storage.remove(key)

export function pickedAddress() {
  const picked = storage.get<SecondhandAddress>(key)
  return picked?.id ? picked : undefined
}

/** An address has been changed, or without a `change` deleted. It may be the one that is picked. */
export function renewPickedAddress(id: Id, change?: AddressContent) {
  const picked = pickedAddress()
  if (!picked || !isSameId(picked.id, id)) return
  if (change) pickAddress({ ...picked, ...change, id: picked.id })
  else forgetPickedAddress()
}
