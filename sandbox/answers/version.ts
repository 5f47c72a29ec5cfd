/*
 * Answers the app's version check with the world's latest version.
 */
import { latestVersion } from '../account/app'
import type { Answers } from '../answer'

export const answers = {
  'common.checkVersion': ({ world }) => ({ data: latestVersion(world) }),
} satisfies Answers
