import type { Answers } from '../answer'
import { shows } from '../seed/shows'

export const live = {
  'live.haveLive': () => ({ data: shows.length > 0 }),
  'live.inProgress': () => {
    const playable = shows.find(({ streamUrl }) => streamUrl)
    return { havaFlag: playable !== undefined, activityId: playable?.activityId ?? null }
  },
} satisfies Answers
