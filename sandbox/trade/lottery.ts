import { buyerState, type Buyer } from '../buyer'

/** The draws that a buyer has left in the grid lottery. */
const drawsOf = buyerState(({ hasPast }) => ({ left: hasPast ? 3 : 0 }))

export const drawsLeft = (buyer: Buyer) => drawsOf(buyer).left

/** Each paid order earns some. */
export const earnDraws = (buyer: Buyer, count = 1) => void (drawsOf(buyer).left += count)
