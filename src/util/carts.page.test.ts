import { expect, test, vi } from 'vitest'
import { Request } from '@/norvane-df/request/client'
import { openPage } from '@/testing'
import { findCarts } from './carts'

test('a search of the purchase list ends where the last page comes once more', async () => {
  await openPage('/pages/system/system')
  const request = vi.spyOn(Request.prototype, 'request')
  for (const pageNum of [1, 2, 3, 4]) {
    const rows = [{ sellerId: Math.min(pageNum, 2), reslutPageNum: pageNum }]
    request.mockResolvedValueOnce({ statusCode: 200, data: { code: 1, rows } })
  }
  expect((await findCarts('锤')).map(({ sellerId }) => sellerId)).toEqual([1, 2])
  request.mockReset()
})
