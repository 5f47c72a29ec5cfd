import {
  authorization,
  hideExplanation,
  isPermissionGranted,
  openSettings,
  requestPermission,
  showExplanation,
  showModal,
  storage,
  systemInfo,
  type Authorized,
} from '@/shell'
import { androidPermissionId, permissionScopes, type PermissionScope, type ScopeKey } from './scopes'

/** Of an iPhone's position: 1 allowed, 0 refused, null not yet decided, 2 the location services are off. */
export type CheckResult = boolean | number | null

const iosPositions = { granted: 1, denied: 0, undecided: null, off: 2 }

/** What an iPhone is asked about, and where it is noted that a refusal has been met. */
const iosFeatures: Partial<Record<ScopeKey, [Authorized, string]>> = {
  record: ['microphone', 'iosFirstRecord'],
  camera: ['camera', 'iosFirstCamera'],
  readImage: ['photos', 'iosFirstPhoto'],
  readVideo: ['photos', 'iosFirstPhoto'],
}

/** One check, which takes its own road on each system. */
export class AppPermission {
  private readonly scope: PermissionScope

  constructor(private readonly scopeValue: ScopeKey) {
    this.scope = permissionScopes[scopeValue]
  }

  async checkAuth(purpose: string, closeAfter: boolean): Promise<CheckResult> {
    const isPosition = this.scopeValue === 'userLocation'
    if (systemInfo().osName !== 'ios') return this.androidAuthCheck(purpose, closeAfter && isPosition)
    return isPosition ? iosPositions[await authorization('location')] : this.iosFeatureAuth()
  }

  /** The first time the feature goes on regardless, since the system then asks by itself. */
  private async iosFeatureAuth() {
    const feature = iosFeatures[this.scopeValue]
    if (!feature || (await authorization(feature[0])) === 'granted') return true
    const isFirst = storage.get(feature[1]) === undefined
    storage.set(feature[1], true)
    if (!isFirst) void this.gotoAppSetting()
    return isFirst
  }

  private async androidAuthCheck(purpose: string, closeAfter: boolean) {
    const id = androidPermissionId(this.scope, systemInfo().osAndroidAPILevel)
    try {
      return (await isPermissionGranted(id)) || (await this.androidAuth(id, purpose, closeAfter))
    } catch (error) {
      console.warn('申请权限错误：', error)
      return false
    }
  }

  /** Requests the permission, and explains meanwhile what it is for. */
  private async androidAuth(id: string, purpose: string, closeAfter: boolean) {
    const { tip, goalTips } = this.scope
    const explaining = setTimeout(() => showExplanation(`${tip}权限使用说明`, purpose || goalTips))
    let offersSettings = false
    try {
      const answer = await requestPermission(id)
      offersSettings = answer === 'refused' || (answer === 'refusedForGood' && !closeAfter)
      if (offersSettings) void this.gotoAppSetting()
      return answer === 'granted'
    } finally {
      if (!offersSettings) {
        clearTimeout(explaining)
        hideExplanation()
      }
    }
  }

  /** The explanation stays until the user has answered. */
  private async gotoAppSetting() {
    const content = `当前功能需要${this.scope.tip}权限，是否去设置？`
    const confirmed = await showModal({ title: '设置权限', content, confirmText: '设置' })
    hideExplanation()
    if (confirmed) await openSettings('app')
  }
}
