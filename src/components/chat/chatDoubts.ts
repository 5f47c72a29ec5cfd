import { keptDoubts } from '@/util/keptDoubts'

/** The messages of all chats that may have arrived without the buyer's knowing. */
export const chatDoubts = () => keptDoubts('chatDoubts')
