import { defineAsyncComponent } from 'vue'
import type { ComponentLoader } from '../table'

/** A component that is fetched when it is first needed; while the network is away, it is asked for again. */
export const lazily = (load: ComponentLoader) =>
  defineAsyncComponent({
    loader: load,
    onError: (_error, retry, _fail, attempts) => setTimeout(retry, Math.min(attempts, 10) * 1000),
  })
