import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import { storage } from '@/shell'
import { useUserStore } from './store/user'

interface Owner {
  buyer: Id
  untilLogOut: boolean
}

/** Whose the stored values are, by their keys. What nobody is noted for is anybody's. */
const owners = () => storage.get<Record<string, Owner>>('buyerStorage') ?? {}

const noteOwner = (key: string, owner?: Owner) => storage.set('buyerStorage', { ...owners(), [key]: owner })

/**
 * A value that belongs to the buyer who is signed in. The next one on this phone doesn't see it; he himself finds it
 * again after a login that has ended, or with `untilLogOut` only until he logs out.
 */
export function buyerStorage<Value>(key: string, { untilLogOut = false } = {}) {
  const buyer = () => useUserStore().buyer.id
  const isMine = () => !owners()[key] || isSameId(owners()[key].buyer, buyer())

  function remove() {
    if (!isMine()) return
    storage.remove(key)
    noteOwner(key)
  }

  function set(value?: Value) {
    if (value === undefined) return remove()
    // A full phone may write only one of the two: nobody is to find what another one has left.
    if (!isMine()) storage.remove(key)
    const id = buyer()
    const isNoted = noteOwner(key, id === undefined ? undefined : { buyer: id, untilLogOut })
    if (isNoted) storage.set(key, value)
    else storage.hold(key, value)
  }

  return { get: () => (isMine() ? storage.get<Value>(key) : undefined), set, remove }
}

/** The buyer logs out by himself. */
export function forgetWithLogOut() {
  for (const [key, { untilLogOut }] of Object.entries(owners()))
    if (untilLogOut) {
      storage.remove(key)
      noteOwner(key)
    }
}
