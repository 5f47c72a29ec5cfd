/*
 * Drives the form samples as a user would: SMS codes behind two kinds of puzzle, the region
 * picker, picture uploads and date pickers. Each test opens the page afresh and works by the texts
 * on it. The sandbox that openPage returns gives the puzzles' solutions, makes chosen calls fail
 * or lag, and lists the calls made, so that a test can also tell what was never sent.
 */
import { screen, waitFor } from '@testing-library/dom'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { manifest } from '@/manifest'
import { $tools } from '@/norvane-df/utils/tools'
import { pressBackKey } from '@/shell/pages'
import { dragSlider, expectRefusal, openPage, see, seeNot, tap, type } from '@/testing'
import FormSamples from './FormSamples.vue'

beforeEach(() => {
  // The page's loader is replaced, so the path that open() uses shows FormSamples instead of the
  // page registered there.
  vi.spyOn(manifest, 'componentAt').mockReturnValue(async () => ({ default: FormSamples }))
})

afterEach(() => void vi.restoreAllMocks())

const open = () => openPage('/pages/example/index')

test('a wrong drag brings a new puzzle, the right one an SMS code and a pause', async () => {
  const sandbox = await open()
  await tap('获取验证码')
  await see('拖动滑块完成拼图')
  // Looks the image up anew at each call, so it also works when the puzzle is drawn with another
  // element.
  const picture = () => document.querySelector<HTMLImageElement>('.captcha .background')!.src
  const first = picture()
  expectRefusal('common.smsCode')
  await dragSlider(-30)
  await see('验证失败')
  await expect.poll(picture).not.toBe(first)

  // The solution is asked for only after the picture has changed, since the one for the first
  // puzzle would no longer fit.
  await dragSlider(Number(await sandbox.solution()))
  await see('验证码已发送')
  await seeNot('拖动滑块完成拼图')
  await tap(/秒后重发/)
  await see('倒计时结束后再发送')
  // Another number has a pause of its own.
  await type('手机号', '13800000002')
  await see('获取验证码')
  await type('手机号', '13800000001')
  await see(/秒后重发/)
  const calls = await sandbox.calls({ key: 'common.smsCode' })
  // Just two calls: the wrong drag and the right one. The tap during the countdown and the change
  // of number have sent nothing.
  expect(calls.map(({ query }) => query.x)).toEqual(['-30', expect.any(String)])
})

test('a wrong result can be corrected', async () => {
  // Its pause would hold up every step of a fast user.
  vi.spyOn($tools, 'debounce').mockImplementation(operation => operation())
  const sandbox = await open()
  await tap('发送验证码')
  expectRefusal('common.smsCode')
  await type('输入图中结果', '999')
  await tap('确定')
  await see('验证码错误')
  await type('输入图中结果', String(await sandbox.solution()))
  // Only the next call fails, so the second tap on 确定 passes with the same result, without typing
  // it again.
  await sandbox.fail({ key: 'common.smsCode', how: 'not JSON', times: 1 })
  await tap('确定')
  await see('请求出错,稍后重试')
  await tap('确定')
  await see('验证码已发送')
  await see('60秒后重发')
})

test('a region is chosen in four steps, and a late reply to a choice that was taken back is dropped', async () => {
  const sandbox = await open()
  await tap('请选择省市区街道')
  // The cities of 河北省 come three seconds late. The second tap on it takes the choice back, and 浙江省
  // is chosen while that reply is still under way.
  await sandbox.fail({ key: 'common.getCity', how: 'slow', ms: 3000, times: 1 })
  await tap('河北省')
  await tap('河北省')
  await tap('浙江省')
  await see('金华市')
  // Both replies must be in before the test goes on. Otherwise 金华市 could still be on the page
  // merely because the late list had not arrived to replace it.
  await waitFor(async () => {
    const calls = await sandbox.calls({ key: 'common.getCity' })
    expect(calls.map(({ status }) => status)).toEqual([200, 200])
  })
  // The districts fail once, so the tap on the retry text loads them and the choice goes on from
  // the same city.
  await sandbox.fail({ key: 'common.getDistrict', how: 'code -1', times: 1 })
  await tap('金华市')
  await tap('加载失败，点击重试')
  await tap('永康市')
  await tap('古山镇')
  await tap('确定')
  await see('浙江省金华市永康市古山镇')
})

/** Lets the user choose these files as soon as the app opens its chooser. */
function choose(...files: File[]) {
  // No chooser opens in a test, so the next click on an input hands over the files at once.
  // `files` has to be defined on the element itself, as it can't be assigned a plain array, and
  // only a handler set as `onchange` hears of it.
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementationOnce(function (this: HTMLInputElement) {
    Object.defineProperty(this, 'files', { value: files })
    this.onchange?.(new Event('change'))
  })
}

const picture = (name: string, size = 3) => new File([new Uint8Array(size)], name, { type: 'image/png' })

async function add(...files: File[]) {
  choose(...files)
  await tap('添加图片')
  await tap('从相册选择')
}

test('pictures are added, save those that were refused, and removed', async () => {
  const sandbox = await open()
  await sandbox.fail({ key: 'annexUpload', how: 'not JSON', times: 1 })
  // Of four files two remain: the first upload gets an answer that can't be read, and large.png is
  // one byte above 2 MB.
  await add(picture('1.png'), picture('2.png'), picture('large.png', 2 * 1024 * 1024 + 1), picture('3.png'))
  await tap('允许')
  await see(/文件最大:2M\s上传失败，未知错误/)
  expect(screen.getAllByLabelText('查看图片')).toHaveLength(2)

  await add(picture('4.png'), picture('5.GIF'))
  await see('上传文件格式错误')
  await tap('删除图片')
  expect(screen.getAllByLabelText('查看图片')).toHaveLength(1)
  // The three uploads are those of 1.png, 2.png and 3.png. large.png was never sent, and 5.GIF has
  // kept 4.png, chosen along with it, from being sent too.
  expect(await sandbox.calls({ key: 'annexUpload' })).toHaveLength(3)
})

test('the back key gives up an upload, and those that would follow it', async () => {
  const sandbox = await open()
  // A minute's delay keeps the first upload pending until the back key is pressed. The second file
  // must then never be sent, so the count stays at one.
  await sandbox.fail({ key: 'annexUpload', how: 'slow', ms: 60000, times: 1 })
  await add(picture('1.png'), picture('2.png'))
  await tap('允许')
  const uploads = () => sandbox.calls({ key: 'annexUpload' })
  await expect.poll(uploads).toHaveLength(1)
  await pressBackKey()
  await see('已取消上传')
  await seeNot(/上传中/)
  expect(screen.queryAllByLabelText('查看图片')).toHaveLength(0)
  expect(await uploads()).toHaveLength(1)
})

test('a month is chosen on wheels that end with today', async () => {
  // Only Date is faked, so timers and polling go on as usual. Months count from 0, so today is 10
  // May 2025.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2025, 4, 10) })
  onTestFinished(() => void vi.useRealTimers())
  await open()
  await tap('月份')
  await tap('2024年')
  await tap('7月')
  // July exists in 2024 but lies ahead in 2025, so the month wheel shrinks to end with May and the
  // choice falls back to 2025-05.
  await tap('2025年')
  await seeNot('6月')
  await tap('确定')
  await see('2025-05')
})

test('a date picker opens again after the back key has closed it', async () => {
  await open()
  await tap('起始时间')
  await see('取消')
  // The back key closes the picker without its own buttons, and the next tap checks that the field
  // can still open it.
  await pressBackKey()
  await seeNot('取消')
  await tap('起始时间')
  await see('取消')
})
