import type { Channel } from './broker'

/** What a piece of state belongs to: the world, or one buyer in it. */
export interface Owner {
  readonly kept: Map<object, unknown>
}

/** All that one running sandbox knows. A reset replaces it by a new one. */
export class World implements Owner {
  readonly kept = new Map<object, unknown>()
  private lastId = 100000

  constructor(
    /** Tells the person who runs the sandbox. */
    readonly log: (line: string) => void,
    /** Sends a message to a buyer's phone. */
    readonly push: (buyerId: number, channel: Channel, message: unknown) => Promise<void>,
  ) {}

  nextId = () => ++this.lastId
}

/**
 * Declares a piece of state by its seed, which runs when somebody first asks for it:
 *
 *     const cart = state((buyer: Buyer): CartLine[] => [])
 *     cart(buyer).push(line)
 */
export function state<Of extends Owner, Kept>(seed: (owner: Of) => Kept) {
  return (owner: Of): Kept => {
    if (!owner.kept.has(seed)) owner.kept.set(seed, seed(owner))
    return owner.kept.get(seed) as Kept
  }
}

/** Appends to a list that keeps only its latest entries. */
export function keepLast<Item>(list: Item[], item: Item, most = 500) {
  list.push(item)
  if (list.length > most) list.shift()
}
