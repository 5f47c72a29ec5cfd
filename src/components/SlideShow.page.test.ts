/*
 * Runs the slide show on fake timers and counts calls of `scrollBy`. Positions and the loading
 * state of pictures are stubbed.
 */
import { createApp, h, type Component } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import SlideShow from './SlideShow.vue'

test('slides pass by themselves once the next picture is there, also where the browser cannot tell whether they are in sight', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const scrollBy = vi.fn()
  Object.assign(Element.prototype, { scrollBy })
  expect('checkVisibility' in Element.prototype).toBe(false)
  // Gives each slide a place 100 pixels after the one before, as there is no layout to measure.
  vi.spyOn(HTMLElement.prototype, 'offsetLeft', 'get').mockImplementation(function (this: HTMLElement) {
    return 100 * [...this.parentElement!.children].indexOf(this)
  })
  const complete = vi.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(false)
  onTestFinished(() => void vi.restoreAllMocks())
  const draw = () => h(SlideShow as Component, { slides: ['一', '二'], marks: 'dots' }, () => h('img'))
  const app = createApp({ render: draw })
  app.mount(document.createElement('div'))

  await vi.advanceTimersByTimeAsync(9000)
  // Time alone moves nothing while the pictures are still loading.
  expect(scrollBy).not.toHaveBeenCalled()
  complete.mockReturnValue(true)
  await vi.advanceTimersByTimeAsync(8000)
  expect(scrollBy).toHaveBeenCalledTimes(2)
  app.unmount()
  await vi.advanceTimersByTimeAsync(9000)
  // The count stays at 2, so unmounting has stopped the timer.
  expect(scrollBy).toHaveBeenCalledTimes(2)
})
