import { vi } from 'vitest'

if (!globalThis.window) throw new Error('A test that opens pages is named "….page.test.ts".')

// Nothing is laid out here, so there is nowhere to scroll to, and nothing comes into sight.
Element.prototype.scrollTo ??= () => {}
Element.prototype.scrollBy ??= () => {}
Element.prototype.scrollIntoView ??= () => {}
Document.prototype.elementFromPoint ??= () => null
// But what is there can have the focus.
Element.prototype.getClientRects = function () {
  return (this.isConnected ? [new DOMRect()] : []) as never
}
class NothingSeen {
  observe() {}
  unobserve() {}
  disconnect() {}
}
window.IntersectionObserver ??= NothingSeen as never
window.ResizeObserver ??= NothingSeen

// Nor does any picture arrive, so nobody has to wait for one.
Object.defineProperty(HTMLImageElement.prototype, 'complete', { get: () => true })

// Nor is anything played.
HTMLMediaElement.prototype.play = async () => {}
HTMLMediaElement.prototype.load = HTMLMediaElement.prototype.pause = () => {}

declare global {
  interface Window {
    callsUnderWay?: Set<XMLHttpRequest>
  }
}

// The files of a worker share their window.
const callsUnderWay = (window.callsUnderWay ??= watchCalls())

function watchCalls() {
  const calls = new Set<XMLHttpRequest>()
  const { send } = XMLHttpRequest.prototype
  XMLHttpRequest.prototype.send = function (body) {
    calls.add(this)
    this.addEventListener('loadend', () => calls.delete(this))
    send.call(this, body)
  }
  return calls
}

/** Whoever ends the back end waits for this, or the last calls fail when nobody hears of it any more. */
export const allCallsEnded = () =>
  vi.waitFor(() => {
    if (callsUnderWay.size) throw new Error(`${callsUnderWay.size} calls are still under way.`)
  })
