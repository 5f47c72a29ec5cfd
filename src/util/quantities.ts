/** Which quantities can be ordered: whole packs. */
export interface QuantityRule {
  /** The smallest quantity that the seller gives away, and the step from one quantity to the next. */
  pack: number
  /** 0 where nothing can be chosen as well, else one pack. */
  least: number
  most: number
}

/** The quantity that covers what is wanted, as far as it goes. */
export function fitQuantity(wanted: number, { pack, least, most }: QuantityRule): number {
  const packs = Math.min(Math.ceil(wanted / pack), Math.floor(most / pack))
  return Math.max(least, packs * pack)
}

/** The quantity one pack further up (1) or down (-1). It stays the same at the end. */
export function stepQuantity(count: number, direction: 1 | -1, rule: QuantityRule): number {
  const packs = count / rule.pack + direction
  const next = fitQuantity((direction > 0 ? Math.floor(packs) : Math.ceil(packs)) * rule.pack, rule)
  // There may be less than was chosen once, or the seller may give away no less than more of it.
  return direction > 0 ? Math.max(count, next) : Math.min(count, next)
}

/** What somebody is told who wants more or less than he can have. */
export interface QuantityWords {
  /** He has typed it. */
  tooMany: string
  tooFew: string
  /** He has tapped the step that there isn't. */
  isMost: string
  isLeast: string
}

/** Says why somebody doesn't get the quantity that he wants, or nothing when he does. */
export function quantityProblem(
  wanted: number,
  { pack, least, most }: QuantityRule,
  { tooMany, tooFew }: Partial<QuantityWords> = {},
): string {
  if (wanted > most) return tooMany ?? '超出最高购买数量'
  if (wanted < least) return tooFew ?? `${least}起订`
  return wanted % pack ? `按${pack}的倍数订购` : ''
}

const mostChoices = 200

/** The quantities to choose from. Whoever wants more than these types it. */
export function quantityChoices({ pack, least, most }: QuantityRule): number[] {
  const packs = Math.min(mostChoices, Math.floor(most / pack))
  return Array.from({ length: packs + 1 }, (_, count) => count * pack).filter(count => count >= least)
}
