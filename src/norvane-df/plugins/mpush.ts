import { APP_RUN_ENV } from '@/env'
import { openSettings, pushPlugin, systemInfo, type PushAnswer } from '@/shell'

const channel = {
  id: 'maruvexmall',
  name: '五金Quellan',
  desc: '面向乡镇的五金建材一站式批发采购平台，配送直达最后一公里',
  importance: 3,
}

const isIos = () => systemInfo().osName === 'ios'

/** Other run environments share the push service, so their buyers go by other names there. */
const aliasOf = (mobile = '') => mobile && (APP_RUN_ENV === 'prod' ? mobile : `${mobile}_test`)

const isSuccess = ({ code }: PushAnswer) => code === 'success' || code === 'PUSH_20110'

/** Nothing in the app depends on the push service, so its answers only go to the log. */
const log = (what: string) => (answer: unknown) => console.log(`推送 ${what}:`, answer)
const logAnswer = (what: string, answer: Promise<PushAnswer>) => void answer.then(log(what), log(what))

/** Registers this phone with the push service, under the buyer's mobile number. */
export async function mpushInit(mobile?: string) {
  if (isIos()) initIos(mobile)
  else initAndroid(mobile)
}

/** The buyer no longer gets notifications on this phone. */
export async function mpushRemoveAlias(mobile?: string) {
  const alias = aliasOf(mobile)
  if (alias) logAnswer('removeAlias', pushPlugin.removeAlias(alias))
}

function addAlias(mobile?: string) {
  const alias = aliasOf(mobile)
  if (alias) logAnswer('addAlias', pushPlugin.addAlias(alias))
}

function initIos(mobile?: string) {
  logAnswer('syncBadge', pushPlugin.syncBadge())
  addAlias(mobile)
  pushPlugin.onNotification(log('notification'))
  pushPlugin.onNotificationResponse(response => {
    log('notificationResponse')(response)
    logAnswer('setBadge', pushPlugin.setBadge(0))
  })
  pushPlugin.onMessage(log('message'))
  pushPlugin.showNoticesInForeground(false)
  pushPlugin.setDebug(true)
  logAnswer('registerApple', pushPlugin.registerApple())
}

function initAndroid(mobile?: string) {
  pushPlugin.register(event => {
    log(event.event)(event)
    if (event.event !== 'registerPush' || !isSuccess(event)) return
    addAlias(mobile)
    logAnswer('registerThirdPush', pushPlugin.registerThirdPush())
    pushPlugin.onLog(line => console.warn('推送', line))
  })
  pushPlugin.createChannel(channel)
}

/** Opens the phone's notification settings for this app. An iPhone offers no way there. */
export function goNotificationSettings() {
  if (!isIos()) void openSettings('notifications')
}

export function isNotificationEnabled(): boolean {
  if (isIos()) return false
  const answer = pushPlugin.isNotificationEnabled()
  return answer.code === 'success' && answer.data === true
}
