import { version } from '../package.json'

/**
 * Constants of the build. Those that are read from `given` can be set in an .env file or in the environment as
 * VITE_<name>; without settings the app speaks to the sandbox on its own origin.
 */
const given = import.meta.env as Record<string, string | undefined>
/** Paths are put behind it, which begin with a slash themselves. */
const address = (name: string, ofSandbox: string) => (given[`VITE_${name}`] || ofSandbox).replace(/\/+$/, '')
// Rules are tested where there is no page, and so no address.
const { origin } = globalThis.location ?? {}

export const BASE_URL = address('BASE_URL', '/api')
export const API_URL = BASE_URL
/** Base of the pictures that the app doesn't ship itself. */
export const IMG_URL = address('IMG_URL', '/app_images/rida')
/** Base of the web pages that are shared with others. */
export const SHARE_URL = address('SHARE_URL', `${origin}/op`)
/** Host and path of the message broker, with or without `wss://`. Else it is on the app's own origin. */
export const MESSAGE_SERVER_URL = given.VITE_MESSAGE_SERVER_URL ?? ''

/** The terminal code: this is the buyer's app. */
export const AIN = 'buyer'
const { VITE_APP_RUN_ENV: runEnv } = given
export const APP_RUN_ENV = runEnv === 'test' || runEnv === 'dev' ? runEnv : 'prod'
/** What opens after the start: the home page, the advert count-down, or the framework's samples. */
export const HOME_PAGE = (given.VITE_HOME_PAGE ?? 'FAST') as 'FAST' | 'AD' | 'DEMO'
/** Number of the customer service as it is shown. */
export const SERVICE_HOTLINE = given.VITE_SERVICE_HOTLINE ?? '400 000 5100'
export const SERVICE_EMAIL = given.VITE_SERVICE_EMAIL ?? 'service@example.com'
/** Who runs the app, and the number under which its website is registered. */
export const COMPANY_LINE = given.VITE_COMPANY_LINE ?? '五金Quellan 版权所有'
export const FILING_LINE = given.VITE_FILING_LINE ?? ''
/** What the makers of built-in parts say of the data that they receive. */
export const PRIVACY_STATEMENTS = {
  ALIYUN: given.VITE_PRIVACY_ALIYUN ?? 'https://www.example.com/privacy?party=aliyun',
  XIAOMI: given.VITE_PRIVACY_XIAOMI ?? 'https://www.example.com/privacy?party=xiaomi',
  OPPO: given.VITE_PRIVACY_OPPO ?? 'https://www.example.com/privacy?party=oppo',
  GETUI: given.VITE_PRIVACY_GETUI ?? 'https://www.example.com/privacy?party=getui',
}
/** Megabytes. */
export const UPLOAD_MAX_SIZE = 10
/** Position and device id are read only after this moment of the phone's clock. */
export const LOCATION_TIME = '2025/05/15 14:40:27'
/** What the back end's latest version is compared with. */
export const APP_VERSION = version
/** Number of the resource package that this build is: 1007006 for 1.7.6. */
export const APP_WGT_VERSION = version.split('.').reduce((sum, part) => sum * 1000 + Number(part), 0)
