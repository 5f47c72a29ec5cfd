/*
 * Mounts a row of tiles by itself while a goods page is open, and follows a tap on a tile to the
 * next page.
 */
import { createApp } from 'vue'
import { expect, test } from 'vitest'
import { expectRefusal, openPage, see } from '@/testing'
import { currentPage, pageStack } from '@/shell'
import ColumMulti from './ColumMulti.vue'
import { plainRow } from './tileRows'

test('a tile opens its goods, also from the page of another one', async () => {
  expectRefusal('bill.detail')
  await openPage({ path: '/pages/module/commodity/goods-detail', query: { id: 1 } })
  const place = document.createElement('div')
  createApp(ColumMulti, { list: [{ goodsId: 2, title: '锤子' }], row: plainRow }).mount(place)
  place.querySelector<HTMLElement>('.goods-tile')!.click()
  await expect.poll(() => currentPage()?.query).toMatchObject({ id: '2', seen: { name: '锤子' } })
  // Both pages have the same path, so the second must be stacked on the first and not replace it.
  expect(pageStack).toHaveLength(2)
  await see(/商品已删除/)
})
