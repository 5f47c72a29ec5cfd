import { vi } from 'vitest'
import './setup'

// The files of a worker share its window and the packages. The app's own modules begin anew with each of them.
vi.resetModules()

/** Says yes to all that a page asks of a message broker, and connects to none. `testWorker.ts` brings one that does. */
class QuietWorker {
  onmessage?: (event: { data: object }) => void

  postMessage([id]: [number]) {
    setTimeout(() => this.onmessage?.({ data: { type: 'answer', id } }))
  }

  terminate() {}
}
globalThis.Worker ??= QuietWorker as never

vi.mock = () => {
  throw new Error('A test that puts something in place of a module is named "….alone.test.ts".')
}
