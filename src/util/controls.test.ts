import { expect, test } from 'vitest'
import { controlsOf, tablesBy } from './controls'

interface SoldOrder {
  orderStatus: 'wait_pay' | 'wait_delivery' | 'finished' | 'canceled'
  buyerMobile?: string
}

const controls = tablesBy('orderStatus')<'price' | 'contact' | 'deliver' | 'delete', SoldOrder>([
  { action: 'price', text: '改价', states: ['wait_pay'] },
  { action: 'delete', text: '删除', states: ['finished', 'canceled'] },
  { action: 'contact', text: '联系买家', if: [order => order.buyerMobile] },
  { action: 'deliver', text: '我已发货', states: ['wait_delivery'], isMain: true },
])

test.each<[SoldOrder, string]>([
  [{ orderStatus: 'wait_pay', buyerMobile: '138' }, '改价 联系买家'],
  [{ orderStatus: 'wait_delivery', buyerMobile: '138' }, '联系买家 我已发货'],
  [{ orderStatus: 'canceled' }, '删除'],
  [{ orderStatus: 'lost' as never, buyerMobile: '138' }, '联系买家'],
])('an order with %o offers: %s', (order, expected) => {
  expect(
    controlsOf(controls, order)
      .map(({ text }) => text)
      .join(' '),
  ).toBe(expected)
})
