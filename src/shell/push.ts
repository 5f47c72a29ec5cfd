export interface PushAnswer {
  code: string
  msg?: string
  data?: unknown
}

export interface PushEvent extends PushAnswer {
  event: string
}

/** The plug-ins of the push service, which a phone's app package brings along. */
export interface PushPlugin {
  /** Android. The handler hears of every event of the service, its own registration among them. */
  register: (onEvent: (event: PushEvent) => void) => void
  /** Android: the channels of the phone's maker. */
  registerThirdPush: () => Promise<PushAnswer>
  /** iOS: Apple's push service. */
  registerApple: () => Promise<PushAnswer>
  addAlias: (alias: string) => Promise<PushAnswer>
  removeAlias: (alias: string) => Promise<PushAnswer>
  /** iOS. */
  syncBadge: () => Promise<PushAnswer>
  setBadge: (count: number) => Promise<PushAnswer>
  onNotification: (handler: (notification: unknown) => void) => void
  onNotificationResponse: (handler: (response: unknown) => void) => void
  onMessage: (handler: (message: unknown) => void) => void
  showNoticesInForeground: (show: boolean) => void
  setDebug: (on: boolean) => void
  /** Android. */
  onLog: (handler: (line: unknown) => void) => void
  createChannel: (channel: NotificationChannel) => void
  isNotificationEnabled: () => PushAnswer
}

/** Android groups notifications into channels that the user can switch off one by one. */
export interface NotificationChannel {
  id: string
  name: string
  desc: string
  importance: number
}

const unavailable: PushAnswer = { code: 'unavailable', msg: 'A browser page has no push service.' }
const refuse = async () => unavailable
const neverHappens = () => {}

export const pushPlugin: PushPlugin = {
  register: onEvent => void setTimeout(() => onEvent({ event: 'registerPush', ...unavailable })),
  registerThirdPush: refuse,
  registerApple: refuse,
  addAlias: refuse,
  removeAlias: refuse,
  syncBadge: refuse,
  setBadge: refuse,
  onNotification: neverHappens,
  onNotificationResponse: neverHappens,
  onMessage: neverHappens,
  showNoticesInForeground: neverHappens,
  setDebug: neverHappens,
  onLog: neverHappens,
  createChannel: neverHappens,
  isNotificationEnabled: () => ({
    code: 'success',
    data: globalThis.Notification?.permission === 'granted',
  }),
}
