import type { Channel } from './broker'

/** What a piece of state belongs to: the world, or one buyer in it. */
export interface Owner {
  readonly kept: Map<object, unknown>
}

/** All that one running sandbox knows. A reset replaces it by a new one. */
export class World implements Owner {
  readonly kept = new Map<object, unknown>()
  readonly begun = Date.now()
  private lastId = 100000

  constructor(
    /** Tells the person who runs the sandbox. */
    readonly log: (line: string) => void,
    /** Sends a message to all who listen to a topic. */
    readonly publish: (topic: string, message: unknown) => Promise<void>,
    /** Ends the message channels of those whose log-in has ended. */
    readonly dropStrangers: () => void,
  ) {}

  nextId = () => ++this.lastId

  /** Sends a message to a buyer's phone. */
  push = (buyerId: number, channel: Channel, message: unknown) =>
    this.publish(`${channel}/${buyerId}`, message)
}

/** Makes the function that declares state of one kind of owner. */
export const stateOf =
  <Of extends Owner>() =>
  <Kept>(seed: (owner: Of) => Kept) =>
  (owner: Of): Kept => {
    if (!owner.kept.has(seed)) owner.kept.set(seed, seed(owner))
    return owner.kept.get(seed) as Kept
  }

/**
 * Declares a piece of the world's state by its seed, which runs when somebody first asks for it:
 *
 *     const shops = worldState(() => new Map(seededShops().map(shop => [shop.id, shop])))
 *     shops(world).get(id)
 */
export const worldState = stateOf<World>()

/** Appends to a list that keeps only its latest entries. */
export function keepLast<Item>(list: Item[], item: Item, most = 500) {
  list.push(item)
  if (list.length > most) list.shift()
}
