import type { Id } from '@/api'
import { onlyOnce } from './onlyOnce'

/**
 * Makes the function that turns something on or off, each by its id: a favourite, or somebody who is followed. When the
 * answer gets lost, `isOn` tells how it stands.
 */
export function turnOnce(
  turn: (id: Id, on: boolean) => Promise<unknown>,
  isOn: (id: Id) => Promise<boolean>,
) {
  const once = onlyOnce({
    async send({ id, on }: { id: Id; on: boolean }) {
      await turn(id, on)
      return true
    },
    find: async ({ id, on }) => (await isOn(id)) === on || undefined,
    nameOf: ({ id, on }) => `${id} ${on}`,
  })
  return (id: Id, on: boolean) => once({ id, on })
}
