/*
 * Shows that the guarded router refuses a path that is already open, while the shell's own
 * `pushPage` opens it a second time.
 */
import { expect, test } from 'vitest'
import { pageStack, pushPage } from '@/shell'
import { openPage } from '@/testing'
import { router } from './index'

test('the router leaves the open page alone, whatever values it is to get', async () => {
  const path = '/pages/module/recommend/search-feedback'
  await openPage(path)
  // The guard compares paths only, so a new query changes nothing.
  expect(await router.push({ path, query: { searchWords: '锤子' } })).toBe('stopped')
  expect(pageStack).toHaveLength(1)
  expect(await pushPage({ path, query: { searchWords: '锤子' } })).toBe('done')
  expect(pageStack).toHaveLength(2)
})
