/*
 * Solves the slider puzzle that stands before an SMS code on the register page: by dragging, by
 * keys and by two taps. The tests type phone numbers of their own, because the pause after a code
 * is kept per number. The sandbox tells where the piece belongs, so it has to be asked once the
 * puzzle is on the screen.
 */
import { expect, test } from 'vitest'
import { dragSlider, expectRefusal, openPage, see, seeNot, tap, type } from '@/testing'

test('a wrong drag brings a new puzzle, the right one an SMS code and a pause', async () => {
  const sandbox = await openPage('/pages/module/auth/register', { as: '' })
  await type('手机号码', '13900000001')
  await tap('发送验证码')
  await see('拖动滑块完成拼图')
  const picture = () => document.querySelector<HTMLImageElement>('.captcha .background')!.src
  const first = picture()
  expectRefusal('common.smsCode')
  await dragSlider(-30)
  await see('验证失败')
  // Waits for the new picture, as the solution read next must belong to the new puzzle.
  await expect.poll(picture).not.toBe(first)

  await dragSlider(Number(await sandbox.solution()))
  await see('验证码已发送')
  await seeNot('拖动滑块完成拼图')
  await tap(/秒后重发/)
  await see('倒计时结束后再发送')
  // Another number has a pause of its own.
  await type('手机号码', '13900000002')
  await see('发送验证码')
  await type('手机号码', '13900000001')
  await see(/秒后重发/)
  const calls = await sandbox.calls({ key: 'common.smsCode' })
  // The way is sent as it was dragged, so -30 isn't cut to 0. The second one depends on the
  // puzzle.
  expect(calls.map(({ query }) => query.x)).toEqual(['-30', expect.any(String)])
})

test('arrows and Enter solve the puzzle, too', async () => {
  const sandbox = await openPage('/pages/module/auth/register', { as: '' })
  await type('手机号码', '13900000003')
  await tap('发送验证码')
  const slider = await see('滑块')
  const press = (key: string) => slider.dispatchEvent(new KeyboardEvent('keydown', { key }))
  const gap = Number(await sandbox.solution())
  // Counts 4 for a press: a gap of 50 takes 13 presses, which come to 52.
  for (let way = 0; way < gap; way += 4) press('ArrowRight')
  press('Enter')
  await see('验证码已发送')
})

test('so do two taps, one on the track and one on the slider', async () => {
  const sandbox = await openPage('/pages/module/auth/register', { as: '' })
  await type('手机号码', '13900000004')
  await tap('发送验证码')
  const slider = await see('滑块')
  const clientX = 27 + Number(await sandbox.solution())
  slider.parentElement!.dispatchEvent(new MouseEvent('click', { clientX }))
  // A drag by 0 is a tap on the slider.
  await dragSlider(0)
  await see('验证码已发送')
})
