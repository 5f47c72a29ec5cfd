import { showActionSheet, showToast } from './feedback'
import { updateShown } from './pages'
import { storage } from './storage'
import { getManifest } from './table'

/** Refused for good: the system doesn't ask the user again. */
export type PermissionAnswer = 'granted' | 'refused' | 'refusedForGood'

interface Permission {
  /** What the user is asked to allow. */
  use: string
  /** The browser's own permission for it. */
  browser?: PermissionName
  ask?: () => Promise<unknown>
}

const openDevice = (wanted: MediaStreamConstraints) => async () => {
  const stream = await navigator.mediaDevices.getUserMedia(wanted)
  stream.getTracks().forEach(track => track.stop())
}

const locate = () =>
  new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject))

const permissions: Record<string, Permission> = {
  'android.permission.ACCESS_FINE_LOCATION': {
    use: '获取此设备的位置信息',
    browser: 'geolocation',
    ask: locate,
  },
  'android.permission.CAMERA': {
    use: '拍摄照片和录制视频',
    browser: 'camera',
    ask: openDevice({ video: true }),
  },
  'android.permission.RECORD_AUDIO': {
    use: '录制音频',
    browser: 'microphone',
    ask: openDevice({ audio: true }),
  },
  'android.permission.READ_MEDIA_IMAGES': { use: '访问您设备上的照片' },
  'android.permission.READ_MEDIA_VIDEO': { use: '访问您设备上的视频' },
  'android.permission.WRITE_EXTERNAL_STORAGE': { use: '访问您设备上的照片和视频' },
  'android.permission.READ_PHONE_STATE': { use: '获取设备的电话状态' },
  'android.permission.CALL_PHONE': { use: '拨打电话' },
}

/** Whether the app holds an Android permission. */
export async function isPermissionGranted(id: string): Promise<boolean> {
  return (
    playedAnswers()[id] === 'granted' || (await browserState(permissions[id]?.browser))?.state === 'granted'
  )
}

/** Lets the system ask the user for an Android permission. */
export async function requestPermission(id: string): Promise<PermissionAnswer> {
  const permission = permissions[id]
  if (!permission) throw new Error(`No permission "${id}" is known.`)
  return (await askByBrowser(permission)) ?? askBySheet(id, permission)
}

const answers = { granted: 'granted', prompt: 'refused', denied: 'refusedForGood' } as const

/** Gives nothing when the browser has no such permission, or no such device to ask for. */
async function askByBrowser({ browser, ask }: Permission): Promise<PermissionAnswer | undefined> {
  const status = await browserState(browser)
  if (!status || !ask) return undefined
  try {
    // The answer is there before a camera has started or a position is found.
    await Promise.race([ask(), new Promise(resolve => (status.onchange = resolve))])
  } catch (error) {
    if (['NotFoundError', 'TypeError'].includes((error as Error).name)) return undefined
  }
  return answers[status.state]
}

async function browserState(name?: PermissionName): Promise<PermissionStatus | undefined> {
  if (!name || !navigator.permissions) return undefined
  return navigator.permissions.query({ name }).catch(() => undefined)
}

const playedKey = 'shell-permissions'
const playedAnswers = () => storage.get<Record<string, PermissionAnswer>>(playedKey) ?? {}

/** Asks as a phone's system would, and remembers what it would remember. */
async function askBySheet(id: string, { use }: Permission): Promise<PermissionAnswer> {
  const remembered = playedAnswers()[id]
  if (remembered) return remembered
  const description = `允许“${getManifest().appName}”${use}吗？`
  const choice = await showActionSheet(['允许', '拒绝，且不再询问'], { description, cancelText: '拒绝' })
  if (choice !== 0 && choice !== 1) return 'refused'
  const answer = choice === 0 ? 'granted' : 'refusedForGood'
  storage.set(playedKey, { ...playedAnswers(), [id]: answer })
  return answer
}

/** What an iPhone watches over. Its system asks by itself when a feature first needs it. */
export type Authorized = 'location' | 'microphone' | 'camera' | 'photos'

/** Off: the phone's location services as a whole. */
export async function authorization(of: Authorized): Promise<'off' | 'undecided' | 'denied' | 'granted'> {
  // The browser's chooser hands over pictures, fresh ones too, without a permission.
  if (of === 'photos' || of === 'camera') return 'granted'
  if (of === 'location' && !navigator.geolocation) return 'off'
  const state = (await browserState(of === 'location' ? 'geolocation' : of))?.state
  return state === 'granted' || state === 'denied' ? state : 'undecided'
}

/** Opens the phone's settings for this app. A browser keeps its own out of reach. */
export async function openSettings(part: 'app' | 'notifications') {
  if (part === 'app') {
    storage.remove(playedKey)
    return showToast('应用权限已重置。浏览器自身的权限，请在浏览器的网站设置中修改', { duration: 3000 })
  }
  if (globalThis.Notification?.permission === 'default') await Notification.requestPermission()
  else showToast('请在浏览器的网站设置中修改通知权限', { duration: 3000 })
  // A phone's settings cover the app until the user comes back.
  updateShown(false)
  updateShown(true)
}
