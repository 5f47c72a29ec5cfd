import type { VersionRecord } from '../../src/api/records/version'
import type { Answers } from '../answer'
import { worldState } from '../world'

/** What the version check tells. At the start that is the app as it stands here; beside it lies a pre-release. */
export const latestVersion = worldState((): VersionRecord => ({
  version: '1.7.6',
  wgtVersion: 1007006,
  wgtUpgradeUrl: '/sandbox/update.wgt',
  upgradeUrl: '',
  upgradeContent: '',
}))

export const version = {
  'common.checkVersion': ({ world }) => ({ data: latestVersion(world) }),
} satisfies Answers
