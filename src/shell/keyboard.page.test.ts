/*
 * Gives `useKeyboard` a made-up visual viewport in a window 800 pixels high, fires one resize and
 * compares what it reports.
 */
import { effectScope } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import { useKeyboard } from './keyboard'

test.each([
  ['the keyboard is down', { height: 800 }, 0, false],
  ['it is up', { height: 500 }, 300, true],
  ['the browser has moved the page up for it', { height: 500, offsetTop: 100 }, 200, true],
  ['it has moved all of it', { height: 500, offsetTop: 300 }, 0, true],
  ['the user has magnified the page', { height: 400, scale: 2 }, 0, false],
  ['the keyboard is up above a magnified page', { height: 250, scale: 2 }, 300, true],
])('while %s', (_, seen, height, isUp) => {
  const viewport = new EventTarget()
  vi.stubGlobal('innerHeight', 800)
  vi.stubGlobal('visualViewport', Object.assign(viewport, { offsetTop: 0, scale: 1 }, seen))
  onTestFinished(() => void vi.unstubAllGlobals())
  const scope = effectScope()
  const keyboard = scope.run(useKeyboard)!
  // Nothing is measured before an event comes. A height of 250 at scale 2 gives 800 - 250 * 2 =
  // 300 pixels taken, so the keyboard counts as up.
  viewport.dispatchEvent(new Event('resize'))
  expect(keyboard).toEqual({ height, isUp })
  scope.stop()
})
