/*
 * Drives the date picker as a buyer would, by taps, the back key and arrow keys, partly alone in a
 * sample and partly inside real pages. The sample holds the value and the open state itself, so a
 * test can change the value while the picker is closed.
 */
import { h, ref } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import { pressBackKey } from '@/shell/pages'
import { openPage, openSample, see, seeNot, tap } from '@/testing'
import DatePicker from './DatePicker.vue'

/** The year on which the wheels stand. */
const year = () => document.querySelector('[role=spinbutton]')?.ariaValueText

test('wheels stand where they were left, or on the date that has been chosen', async () => {
  const value = ref('')
  const show = ref(false)
  await openSample(() => () => [
    h('button', { onClick: () => (show.value = true) }, '打开'),
    h(DatePicker, {
      value: value.value,
      show: show.value,
      'onUpdate:show': (open: boolean) => (show.value = open),
    }),
  ])
  await tap('打开')
  await tap('1996年')
  await tap('取消')
  await tap('打开')
  expect(year()).toBe('1996年')

  await tap('取消')
  value.value = '2001-05-06'
  await tap('打开')
  // With a value set, a turn that is cancelled is forgotten, whereas 1996 stayed above while the
  // value was empty.
  await tap('1996年')
  await tap('取消')
  await tap('打开')
  expect(year()).toBe('2001年')
})

test('a month is chosen on wheels that end with today', async () => {
  // Only the date is faked, to 10 May 2025 as months count from 0 here; timers keep running.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2025, 4, 10) })
  onTestFinished(() => void vi.useRealTimers())
  await openPage('/pages/module/raffle/record')
  await tap('2025-05')
  await tap('2024年')
  await tap('7月')
  await tap('确定')
  await tap('2024-07')
  // In 2025 the months end with May, so the wheel can't stay on July and settles on 5.
  await tap('2025年')
  await seeNot('6月')
  await tap('确定')
  await see('2025-05')
})

test('a date picker opens again after the back key has closed it', async () => {
  await openPage('/pages/module/order/postSales/list')
  await tap('筛选')
  await tap('起始时间')
  // This button shows that the picker is open.
  await see('取消')
  await pressBackKey()
  await seeNot('取消')
  await tap('起始时间')
  await see('取消')
})

test('without a touch each wheel is one stop, which the arrow keys turn', async () => {
  const confirmed = vi.fn()
  await openSample(() => () => [
    h(DatePicker, { value: '2024-02-28', show: true, maxDate: '2024-12-31', onConfirm: confirmed }),
  ])
  await see('取消')
  const stops = document.querySelectorAll<HTMLElement>('.van-picker__columns [tabindex]')
  expect([...stops].map(({ ariaValueText }) => ariaValueText)).toEqual(['2024年', '2月', '28日'])
  const press = (stop: HTMLElement, key: string) =>
    stop.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))
  // Up raises the day from 28 to 29, the last in February 2024, so the second press changes
  // nothing.
  press(stops[2], 'ArrowUp')
  press(stops[2], 'ArrowUp')
  // The latest date keeps the year at 2024, so only the step down counts. 2023 has no 29 February,
  // and the day settles on 28.
  press(stops[0], 'ArrowUp')
  press(stops[0], 'ArrowDown')
  await tap('确定')
  expect(confirmed).toHaveBeenCalledWith('2023-02-28')
})
