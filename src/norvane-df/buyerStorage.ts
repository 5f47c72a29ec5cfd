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

  /** Where another one has left his, each has a place of his own. */
  function place() {
    const all = owners()
    const isMine = (name: string) => isSameId(all[name].buyer, buyer())
    const own = Object.keys(all).find(name => name.startsWith(`${key} `) && isMine(name))
    return own ?? (all[key] && !isMine(key) ? `${key} ${buyer() ?? ''}` : key)
  }

  function remove() {
    const mine = place()
    storage.remove(mine)
    noteOwner(mine)
  }

  function set(value?: Value) {
    if (value === undefined) return remove()
    const mine = place()
    const id = buyer()
    // A full phone may write only one of the two: nobody is to find what another one has left.
    const isNoted = noteOwner(mine, id === undefined ? undefined : { buyer: id, untilLogOut })
    if (isNoted) storage.set(mine, value)
    else storage.hold(mine, value)
  }

  return { get: () => storage.get<Value>(place()), set, remove }
}

/** The buyer logs out by himself. */
export function forgetWithLogOut() {
  const { id } = useUserStore().buyer
  for (const [key, { buyer, untilLogOut }] of Object.entries(owners()))
    if (untilLogOut && isSameId(buyer, id)) {
      storage.remove(key)
      noteOwner(key)
    }
}
