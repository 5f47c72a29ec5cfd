/*
 * Opens the search page and waits for the code of its results to be asked for, which happens only
 * once the app is idle.
 */
import { expect, test, vi } from 'vitest'
import { componentAt } from './componentAt'
import { fetchNextPages } from './nextPages'
import { onNavigated } from './shell'
import { openPage } from './testing'

vi.mock('./componentAt', { spy: true })

test('the code of the results comes while the buyer types', async () => {
  onNavigated(fetchNextPages)
  await openPage('/pages/module/recommend/search-input')
  await vi.waitFor(() => expect(componentAt).toHaveBeenCalledWith('/pages/module/recommend/search-result'))
})
