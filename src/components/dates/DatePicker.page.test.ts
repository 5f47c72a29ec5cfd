import { h, ref } from 'vue'
import { expect, test } from 'vitest'
import { openSample, tap } from '@/testing'
import DatePicker from './DatePicker.vue'

/** The year on which the wheels stand. */
const year = () => document.querySelector('.van-picker-column__item--selected')?.textContent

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
  await tap('1996年')
  await tap('取消')
  await tap('打开')
  expect(year()).toBe('2001年')
})
