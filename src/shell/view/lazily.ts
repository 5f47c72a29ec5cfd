import { defineAsyncComponent } from 'vue'
import type { LoadedComponent } from '../table'

/**
 * A component that is fetched when it is first needed; while the network is away, it is asked for again. `tell` is
 * called once, for what somebody waits for.
 */
export const lazily = (load: () => Promise<LoadedComponent | undefined>, tell = () => {}) =>
  defineAsyncComponent({
    loader: load as () => Promise<LoadedComponent>,
    onError(_error, retry, _fail, attempts) {
      if (attempts === 1) tell()
      setTimeout(retry, Math.min(attempts, 10) * 1000)
    },
  })
