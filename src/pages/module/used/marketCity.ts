import type { Id } from '@/api'
import { buyerStorage } from '@/norvane-df/buyerStorage'

/** The city that the buyer keeps the market to. Without one, or with an empty text, he sees all of it. */
export const marketCity = buyerStorage<Id>('cityId', { untilLogOut: true })
