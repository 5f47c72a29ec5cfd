import { expect, test } from 'vitest'
import { pageStack, pushPage } from '@/shell'
import { openPage } from '@/testing'
import { router } from './index'

test('the router leaves the open page alone, whatever values it is to get', async () => {
  const path = '/norvane-df/pages/404'
  await openPage(path)
  expect(await router.push({ path, query: { id: 2 } })).toBe('stopped')
  expect(pageStack).toHaveLength(1)
  expect(await pushPage({ path, query: { id: 2 } })).toBe('done')
  expect(pageStack).toHaveLength(2)
})
