import type { VersionRecord } from '@/api/records/version'

/** "1.7.10" is newer than "1.7.6". Missing and unreadable parts count 0, as does a text without a point. */
function versionNumber(text = ''): number {
  if (!text.includes('.')) return 0
  const [major, minor, patch] = text.split('.').map(part => Number(part) || 0)
  return major * 1e10 + minor * 1e5 + (patch ?? 0)
}

/** How the installed version stands to the latest one. */
export function compareVersions(installed?: string, latest?: string): 'lower' | 'eq' | 'upper' {
  const difference = versionNumber(installed) - versionNumber(latest)
  return difference < 0 ? 'lower' : difference > 0 ? 'upper' : 'eq'
}

/** Whether the announced resource package is newer than the installed one and can be fetched. */
export function hasNewerPackage(latest: VersionRecord, installed: number): boolean {
  return Boolean(latest.wgtUpgradeUrl) && Math.trunc(Number(latest.wgtVersion)) > installed
}
