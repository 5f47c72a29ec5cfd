import { showToast } from './feedback'
import { installedPackages } from './install'
import { storage } from './storage'
import { getManifest } from './table'

interface SystemInfo {
  deviceId: string
  deviceType: string
  deviceBrand: string
  deviceModel: string
  osName: 'android' | 'ios'
  osVersion: string
  osAndroidAPILevel: number
  appVersion: string
  appName: string
}

/** The phone that the browser plays: an iPhone on Apple's systems, an Android phone elsewhere. */
export function systemInfo(): SystemInfo {
  const { userAgent } = navigator
  const isApple = /iPhone|iPad|Mac OS/.test(userAgent)
  return {
    deviceId: deviceId(),
    deviceType: 'phone',
    deviceBrand: isApple ? 'apple' : 'browser',
    deviceModel: userAgent.match(/\(([^)]*)\)/)?.[1] ?? '',
    osName: isApple ? 'ios' : 'android',
    osVersion: userAgent.match(/(?:Android|OS) ([\d._]+)/)?.[1] ?? '',
    osAndroidAPILevel: isApple ? 0 : 34,
    appVersion: installedPackages().application ?? getManifest().versionName,
    appName: getManifest().appName,
  }
}

/** An identifier of this installation. */
export function deviceId(): string {
  const stored = storage.get<string>('shell-device-id')
  if (stored) return stored
  const digits = crypto.getRandomValues(new Uint8Array(16))
  const id = Array.from(digits, digit => digit.toString(16).padStart(2, '0')).join('')
  storage.set('shell-device-id', id)
  return id
}

/** The advertising identifier of a phone. A browser has none. */
export const advertisingId = (): Promise<string> => Promise.reject(new Error('OAID is not available here.'))

/** The position in WGS-84 coordinates, and the height above them in metres where the phone knows it. */
export const getPosition = () =>
  new Promise<{ longitude: number; latitude: number; altitude?: number | null }>((resolve, reject) => {
    if (!navigator.geolocation) return reject(new Error('No position service.'))
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, { timeout: 10000 })
  })

/**
 * Hands a number to the dialler, without the blanks that it is written with. With "*" or "#" in it, it would be a code that
 * changes the phone's own settings, such as where its calls go.
 */
export function dial(number: string) {
  if (/[*#]/.test(number)) return showToast('电话号码不正确')
  location.href = `tel:${encodeURIComponent(number.replaceAll(' ', ''))}`
}

/** The pixels of a length that is written as in a style sheet. */
function measure(length: string) {
  const probe = document.createElement('div')
  probe.style.cssText = `position:fixed;visibility:hidden;height:${length}`
  document.body.append(probe)
  const { offsetHeight } = probe
  probe.remove()
  return offsetHeight
}

export const $platform = {
  /** Heights in pixels: the phone's status bar, that with the navigation bar below it, and what is left for a page. */
  layoutData() {
    const statusBarHeight = measure('env(safe-area-inset-top, 0px)')
    const shimHeight = statusBarHeight + measure('var(--bar-height)')
    return { statusBarHeight, shimHeight, dataHeight: measure('var(--phone-height)') - shimHeight }
  },
  device: () => systemInfo().osName,
}
