import { buyerState, type Buyer } from '../buyer'
import { seededFamilies } from '../seed/buyers'
import { buyers } from './accounts'

/** Another buyer whose purchase list, orders and cases this one sees beside its own. */
export interface FamilyBond {
  id: number
  /** Shown after "亲情号". */
  sort: number
  member: Buyer
}

export const familyOf = buyerState('family', ({ id, world }): FamilyBond[] =>
  (seededFamilies[id] ?? []).map((memberId, index) => ({
    id: memberId,
    sort: index + 1,
    member: buyers(world).get(memberId)!,
  })),
)

/** Ends a buyer's bonds with all who have bound him. */
export function leaveFamilies(buyer: Buyer) {
  for (const other of buyers(buyer.world).values()) {
    const bonds = familyOf(other)
    bonds.splice(0, Infinity, ...bonds.filter(({ member }) => member !== buyer))
  }
}

/** The buyer itself, then its family accounts: all whose lists and orders it sees. */
export const household = (buyer: Buyer): { owner: Buyer; bond?: FamilyBond }[] => [
  { owner: buyer },
  ...familyOf(buyer).map(bond => ({ owner: bond.member, bond })),
]
