import dayjs from 'dayjs'
import { watch } from 'vue'
import { SearchMode } from '@/api/records/search'
import { SHARE_URL } from '@/env'
import {
  $platform,
  closeSplash,
  currentPage,
  events,
  getManifest,
  hideLoading,
  isInUse,
  keepToast,
  onNavigated,
  pageStack,
  restartApp,
  setBottomBackHandler,
  whenIdle,
  type AppEvents,
  type PageRow,
} from '@/shell'
import { handleExcepation } from './exception'
import { $http, isHandledFailure } from './request'
import { leaveApp } from './router/exit'
import { goHome, infoReport, init } from './start'
import { extension } from './start/extension'
import { VersionData } from './start/version'
import { useDictStore, useExtStore, useNorvaneStore, useUserStore } from './store'
import { getToken, onLoginElsewhere } from './token'
import { $auth } from './utils/auth'
import { doUpgrade } from './utils/hotfix'
import { appIndexError } from './utils/log-report'
import { onlineTimeIn, onlineTimeOut } from './utils/online-time'
import { $tools } from './utils/tools'

/** What the application object offers to code that isn't part of this build. */
export const globalData = {
  shareUrl: SHARE_URL,
  get ROUTES() {
    return getManifest().pages.map(({ path, name, aliasPath, meta }) => ({ path, name, aliasPath, meta }))
  },
  $http,
  $platform,
  $tools,
  $auth,
  dayjs,
  get $store() {
    return {
      norvane: useNorvaneStore(),
      user: useUserStore(),
      dict: useDictStore(),
      storeExt: useExtStore(),
    }
  },
}

/** Seconds in the background after which the app looks for a new version. */
const longAbsence = 60

/** The splash screen goes when one of these is open. */
const mainPages: PageRow['name'][] = ['home', 'demo', 'login', 'exception']
const isMainPage = ({ meta, name }: PageRow) => meta.isHome || mainPages.includes(name)

/** How Vue names the handler of an event, also in a build whose names are short: what the user has begun himself. */
const eventHandler = /event handler$|#runtime-[56]$/

export const application = {
  launch() {
    hideLoading()
    setBottomBackHandler(leaveApp)
    // Else one buyer would be shown here, and the other one would send.
    whenIdle(() => onLoginElsewhere(restartApp))
    const ext = useExtStore()
    watch(
      () => ext.theme,
      theme => (document.documentElement.dataset.theme = theme),
      { immediate: true },
    )
    onNavigated(row => {
      if (isMainPage(row)) events.emit('mainPageReady')
      // Whoever comes from a market searches the whole platform again.
      if (row.tab)
        ext.STE_COMPREHENSIVE({ comprehensiveId: '', streetId: '', searchMode: SearchMode.everywhere })
    })
    const closeSplashOnMainPage = () => {
      // An ended login can have opened its page before the start has failed.
      if (pageStack.some(({ row }) => isMainPage(row))) closeSplash()
      else events.once('mainPageReady', closeSplash)
    }
    init().then(() => {
      closeSplashOnMainPage()
      goHome()
    }, closeSplashOnMainPage)
  },

  async show() {
    useExtStore().restoreTheme()
    if (!getToken()) return
    extension.handlerSchema()
    whenIdle(() => void onlineTimeIn())
    if (useNorvaneStore().tiggerHideInteval() < longAbsence) return
    try {
      await VersionData.reload()
      if (!isInUse()) await doUpgrade(isInUse)
    } catch (msg) {
      handleExcepation({ code: 1003, msg })
    }
    infoReport()
  },

  hide() {
    useNorvaneStore().SET_HIDE_TIME()
    void onlineTimeOut()
    if (useExtStore().floatWinInfo.show) useUserStore().SET_LIVE(true)
  },

  /**
   * Failures of calls have been dealt with where they arose. What the user was told of a step that he has begun stays
   * until he touches the phone.
   */
  error(error: unknown, _component?: unknown, source = '') {
    if (isHandledFailure(error)) return eventHandler.test(source) ? keepToast() : undefined
    console.error(error)
    if (currentPage()?.row.name === 'home') appIndexError(error)
  },
} satisfies AppEvents
