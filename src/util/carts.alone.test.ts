import { expect, test, vi } from 'vitest'
import { $http } from '@/norvane-df/request'
import { findCarts } from './carts'

vi.mock('@/norvane-df/request')

test('a search ends also where the back end gives its last page again and again', async () => {
  const answer = vi.mocked($http).mockRejectedValue('asked too often')
  for (const id of [1, 2, 2]) answer.mockResolvedValueOnce({ rows: [{ id }] } as never)
  expect(await findCarts('扳手')).toMatchObject([{ id: 1 }, { id: 2 }])
})
