/*
 * Tests how the player starts, stops, recovers and reports waiting, against a stubbed media
 * element. `stubVideo` replaces `play`, `pause` and `load` and imitates the browser's rule about a
 * first touch, so it has to run before `open` mounts the player. `open` returns the player, whose
 * `play` and `stop` are called directly, and the video element, on which the tests dispatch events
 * as a browser would.
 */
import { expect, onTestFinished, test, vi, type Mock } from 'vitest'
import { h, ref } from 'vue'
import { relaunch } from '@/shell'
import { openSample } from '@/testing'
import VideoPlayer from './VideoPlayer.vue'

/** Plays as a browser does that wants a touch before it lets anything be heard, or, where it `saves` power, seen. */
function stubVideo({ saves = false } = {}) {
  let touched = false
  const started = vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(async function (
    this: HTMLMediaElement,
  ) {
    // Before a touch, muted play is allowed unless the phone saves power. Play with sound is
    // refused in either case.
    if ((saves || !this.muted) && !touched) throw new DOMException('Touch first', 'NotAllowedError')
    // `paused` is a read-only getter of the prototype, so it is shadowed on the element. It has to
    // be configurable because `pause` defines it again.
    Object.defineProperty(this, 'paused', { value: false, configurable: true })
    this.dispatchEvent(new Event('playing'))
  })
  vi.spyOn(HTMLMediaElement.prototype, 'load').mockImplementation(() => {})
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockImplementation(function (this: HTMLMediaElement) {
    Object.defineProperty(this, 'paused', { value: true, configurable: true })
    this.dispatchEvent(new Event('pause'))
  })
  onTestFinished(() => void vi.restoreAllMocks())
  return {
    started,
    touch() {
      // Set before the click, so that a `play` called by the click's handler is already allowed.
      touched = true
      document.body.click()
    },
  }
}

async function open(given: { address: string; controls?: boolean; onWait?: Mock }) {
  const player = ref<InstanceType<typeof VideoPlayer>>()
  await openSample(() => () => [h(VideoPlayer, { ref: player, ...given })])
  return { player, video: document.querySelector('video')! }
}

test('is muted until the first touch, and starts anew only what has stopped', async () => {
  const { started, touch } = stubVideo()
  const { player, video } = await open({ address: '/media/live/1.m3u8' })
  await expect.poll(() => [video.paused, video.muted]).toEqual([false, true])
  touch()
  await expect.poll(() => video.muted).toBe(false)

  const loaded = vi.fn<(address: string) => void>()
  // Shadows `src` on this element, so that each new load is recorded as an assignment.
  Object.defineProperty(video, 'src', { set: loaded })
  started.mockClear()
  player.value!.play()
  // `play` on a running video must not load it again, which would interrupt the picture.
  expect(loaded).not.toHaveBeenCalled()
  player.value!.stop()
  expect(video.paused).toBe(true)
  player.value!.play()
  await expect.poll(() => loaded.mock.calls).toEqual([['/media/live/1.m3u8']])
  expect(started).toHaveBeenCalledOnce()
  // The stream has run dry.
  Object.defineProperty(video, 'played', { value: { length: 1 } })
  // After `waiting` the stream counts as stopped although `paused` is still false, so the next
  // `play` loads it again.
  video.dispatchEvent(new Event('waiting'))
  player.value!.play()
  await expect.poll(() => loaded.mock.calls.length).toBe(2)

  // A phone may tell of the end only when the page has gone.
  const fault = vi.spyOn(console, 'error')
  await relaunch('/norvane-df/pages/404')
  // The player is gone by now, and late events on its old element must not cause an error.
  for (const name of ['pause', 'waiting']) video.dispatchEvent(new Event(name))
  expect(fault).not.toHaveBeenCalled()
})

test('a phone that plays nothing by itself has the user asked for a touch', async () => {
  const { touch } = stubVideo({ saves: true })
  const onWait = vi.fn<(waits: unknown) => void>()
  const { video } = await open({ address: '/media/live/1.m3u8', onWait })
  // Even muted play was refused, so the page is told to ask for a touch instead of just being told
  // to wait.
  await expect.poll(() => onWait.mock.lastCall).toEqual(['touch'])
  touch()
  await expect.poll(() => video.paused).toBe(false)
  expect(onWait).toHaveBeenLastCalledWith(false)
})

test('a picture that fails is told of, and asked for again until it is stopped', async () => {
  const { started } = stubVideo()
  const onWait = vi.fn<(waits: boolean) => void>()
  const { player, video } = await open({ address: '/media/live/1.m3u8', onWait })
  await expect.poll(() => video.paused).toBe(false)
  // Resets the count, so that the calls below are retries only.
  started.mockClear()
  video.dispatchEvent(new Event('waiting'))
  await expect.poll(() => onWait.mock.lastCall).toEqual([true])
  video.dispatchEvent(new Event('error'))
  video.pause()
  // The pause that follows an error must not end the waiting state.
  expect(onWait).toHaveBeenLastCalledWith(true)
  await expect.poll(() => started.mock.calls.length).toBe(1)
  expect(onWait).toHaveBeenLastCalledWith(false)

  player.value!.stop()
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  video.dispatchEvent(new Event('error'))
  await vi.advanceTimersByTimeAsync(10_000)
  // Still the one retry from above: after `stop`, an error starts nothing within ten seconds.
  expect(started).toHaveBeenCalledOnce()
})

test('with controls the user starts it', async () => {
  const { started } = stubVideo()
  const { video } = await open({ address: '/media/drill.mp4', controls: true })
  expect(video.src).toContain('/media/drill.mp4')
  expect(started).not.toHaveBeenCalled()
})
