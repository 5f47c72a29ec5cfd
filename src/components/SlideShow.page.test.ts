import { createApp, h, type Component } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import SlideShow from './SlideShow.vue'

test('slides pass by themselves, also where the browser cannot tell whether they are in sight', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const scrollBy = vi.fn()
  Object.assign(Element.prototype, { scrollBy })
  expect('checkVisibility' in Element.prototype).toBe(false)
  const app = createApp({ render: () => h(SlideShow as Component, { slides: ['一', '二'], marks: 'dots' }) })
  app.mount(document.createElement('div'))

  vi.advanceTimersByTime(9000)
  expect(scrollBy).toHaveBeenCalledTimes(2)
  app.unmount()
  vi.advanceTimersByTime(9000)
  expect(scrollBy).toHaveBeenCalledTimes(2)
})
