if (!globalThis.window) throw new Error('A test that opens pages is named "….page.test.ts".')

// Nothing is laid out here, so there is nowhere to scroll to, and nothing comes into sight.
Element.prototype.scrollTo ??= () => {}
Element.prototype.scrollBy ??= () => {}
Element.prototype.scrollIntoView ??= () => {}
Document.prototype.elementFromPoint ??= () => null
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
