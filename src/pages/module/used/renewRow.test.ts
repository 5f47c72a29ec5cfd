/*
 * Answers two questions about one row in reverse order, to show that the older answer can't
 * overwrite the newer.
 */
import { expect, test } from 'vitest'
import { useList } from '@/norvane-df/useList'
import { renewRow } from './renewRow'

interface Order {
  id: number
  state: string
}

test('of two answers about a row the one to the latest question counts', async () => {
  const orders = useList(async () => ({ rows: [{ id: 7, state: 'unpaid' }] as Order[], lastPage: true }))
  await orders.loadMore()
  const answers: ((reply: { rows: Order[] }) => void)[] = []
  const ask = () => new Promise<{ rows: Order[] }>(resolve => answers.push(resolve))
  // The keys 7 and '7' mean the same row, as `renewRow` compares them as texts.
  const ends = [renewRow(orders, 7, ask), renewRow(orders, '7', ask)]
  answers[1]({ rows: [{ id: 7, state: 'paid' }] })
  await ends[1]
  answers[0]({ rows: [{ id: 7, state: 'unpaid' }] })
  await ends[0]
  expect(orders.rows).toEqual([{ id: 7, state: 'paid' }])
})
