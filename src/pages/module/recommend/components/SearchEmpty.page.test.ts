/*
 * Mounts the component for a search without results in a detached element and checks its text for
 * several kinds of search, and what its button reports and stores.
 */
import { createPinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, shallowReactive } from 'vue'
import { useExtStore } from '@/norvane-df/store'
import SearchEmpty from './SearchEmpty.vue'

/**
 * The props are spread anew at every render, so a reactive object that is passed in can be changed
 * later and the component follows.
 */
function mount(props: object) {
  const place = document.createElement('div')
  const toTotal = vi.fn<() => void>()
  createApp({ render: () => h(SearchEmpty, { ...props, onToTotal: toTotal }) })
    .use(createPinia())
    .mount(place)
  return { place, toTotal }
}

test.each([
  [{ sellerType: 2 }, '抱歉，没有找到商品，为您找到其他相关搜索结果'],
  [{ sellerType: '1' }, '总仓搜索'],
  [{ sellerType: 1, comprehensive: true, words: '钻' }, '全站搜一搜“钻”'],
])('after a search with %o it says "%s"', (props, text) => {
  expect(mount(props).place.textContent).toContain(text)
})

test('leads from the local warehouse to all of them, also when the next search is under way', async () => {
  const props = shallowReactive({ sellerType: 1 })
  const { place, toTotal } = mount(props)
  // Installing Pinia in `mount` has made it the active one, so this is the component's own store.
  useExtStore().SET_SEARCHLOCAL('local')
  props.sellerType = 2
  await nextTick()
  place.querySelector('button')!.click()
  expect(toTotal).toHaveBeenCalledOnce()
  expect(useExtStore().searchLocal).toBe('index')
})
