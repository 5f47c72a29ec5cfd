/*
 * Mounts the middle of a goods card alone, with `openGoods` replaced, and checks its price line,
 * the cleaning of its name and what a tap hands over.
 */
import { createApp } from 'vue'
import { expect, test, vi } from 'vitest'
import { openGoods } from '@/util/open'
import GoodsMiddle from './GoodsMiddle.vue'

/**
 * Each price has a number of its own, so the text betrays the field it came from: 11 is
 * `minSkuSalePrice`, 18 `oriPrice`, 20 `price`.
 */
const goods = {
  goodsId: 7,
  title: '<a href="https://a.cn/"><b style="position: fixed">M6&times;20</b></a> 螺栓',
  shopPrice: 12.5,
  minSkuSalePrice: 11,
  price: 20,
  oriPrice: 18,
  salesStr: '99',
}

vi.mock('@/util/open', () => ({ openGoods: vi.fn<() => void>() }))

function mount(flags: object = {}) {
  const place = document.createElement('div')
  createApp(GoodsMiddle, { goods, ...flags }).mount(place)
  return place
}

test.each([
  [{}, '¥12.5起成交99'],
  [{ collectionFlag: true }, '¥11.00起成交99'],
  [{ depreciateFlag: true, collectionFlag: true }, '¥12.5起￥18成交99'],
  [{ depreciateFlag: true, liveDepreciateFlag: true }, '¥12.5起￥20成交99'],
])('with %o the price reads %s', (flags, text) => {
  expect(mount(flags).querySelector('.prices')!.textContent).toBe(text)
})

test('the name keeps its signs and bold words, but neither styles nor links; a tap on it opens the goods', () => {
  const name = mount().querySelector<HTMLElement>('.name')!
  expect(name.innerHTML).toContain('><b>M6×20</b> 螺栓</span>')
  name.querySelector('b')!.click()
  // The price goes along as `shopPrice` has it, here 12.5, for the page to come.
  expect(openGoods).toHaveBeenCalledExactlyOnceWith(7, {}, expect.objectContaining({ price: 12.5 }))
})
