/** The latest application and the latest resource package for it. */
export interface VersionRecord {
  /** Three numbers joined by points. */
  version: string
  /** Number of the resource package, such as 1007006. */
  wgtVersion: string | number
  wgtUpgradeUrl: string
  /** The new application package, or on iOS the page that installs it. */
  upgradeUrl: string
  upgradeContent: string
}
