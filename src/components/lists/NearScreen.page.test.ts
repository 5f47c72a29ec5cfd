import { h, nextTick, ref } from 'vue'
import { expect, test } from 'vitest'
import { openSample, see, seeNot } from '@/testing'
import NearScreen from './NearScreen.vue'

let tell: (isIntersecting: boolean, height: number) => void
window.IntersectionObserver = class {
  constructor(callback: (entries: object[]) => void) {
    tell = (isIntersecting, height) => callback([{ isIntersecting, boundingClientRect: { height } }])
  }
  observe() {}
  /**
   * Does nothing on purpose: `tell` still gets through after the component has gone, which the
   * last test needs.
   */
  disconnect() {}
} as never

test('what is far from the screen goes, but not what a page above has covered', async () => {
  await openSample(() => () => [h(NearScreen, { now: true, height: 100 }, () => h('p', '六角螺母'))])
  const content = await see('六角螺母')
  // It may be told only when the page is in sight again.
  tell(false, 0)
  // Gives Vue the time to redraw; without it the content would still be there even if it were
  // about to go.
  await nextTick()
  expect(content.isConnected).toBe(true)
  tell(false, 300)
  await seeNot('六角螺母')
  tell(true, 300)
  await see('六角螺母')
})

test('a browser may still tell of a row that has gone', async () => {
  const listed = ref(true)
  await openSample(() => () => (listed.value ? [h(NearScreen, { height: 100 }, () => '六角螺母')] : []))
  listed.value = false
  await nextTick()
  expect(() => tell(true, 100)).not.toThrow()
})
