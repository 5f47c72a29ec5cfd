import { latestVersion } from '../account/app'
import type { Answers } from '../answer'

export const version = {
  'common.checkVersion': ({ world }) => ({ data: latestVersion(world) }),
} satisfies Answers
