/*
 * Brings the app up to date, either by a new resource package or by a new application. Both kinds
 * of package come through downloadPackage, are refused unless the status is 200, and are passed on
 * with a version from the store's versionInfo, so GetVersion must have filled that before.
 * appUpdateDialog decides by network and system how the application is fetched, and ends by
 * quitting the app.
 */
import {
  hideLoading,
  installApplication,
  installResources,
  networkType,
  openAddress,
  progressNotification,
  quitApp,
  restartApp,
  showLoading,
  showModal,
  showToast,
} from '@/shell'
import { useNorvaneStore } from '../store/norvane'
import { downloadPackage, inSteps } from './packages'

/** Downloads an application package and hands it to the system's installer. */
export async function installNewApplication(address: string, onProgress?: (percent: number) => void) {
  const { statusCode, file } = await downloadPackage(address, { onProgress })
  // A download can resolve with another status, such as 404; its body must not reach the
  // installer.
  if (statusCode !== 200) throw new Error(`Download failed: ${statusCode}`)
  await installApplication(file, useNorvaneStore().versionInfo.remoteLastVersion)
}

/** Installs a resource package if it is newer than the present one. */
export async function downloadAndHandleWgtFile(address: string) {
  try {
    const { statusCode, file } = await downloadPackage(address)
    if (statusCode !== 200) throw new Error(`Download failed: ${statusCode}`)
    await installResources(file, Number(useNorvaneStore().versionInfo.hotfixRemoteVersion))
    // Reached only after a successful installation. A failure before it is logged, and the app
    // runs on with the package it has.
    restartApp()
  } catch (error) {
    console.warn('Resource package not installed:', error)
  }
}

export async function downloadAndHandleApkFile(address: string) {
  showLoading('下载中...')
  try {
    await installNewApplication(address)
  } catch (error) {
    showToast((error as Error).message)
  } finally {
    hideLoading()
  }
}

/** The user can go on meanwhile; a notification tells how far the download is. */
export async function downloadApkAndShowProgressForUpdate(address: string) {
  const notification = progressNotification('Maruvex-五金Quellan', '开始下载! ')
  try {
    // At most six percentages get through inSteps, so the notification isn't redrawn for each bit
    // of progress.
    await installNewApplication(address, inSteps(notification.setProgress))
    notification.complete('下载完成! ')
  } catch (error) {
    console.warn('Application package not installed:', error)
    notification.complete('下载失败! ')
  }
}

const texts = {
  question:
    '有新的版本发布，检测到您目前非Wifi连接，为节约您的流量，程序已停止自动更新，您是否使用流量下载更新？',
  android: {
    wifi: '有新的版本发布，检测到您目前为Wifi连接，程序已启动自动更新。新版本下载完成后将自动弹出安装程序。',
    mobile: '下载中，新版本下载完成后将自动弹出安装程序。',
  },
  ios: {
    wifi: '有新的版本发布，检测到您目前为Wifi连接，程序已启动自动更新……',
    mobile: '程序已启动自动更新……',
  },
}

/** Updates the application itself. The app can't be used until then, only left. */
export async function appUpdateDialog() {
  const { deviceInfo, versionInfo } = useNorvaneStore()
  if (!versionInfo.needUpdate) return
  const title = '版本更新'
  const network = networkType() === 'wifi' ? 'wifi' : 'mobile'
  // A no to using mobile data leaves the app instead of skipping the update.
  if (network === 'mobile' && !(await showModal({ title, content: texts.question }))) return quitApp()

  // Any osName other than "android" takes the ios way, the empty initial one included.
  const system = deviceInfo.osName === 'android' ? 'android' : 'ios'
  // Not awaited, so that the closing dialog shows while the download runs. Failures are caught
  // inside and end up in the notification.
  if (system === 'android') void downloadApkAndShowProgressForUpdate(versionInfo.upgradeUrl)
  else openInstallation(versionInfo.upgradeUrl)
  await showModal({ title, content: texts[system][network], showCancel: false, confirmText: '退出' })
  quitApp()
}

function openInstallation(address: string) {
  try {
    openAddress(`itms-services://?action=download-manifest&url=${address}`)
  } catch {
    quitApp()
  }
}
