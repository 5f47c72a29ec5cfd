import type { VersionRecord } from '../../src/api/records/version'
import { now } from '../clock'
import { keepLast, worldState, type World } from '../world'

/** What the version check tells. At the start that is the app as it stands here; beside it lies a pre-release. */
export const latestVersion = worldState('latestVersion', (): VersionRecord => ({
  version: '1.7.6',
  wgtVersion: 1007006,
  wgtUpgradeUrl: '/sandbox/update.wgt',
  upgradeUrl: '',
  upgradeContent: '',
}))

/** What the home page may open by itself. */
export const homePopups = worldState('homePopups', () => ({ gifts: true, advert: true, progress: true }))

/** What the app told about itself, and what its users say of it. */
interface Report {
  /** The type of a log report, such as "hotfix", or "onlineTimeIn", "appOpen", "feedback" and the like. */
  type: string
  time: string
  buyerId?: number
  content: unknown
}

export const receivedReports = worldState('reports', (): Report[] => [])

export const keepReport = (world: World, report: Omit<Report, 'time'>) =>
  keepLast(receivedReports(world), { ...report, time: new Date(now(world)).toISOString() })
