import { inject, onMounted, onScopeDispose } from 'vue'
import { callSafely } from './callSafely'
import type { AppTypes } from './table'
import { loadingWindows, windowKey } from './windows'

type Events = AppTypes['events']
type EventName = keyof Events
type Handler<Name extends EventName> = (...payload: Events[Name]) => void

const handlers = new Map<EventName, Set<Handler<never>>>()

/** The app-wide event bus. Pages and components listen with `onEvent`, which ends with them. */
export const events = {
  on<Name extends EventName>(name: Name, handler: Handler<Name>) {
    const listening = handlers.get(name) ?? new Set()
    handlers.set(name, listening.add(handler))
    return () => events.off(name, handler)
  },
  once<Name extends EventName>(name: Name, handler: Handler<Name>) {
    const off = events.on(name, (...payload) => {
      off()
      handler(...payload)
    })
    return off
  },
  off<Name extends EventName>(name: Name, handler: Handler<Name>) {
    handlers.get(name)?.delete(handler)
  },
  emit<Name extends EventName>(name: Name, ...payload: Events[Name]) {
    for (const { missed } of loadingWindows()) missed.push({ name, payload })
    // A copy: listeners come and go while they are called.
    for (const handler of Array.from(handlers.get(name) ?? [])) {
      callSafely(handler as Handler<Name>, ...payload)
    }
  },
}

/**
 * Listens for as long as the calling component lives. Overlay windows get copies of the payload, and first what was
 * sent while their code was loading.
 */
export function onEvent<Name extends EventName>(name: Name, handler: Handler<Name>) {
  const window = inject(windowKey, undefined)
  const hear: Handler<Name> = (...payload) => handler(...(window ? copyOf(payload) : payload))
  onScopeDispose(events.on(name, hear))
  onMounted(() => {
    for (const event of window?.missed ?? []) {
      if (event.name === name) callSafely(hear, ...(event.payload as Events[Name]))
    }
  })
}

const copyOf = <Payload>(payload: Payload): Payload => JSON.parse(JSON.stringify(payload))
