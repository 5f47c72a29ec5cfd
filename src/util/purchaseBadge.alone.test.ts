/*
 * Checks how the badge follows the replies to its count. The badge is shared by the whole module,
 * so the steps build on each other and their order matters.
 */
import { expect, test, vi } from 'vitest'
import * as request from '@/norvane-df/request'
import { getGoodsSkuCount, purchaseBadge } from './purchaseBadge'

vi.mock(import('@/norvane-df/request'), { spy: true })

test('counts up to 99+, and keeps its count when the call fails', async () => {
  const badge = async (answer: Promise<unknown>) => {
    // An undefined reply stands for a failed call, and leaves 98 in place.
    vi.mocked(request.quietly).mockReturnValueOnce(answer as never)
    await getGoodsSkuCount()
    return purchaseBadge.value
  }
  expect(purchaseBadge.value).toBe('0')
  expect(await badge(Promise.resolve({ data: { count: 98 } }))).toBe('98')
  expect(await badge(Promise.resolve(undefined))).toBe('98')
  expect(await badge(Promise.resolve({ data: { count: 120 } }))).toBe('99+')
})
