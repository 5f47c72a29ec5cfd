/*
 * Fakes `navigator.onLine` and sends window events to a listener that lives in an effect scope, so
 * that stopping the scope must end the telling.
 */
import { effectScope } from 'vue'
import { expect, test, vi } from 'vitest'
import { onNetworkChange } from './network'

test('a change of the network is told once, and only while somebody listens', () => {
  const online = vi.spyOn(navigator, 'onLine', 'get')
  const told: string[] = []
  const scope = effectScope()
  scope.run(() => onNetworkChange(type => told.push(type)))
  const turn = (on: boolean) => {
    online.mockReturnValue(on)
    window.dispatchEvent(new Event(on ? 'online' : 'offline'))
  }
  turn(false)
  // Nothing changes here, so nothing is told.
  turn(false)
  turn(true)
  scope.stop()
  turn(false)
  expect(told).toEqual(['none', 'wifi'])
})
