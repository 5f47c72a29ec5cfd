/*
 * Lays down which buttons the buyer and the seller of a used order get, depending on the state of
 * the order. Each side has three tables, for the hidden and the visible part of a list row and for
 * the order's own page. The tables hold no behaviour: they yield action names, which whoever shows
 * the buttons has to carry out.
 */
import type { SecondhandOrder } from '@/api/records/secondhandOrder'
import { tablesBy, type ControlTable } from '@/util/controls'
import type { Side } from './sides'

/**
 * An action means the same for both sides, but its place differs: close waits behind "更多" for the
 * buyer and is a main button for the seller.
 */
export type UsedOrderAction = 'changePrice' | 'close' | 'remove' | 'contact' | 'pay' | 'receive' | 'ship'

interface OrderControls {
  /** In the list, behind "更多". */
  more: ControlTable<UsedOrderAction, SecondhandOrder>
  /** In the list, in sight. */
  row: ControlTable<UsedOrderAction, SecondhandOrder>
  /** On the order's own page. */
  bar: ControlTable<UsedOrderAction, SecondhandOrder>
}

/**
 * Settles once that the states of a control are matched against orderStatus.
 */
const table = tablesBy('orderStatus')<UsedOrderAction, SecondhandOrder>

/**
 * Only a canceled order counts as not open; finished ones do. Being a condition and not a list of
 * states, it keeps the contact for states that no table names, such as refunding.
 */
const isOpen = ({ orderStatus }: SecondhandOrder) => orderStatus !== 'canceled'

/** What each side can do with an order. */
export const usedOrderControls: Record<Side, OrderControls> = {
  bought: {
    more: table([
      { action: 'close', text: '关闭订单', states: ['wait_pay'] },
      { action: 'remove', text: '删除', states: ['finished', 'canceled'] },
    ]),
    row: table([
      { action: 'contact', text: '联系卖家' },
      { action: 'pay', text: '立即支付', states: ['wait_pay'], isMain: true },
      { action: 'receive', text: '确认收货', states: ['wait_sign'], isMain: true },
    ]),
    bar: table([
      { action: 'close', text: '关闭订单', states: ['wait_pay'] },
      { action: 'remove', text: '删除订单', states: ['finished', 'canceled'] },
      { action: 'contact', text: '联系卖家', if: [isOpen] },
      { action: 'pay', text: '立即支付', states: ['wait_pay'], isMain: true },
      { action: 'receive', text: '确认收货', states: ['wait_sign'], isMain: true },
    ]),
  },
  sold: {
    more: table([{ action: 'remove', text: '删除', states: ['finished', 'canceled'] }]),
    row: table([
      { action: 'changePrice', text: '改价', states: ['wait_pay'] },
      { action: 'contact', text: '联系买家' },
      { action: 'close', text: '关闭订单', states: ['wait_pay'], isMain: true },
      { action: 'ship', text: '我已发货', states: ['wait_delivery'], isMain: true },
    ]),
    bar: table([
      { action: 'changePrice', text: '改价', states: ['wait_pay'] },
      { action: 'remove', text: '删除订单', states: ['finished', 'canceled'] },
      { action: 'contact', text: '联系买家', if: [isOpen] },
      { action: 'close', text: '关闭订单', states: ['wait_pay'], isMain: true },
      { action: 'ship', text: '我已发货', states: ['wait_delivery'], isMain: true },
    ]),
  },
}
