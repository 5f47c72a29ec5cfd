import type { Channel } from './broker'

/** What a piece of state belongs to: the world, or one buyer in it. */
export interface Owner {
  /** Its state by name. */
  readonly kept: Map<string, unknown>
}

/** All that one running sandbox knows. A reset replaces it by a new one. */
export class World implements Owner {
  readonly kept = new Map<string, unknown>()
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

/** Makes the functions that declare state of one kind of owner, and that let such an owner begin. */
export function stateOf<Of extends Owner>() {
  const declared = new Map<string, (owner: Of) => unknown>()

  function declare<Kept>(name: string, seed: (owner: Of) => Kept) {
    if (declared.has(name)) throw new Error(`Two pieces of state have the name "${name}".`)
    const read = (owner: Of) => {
      if (!owner.kept.has(name)) owner.kept.set(name, seed(owner))
      return owner.kept.get(name) as Kept
    }
    declared.set(name, read)
    return read
  }

  /** Runs all seeds in the order of their names. One that reads another piece of state has that seeded before. */
  function seed(owner: Of) {
    for (const name of [...declared.keys()].sort()) declared.get(name)!(owner)
  }
  return { declare, seed }
}

const { declare, seed } = stateOf<World>()

/**
 * Declares a piece of the world's state by its name and its seed, which runs when a world begins:
 *
 *     const shops = worldState('shops', () => new Map(seededShops().map(shop => [shop.id, shop])))
 *     shops(world).get(id)
 */
export const worldState = declare

export const seedWorld = seed

/** Appends to a list that keeps only its latest entries. */
export function keepLast<Item>(list: Item[], item: Item, most = 500) {
  list.push(item)
  if (list.length > most) list.shift()
}
