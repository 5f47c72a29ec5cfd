/*
 * Checks what single habits make of a record or a reply on its way to the app, and that long ids
 * are turned back into the sandbox's own on their way in.
 */
import { expect, it } from 'vitest'
import type { CallKey } from './answer'
import { readHabits, replyWith, tellWith, withOwnIds, type Habit } from './habits'

/**
 * "text ids" must leave some of these alone: finenessId is a code despite its name, parentId is 0,
 * and the 12 digits of bankBranchId exceed the ten that an id may have.
 */
const goods = {
  id: 20012,
  title: '冲击钻',
  brand: '',
  price: 18.5,
  tags: [],
  finenessId: 2,
  parentId: 0,
  skuIds: [7, 8],
  categoryIds: '10000,10101',
  bankBranchId: '102330784488',
}

it.each<[Habit, object]>([
  ['nulls', { brand: null, tags: null }],
  ['gaps', { brand: undefined, tags: undefined }],
  ['text numbers', { price: '18.5', finenessId: '2', parentId: '0' }],
  [
    'text ids',
    {
      id: '7700000000000200127',
      skuIds: ['7700000000000000077', '7700000000000000087'],
      categoryIds: '7700000000000100007,7700000000000101017',
    },
  ],
])('a record with "%s"', (habit, changes) => {
  // toEqual takes an undefined field for a missing one, which the row for "gaps" relies on.
  expect(tellWith(readHabits([habit]), goods)).toEqual({ ...goods, ...changes })
})

it('a silent back end says only what was asked for, or what speaks against a step', () => {
  const refused = { code: '0', msg: '库存不足' }
  const tell = (key: CallKey, reply: object) =>
    replyWith(readHabits(['no messages']), [key], { code: 1, msg: '操作成功', ...reply })
  expect(tell('order.refund', { data: { msg: '申请已提交' } })).toEqual({ code: 1, data: {} })
  // The inner code '0' counts as a refusal, so its message stays while the outer one goes.
  expect(tell('order.create', { data: refused })).toEqual({ code: 1, data: refused })
  expect(tell('bill.getHelpContent', { msg: '如何退货' })).toEqual({ code: 1, msg: '如何退货' })
})

it('ids come back as they were told, be it within an address or a text, but not rounded', () => {
  const told = tellWith(readHabits(['text ids']), { goodsId: 20012, ids: '7,8' }) as { goodsId: string }
  expect(JSON.parse(withOwnIds(JSON.stringify(told)))).toEqual({ goodsId: 20012, ids: '7,8' })
  expect(withOwnIds(`/goods/${told.goodsId}?buy=1`)).toBe('/goods/20012?buy=1')
  const message = { text: JSON.stringify(told) }
  // Within a text the quotes are escaped, so only the digits are replaced and the id remains a
  // text.
  expect(withOwnIds(JSON.stringify(message))).toContain('20012')
  // Number keeps about 17 digits of the 19, so the closing 7 is lost and the pattern no longer
  // matches.
  const rounded = String(Number(told.goodsId))
  expect(withOwnIds(rounded)).toBe(rounded)
})
