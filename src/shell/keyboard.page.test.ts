import { effectScope } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import { useKeyboardHeight } from './keyboard'

test.each([
  ['the keyboard is down', { height: 800 }, 0],
  ['it is up', { height: 500 }, 300],
  ['the browser has moved the page up for it', { height: 500, offsetTop: 100 }, 200],
  ['the user has magnified the page', { height: 400, scale: 2 }, 0],
  ['the keyboard is up above a magnified page', { height: 250, scale: 2 }, 300],
])('while %s', (_, seen, height) => {
  const viewport = new EventTarget()
  vi.stubGlobal('innerHeight', 800)
  vi.stubGlobal('visualViewport', Object.assign(viewport, { offsetTop: 0, scale: 1 }, seen))
  onTestFinished(() => void vi.unstubAllGlobals())
  const scope = effectScope()
  const keyboard = scope.run(useKeyboardHeight)!
  viewport.dispatchEvent(new Event('resize'))
  expect(keyboard.value).toBe(height)
  scope.stop()
})
