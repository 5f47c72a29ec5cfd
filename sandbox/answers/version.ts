import type { VersionRecord } from '../../src/api/records/version'
import type { Answers } from '../answer'
import { state, type World } from '../world'

/** What the version check tells. At the start that is the app as it stands here. */
export const latestVersion = state((_: World): VersionRecord => ({
  version: '1.7.6',
  wgtVersion: 1007006,
  wgtUpgradeUrl: '',
  upgradeUrl: '',
  upgradeContent: '',
}))

export const version = {
  'common.checkVersion': ({ world }) => ({ data: latestVersion(world) }),
} satisfies Answers
