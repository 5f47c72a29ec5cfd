/*
 * Checks the same card with the real `$tools`, of which only `routerTo` is replaced when a tap is
 * followed to its address.
 */
import { createApp } from 'vue'
import { expect, test, vi } from 'vitest'
import { $tools } from '@/norvane-df/utils/tools'
import GoodsMiddle from './GoodsMiddle.vue'

const goods = {
  goodsId: 7,
  title: '<a href="https://a.cn/"><b style="position: fixed">M6&times;20</b></a> 螺栓',
  shopPrice: 12.5,
  minSkuSalePrice: 11,
  price: 20,
  oriPrice: 18,
  salesStr: '99',
}

function mount(flags: object = {}) {
  const place = document.createElement('div')
  const app = createApp(GoodsMiddle, { goods, ...flags })
  // The component finds `$tools` on its instance, so it must be there before the app is mounted.
  app.config.globalProperties.$tools = $tools
  app.mount(place)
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
  const open = vi.spyOn($tools, 'routerTo').mockImplementation(() => {})
  const name = mount().querySelector<HTMLElement>('.name')!
  // The entity has become its sign and the bold tag has lost its style, while the link around it
  // is gone.
  expect(name.innerHTML).toContain('><b>M6×20</b> 螺栓</span>')
  // The tap hits the innermost element and has to bubble up to open the goods, and that just once.
  name.querySelector('b')!.click()
  expect(open.mock.calls).toEqual([['/pages/module/commodity/goods-detail?id=7']])
})
