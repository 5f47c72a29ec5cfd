import { $http } from '../request'
import { useNorvaneStore } from '../store/norvane'

/** What an app log report tells. */
export interface AppLogRecord {
  time: number
  /** Milliseconds that a hot update took. */
  consuming?: number
  log: string
  version: object
  sys: object
  err: unknown
}

/** An Error would travel as an empty record, so its text is sent. */
const sendable = (err: unknown) => (err instanceof Error ? String(err) : err)

export const report = (record: object, pathVar: [type: string]) =>
  $http('log.report', record, {}, pathVar, '', false)

/** Nobody waits for a report. */
function send(type: string, record: object) {
  report(record, [type]).catch(failure => console.warn('上报失败:', failure))
}

export const hotfix = (record: AppLogRecord) => send('hotfix', { ...record, err: sendable(record.err) })

export const appInitError = (record: AppLogRecord) =>
  send('app_init_error', { ...record, err: sendable(record.err) })

export const appIndexError = (error: unknown) => send('app_index_error', { errValue: String(error) })

/** A record of this moment with the versions that the store knows. */
export function appLogRecord(log: string, err: unknown): AppLogRecord {
  const { versionInfo, deviceInfo } = useNorvaneStore()
  return { time: Date.now(), log, version: { ...versionInfo }, sys: { ...deviceInfo }, err }
}
