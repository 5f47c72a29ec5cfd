import { HOME_PAGE } from '@/env'
import { events, restartApp, showToast, whenIdle } from '@/shell'
import { handleExcepation } from '../exception'
import { mpushInit } from '../plugins/mpush'
import { $http, LoginNeeded } from '../request'
import { router } from '../router'
import { useDictStore, useExtStore, useNorvaneStore, useUserStore } from '../store'
import { getToken } from '../token'
import { doUpgrade } from '../utils/hotfix'
import { AppConfigData } from './data'
import { extension } from './extension'
import { VersionData } from './version'

/** Brings the app from the splash screen to the point where its first page can open. Runs once. */
export async function init() {
  // Whatever fails here may end on the log-in page.
  events.on('tokenChange', tokenChange)
  try {
    await VersionData.ready()
    await doUpgrade().catch(msg => handleExcepation({ code: 1003, msg }))
    await AppConfigData.ready()
    useDictStore().InitDictData()
    await useUserStore().GetInfo()
    await extension.beforeHomePage()
    startBackgroundWork()
  } catch (failure) {
    setTimeout(() => handleExcepation({ code: 1004, msg: failure }), 100)
    throw failure
  }
}

/** The soft restart after every log-in: new profile, new dictionaries, first page. */
export async function tokenChange() {
  const { userId: former } = useUserStore().user
  useExtStore().restoreTheme()
  try {
    await AppConfigData.reload()
    useDictStore().InitDictData()
    await useUserStore().GetInfo()
  } catch (failure) {
    // The log-in page is open again, although the password was right.
    if (failure instanceof LoginNeeded) showToast('登录没有成功，请稍后再试', { stays: true })
    return handleExcepation({ code: 1004, msg: failure })
  }
  // After an ended login somebody else may come, who is to find nothing of the former one's.
  if (former && former !== useUserStore().user.userId) return restartApp()
  startBackgroundWork()
  await extension.beforeHomePage().catch(error => console.warn(error))
  goHome()
  extension.afterLogin()
}

/** Once the first page can be seen: it may ask the user for permissions. */
function startBackgroundWork() {
  whenIdle(() => {
    mpushInit(useUserStore().business_mobile).catch(error => console.warn('Push not registered:', error))
    infoReport()
  })
}

/** Opens the first page that the configured mode asks for. `force` skips the advert. */
export function goHome(force = false) {
  // It is drawn anew, and nothing is to open above it before.
  useExtStore().SET_LOAD_INDEX_PAGE_SUCCESS(false)
  if (HOME_PAGE === 'AD' && !force) void router.restartAt({ name: 'init' })
  else void router.restartAt({ name: HOME_PAGE === 'DEMO' ? 'demo' : 'home' })
}

/** Tells the back end that the app is in use, where and on what device. */
export function infoReport() {
  if (getToken()) sendInfo().catch(failure => console.warn('Device report not sent:', failure))
}

async function sendInfo() {
  const store = useNorvaneStore()
  store.GetDeviceInfo()
  await store.GetGeo()
  store.GetDeviceInfo2()
  await store.GetOAID()
  if (!getToken()) return
  const { deviceInfo, locationText: location, deviceInfo2, nid } = store
  await $http('common.reportAppOpen', { deviceInfo, location, deviceInfo2, oaid: nid.oaid })
}
