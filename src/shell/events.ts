import { inject, onScopeDispose } from 'vue'
import { callSafely } from './callSafely'
import { windowKey } from './windows'

type Handler = (payload: never) => void

const handlers = new Map<string, Set<Handler>>()

/** The app-wide event bus. Pages and components listen with `onEvent`, which ends with them. */
export const events = {
  on(name: string, handler: Handler) {
    const listening = handlers.get(name) ?? new Set()
    handlers.set(name, listening.add(handler))
    return () => events.off(name, handler)
  },
  once(name: string, handler: Handler) {
    const off = events.on(name, (payload: never) => {
      off()
      handler(payload)
    })
    return off
  },
  off(name: string, handler: Handler) {
    handlers.get(name)?.delete(handler)
  },
  emit(name: string, payload?: unknown) {
    // A copy: listeners come and go while they are called.
    for (const handler of Array.from(handlers.get(name) ?? [])) {
      callSafely(handler, payload as never)
    }
  },
}

/** Listens for as long as the calling component lives. Overlay windows get copies of the payload. */
export function onEvent<Payload = void>(name: string, handler: (payload: Payload) => void) {
  const insideWindow = inject(windowKey, undefined)
  const off = events.on(name, (payload: Payload) => handler(insideWindow ? copyOf(payload) : payload))
  onScopeDispose(off)
}

const copyOf = <Payload>(payload: Payload): Payload =>
  payload === undefined ? payload : JSON.parse(JSON.stringify(payload))
