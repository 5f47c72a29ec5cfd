/*
 * Runs `Permission.check` through its Android and iPhone roads with the phone's answers played by
 * mocks. The results are read in three places: the returned value, the explanation text, and the
 * dialog that offers the settings. Explanation, dialog and storage are shared by all tests, so
 * what one leaves behind must be cleared before the next.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  authorization,
  isPermissionGranted,
  requestPermission,
  storage,
  systemInfo,
  type PermissionAnswer,
} from '@/shell'
import { explanation } from '@/shell/explanation'
import { feedback } from '@/shell/feedback'
import { Permission } from '.'
import type { ScopeKey } from './scopes'

// With `spy` the exports keep their real behaviour until a test overrides one, so storage, dialog
// and explanation work for real here.
vi.mock('@/shell', { spy: true })

function play(osName: string, osAndroidAPILevel = 34) {
  vi.mocked(systemInfo).mockReturnValue({ osName, osAndroidAPILevel } as ReturnType<typeof systemInfo>)
}

/**
 * Lets timers that are already due run, such as the one that shows the explanation.
 */
const aStep = () => new Promise(resolve => setTimeout(resolve))

// Clearing the storage also forgets the notes of a first refusal on an iPhone, and a dialog still
// open is answered so that it can't be taken for the next test's.
beforeEach(() => {
  play('android')
  vi.mocked(isPermissionGranted).mockReset().mockResolvedValue(false)
  vi.mocked(requestPermission).mockReset()
  storage.clear()
  feedback.modal?.answer(false)
})

// The id is searched from the phone's level downwards: 34 finds no `android34` and takes
// `android33`, while 32 is below it and ends at `common`.
test.each([
  ['readVideo', 34, 'android.permission.READ_MEDIA_VIDEO'],
  ['readImage', 33, 'android.permission.READ_MEDIA_IMAGES'],
  ['readImage', 32, 'android.permission.WRITE_EXTERNAL_STORAGE'],
  ['camera', 34, 'android.permission.CAMERA'],
] as const)('%s at API level %i asks for %s', async (scope, level, id) => {
  play('android', level)
  vi.mocked(requestPermission).mockResolvedValue('granted')
  expect(await new Permission(scope).check()).toBe(true)
  expect(requestPermission).toHaveBeenCalledExactlyOnceWith(id)
})

test('a permission that is held is not asked for', async () => {
  vi.mocked(isPermissionGranted).mockResolvedValue(true)
  expect(await new Permission('camera').check()).toBe(true)
  expect(requestPermission).not.toHaveBeenCalled()
})

// The columns are scope, `closeAfter`, the phone's answer, the result, and whether the settings
// are offered. Only a position refused for good is taken in silence: the camera ignores
// `closeAfter`, and a plain refusal offers the settings even with it.
test.each([
  ['camera', false, 'granted', true, false],
  ['camera', false, 'refused', false, true],
  ['camera', false, 'refusedForGood', false, true],
  ['camera', true, 'refusedForGood', false, true],
  ['userLocation', true, 'refused', false, true],
  ['userLocation', true, 'refusedForGood', false, false],
] as const)(
  '%s (closing after: %s) that is %s answers %s and offers the settings: %s',
  async (scope, closeAfter, answer, result, offersSettings) => {
    let choose: (answer: PermissionAnswer) => void
    // The answer is held back because the explanation appears from a timer; an immediate answer
    // would cancel it before it could be seen.
    vi.mocked(requestPermission).mockReturnValue(new Promise(resolve => (choose = resolve)))
    const checked = new Permission(scope).check('为了测试', closeAfter)
    await vi.waitFor(() => expect(explanation.text).toBe('为了测试'))

    choose!(answer)
    expect(await checked).toBe(result)
    expect(Boolean(feedback.modal)).toBe(offersSettings)
    // With the settings on offer the explanation stays beneath the dialog; otherwise it has gone
    // along with the answer.
    expect(Boolean(explanation.text)).toBe(offersSettings)
    feedback.modal?.answer(false)
    await vi.waitFor(() => expect(explanation.text).toBe(''))
  },
)

test.each([isPermissionGranted, requestPermission])(
  'a question that the phone fails to carry out counts as refused',
  async question => {
    vi.mocked(question).mockRejectedValue(new Error('No activity.'))
    expect(await new Permission('phone').check()).toBe(false)
    // If the failure had left the explanation's timer running, it would fire in this step and the
    // title would no longer be empty.
    await aStep()
    expect(explanation.title).toBe('')
  },
)

test.each([
  ['granted', 1],
  ['denied', 0],
  ['undecided', null],
  ['off', 2],
] as const)('an iPhone whose position is %s answers %s', async (state, result) => {
  play('ios')
  vi.mocked(authorization).mockResolvedValue(state)
  expect(await new Permission('userLocation').check()).toBe(result)
})

// The first refusal is noted per feature: the camera's second check finds `iosFirstCamera` and
// answers false, while photos have a note of their own and pass once more. `phone` has no iPhone
// feature to ask about, so it passes at once.
test('an iPhone asks by itself the first time, and is sent to the settings after that', async () => {
  play('ios')
  vi.mocked(authorization).mockResolvedValue('denied')
  const check = (scope: ScopeKey) => new Permission(scope).check()
  expect(await check('camera')).toBe(true)
  expect(feedback.modal).toBeUndefined()
  expect(await check('camera')).toBe(false)
  expect(feedback.modal?.content).toBe('当前功能需要摄像头权限，是否去设置？')
  expect(await check('readImage')).toBe(true)
  expect(await check('phone')).toBe(true)
})

// The cast plays a key from outside the compiler's sight, which `check` turns down before the
// system matters.
test.each(['android', 'ios'])(
  'a permission that nobody knows is refused without a question on %s',
  async osName => {
    play(osName)
    expect(await new Permission('writePhotosAlbum' as ScopeKey).check()).toBe(false)
    expect(requestPermission).not.toHaveBeenCalled()
  },
)
