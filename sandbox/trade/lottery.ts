import { buyerState } from '../buyer'

/** How often a buyer can still draw in the lottery. Each order that is paid for earns one more draw. */
export const draws = buyerState(({ hasPast }) => ({ left: hasPast ? 3 : 0 }))
