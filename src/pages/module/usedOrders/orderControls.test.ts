import { expect, test } from 'vitest'
import type { SecondhandOrder } from '@/api/records/secondhandOrder'
import { controlsOf } from '@/util/controls'
import { usedOrderControls } from './orderControls'
import type { Side } from './sides'

const textsOf = (side: Side, orderStatus: string) => {
  const order = { orderStatus } as SecondhandOrder
  const { more, row, bar } = usedOrderControls[side]
  const [behind, inSight, onPage] = [more, row, bar].map(table =>
    controlsOf(table, order)
      .map(({ text }) => text)
      .join(' '),
  )
  return `${behind} | ${inSight} | ${onPage}`
}

test.each([
  ['wait_pay', '关闭订单 | 联系卖家 立即支付 | 关闭订单 联系卖家 立即支付'],
  ['wait_delivery', ' | 联系卖家 | 联系卖家'],
  ['wait_sign', ' | 联系卖家 确认收货 | 联系卖家 确认收货'],
  ['finished', '删除 | 联系卖家 | 删除订单 联系卖家'],
  ['canceled', '删除 | 联系卖家 | 删除订单'],
  ['refunding', ' | 联系卖家 | 联系卖家'],
])('a buyer can do with an order in %s: more | row | page', (status, texts) => {
  expect(textsOf('bought', status)).toBe(texts)
})

test.each([
  ['wait_pay', ' | 改价 联系买家 关闭订单 | 改价 联系买家 关闭订单'],
  ['wait_delivery', ' | 联系买家 我已发货 | 联系买家 我已发货'],
  ['wait_sign', ' | 联系买家 | 联系买家'],
  ['finished', '删除 | 联系买家 | 删除订单 联系买家'],
  ['canceled', '删除 | 联系买家 | 删除订单'],
  ['refunding', ' | 联系买家 | 联系买家'],
])('a seller can do with an order in %s: more | row | page', (status, texts) => {
  expect(textsOf('sold', status)).toBe(texts)
})
