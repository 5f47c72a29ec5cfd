/*
 * Lets made-up pictures fail under fake timers and counts how often `src` is set again, for one
 * that keeps failing, one that never failed and one removed from the page.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { fetchPicturesOf, watchPictures } from './lostPictures'

test('a picture that has failed is asked for again with growing pauses, and anew once the network or the user is back', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  watchPictures()
  const fail = (picture: Element) => picture.dispatchEvent(new Event('error'))
  const [there, lost, gone] = [0, 1, 2].map(() => {
    const picture = new Image()
    picture.setAttribute('src', '/screw.png')
    // Each new request fails at once, which starts the next pause.
    const ask = vi.fn(() => setTimeout(fail, 0, picture))
    Object.defineProperty(picture, 'complete', { value: true })
    Object.defineProperty(picture, 'src', { set: ask })
    document.body.append(picture)
    return { picture, ask }
  })
  fail(lost.picture)
  fail(gone.picture)
  gone.picture.remove()

  vi.advanceTimersByTime(9000)
  expect(lost.ask).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(3_600_000)
  // The pauses of 2, 10, 60 and 300 seconds allow four requests, then it rests.
  expect(lost.ask).toHaveBeenCalledTimes(4)
  window.dispatchEvent(new Event('online'))
  expect(lost.ask).toHaveBeenCalledTimes(5)
  vi.advanceTimersByTime(3000)
  // Going online asks at once and forgets the count, so the next pause is 2 seconds again.
  expect(lost.ask).toHaveBeenCalledTimes(6)
  vi.advanceTimersByTime(3_600_000)
  lost.ask.mockClear()
  fetchPicturesOf(document.createElement('main'))
  expect(lost.ask).not.toHaveBeenCalled()
  fetchPicturesOf(document.body)
  vi.advanceTimersByTime(3_600_000)
  // `fetchPicturesOf` keeps the count, so this failure starts no further pause.
  expect(lost.ask).toHaveBeenCalledOnce()
  expect(there.ask).not.toHaveBeenCalled()
  expect(gone.ask).not.toHaveBeenCalled()
})
