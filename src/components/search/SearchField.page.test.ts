/*
 * Checks that `SearchField` can be used by keyboard alone: Enter searches without losing focus,
 * and Escape clears the words and searches again.
 */
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { h, ref } from 'vue'
import { openSample, see } from '@/testing'
import SearchField from './SearchField.vue'

test('whoever searches by keys stays in the field, and Escape takes the search back', async () => {
  const words = ref('')
  // Returns the words as they are at the moment of the search, so the results below also prove
  // that the model was updated first.
  const search = vi.fn(() => words.value)
  await openSample(() => () => [
    h(SearchField, {
      placeholder: '搜特价',
      modelValue: words.value,
      'onUpdate:modelValue': value => void (words.value = value),
      onSearch: search,
    }),
  ])
  const field = await see('搜特价')
  // Waits until something has taken focus from the body, so that a late change of focus doesn't
  // disturb the tabbing.
  await expect.poll(() => document.activeElement).not.toBe(document.body)
  while (document.activeElement !== field) await userEvent.tab()
  await userEvent.keyboard('螺丝{Enter}')
  await expect.poll(() => document.activeElement).toBe(field)
  await userEvent.keyboard('{Escape}')
  expect(search.mock.results.map(({ value }) => value)).toEqual(['螺丝', ''])
  expect(document.activeElement).toBe(field)
})
