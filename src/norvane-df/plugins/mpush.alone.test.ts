/*
 * Plays the push plugin's answers and checks what the module does with them: aliases added and
 * removed, the badge cleared, and the state of notifications read. `asked` stands in for both
 * adding and removing an alias, so its calls are cleared before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { pushPlugin, systemInfo, type PushPlugin } from '@/shell'
import { isNotificationEnabled, mpushInit, mpushRemoveAlias } from './mpush'

vi.mock('@/shell', { spy: true })

const asked = vi.fn<PushPlugin['addAlias']>(async () => ({ code: 'success' }))

/**
 * The functions are written into the shared plugin object and stay there for later tests.
 */
function play(osName: 'android' | 'ios', plugin: Partial<PushPlugin>) {
  vi.mocked(systemInfo).mockReturnValue({ osName } as ReturnType<typeof systemInfo>)
  Object.assign(pushPlugin, plugin)
}

beforeEach(() => asked.mockClear())

// An alias needs three things at once: the `registerPush` event, a code that counts as success,
// which `PUSH_20110` does, and a mobile number. The number is expected bare, as `aliasOf` leaves
// it only when the run environment is "prod".
test.each([
  ['registerPush', 'success', '13800000001', ['13800000001']],
  ['registerPush', 'PUSH_20110', '13800000001', ['13800000001']],
  ['registerPush', 'PUSH_10109', '13800000001', []],
  ['registerPush', 'success', undefined, []],
  ['onNotification', 'success', '13800000001', []],
])('after %s with %s the buyer %s gets the aliases %o', async (event, code, mobile, aliases) => {
  play('android', { register: tell => tell({ event, code }), addAlias: asked })
  await mpushInit(mobile)
  expect(asked.mock.calls.flat()).toEqual(aliases)
})

test('opening a notification on an iPhone clears the badge', async () => {
  const setBadge = vi.fn<PushPlugin['setBadge']>(async () => ({ code: 'success' }))
  // The response arrives during registration, as if a notification had been opened at once.
  play('ios', { onNotificationResponse: open => open({}), setBadge })
  await mpushInit()
  expect(setBadge).toHaveBeenCalledExactlyOnceWith(0)
})

test('a log-out removes the alias, if there is one', async () => {
  play('android', { removeAlias: asked })
  await mpushRemoveAlias('')
  await mpushRemoveAlias('13800000001')
  expect(asked).toHaveBeenCalledExactlyOnceWith('13800000001')
})

// On Android both the code and the data must agree; an iPhone answers false without asking the
// plugin.
test.each([
  ['android', { code: 'success', data: true }, true],
  ['android', { code: 'success', data: false }, false],
  ['android', { code: 'error', data: true }, false],
  ['ios', { code: 'success', data: true }, false],
] as const)('notifications on %s are on after %o: %s', (osName, answer, enabled) => {
  play(osName, { isNotificationEnabled: () => answer })
  expect(isNotificationEnabled()).toBe(enabled)
})
