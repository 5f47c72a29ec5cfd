/*
 * Mounts the card with a link in its name and records where `routerTo` would lead, for the flags
 * that choose the prices and for taps on different places.
 */
import { createApp } from 'vue'
import { expect, test, vi } from 'vitest'
import { $tools } from '@/norvane-df/utils/tools'
import GoodsMiddle from './GoodsMiddle.vue'

const goods = {
  goodsId: 7,
  title: '<a href="https://a.cn/">锤子</a>',
  shopPrice: 12.5,
  minSkuSalePrice: 11,
  price: 20,
  oriPrice: 18,
  salesStr: '99',
}

/**
 * The place is never put into the document; clicks still bubble within it.
 */
function mount(flags: object = {}) {
  const place = document.createElement('div')
  const app = createApp(GoodsMiddle, { goods, ...flags })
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

test('a tap opens the goods, or the link in its name, but never both', () => {
  const open = vi.spyOn($tools, 'routerTo').mockImplementation(() => {})
  const card = mount()
  card.querySelector<HTMLElement>('.prices')!.click()
  card.querySelector('a')!.click()
  // Two taps, two calls: had the tap on the link also reached the card, the goods would be here a
  // second time.
  expect(open.mock.calls).toEqual([['/pages/module/commodity/goods-detail?id=7'], ['https://a.cn/']])
})
