import type { Answers } from '../answer'
import { shows } from '../seed/shows'

/** A show that can be watched. */
const playable = () => shows.find(({ streamUrl }) => streamUrl)

export const live = {
  'live.haveLive': () => ({ data: playable() !== undefined }),
  'live.inProgress': () => ({
    havaFlag: playable() !== undefined,
    activityId: playable()?.activityId ?? null,
  }),
} satisfies Answers
