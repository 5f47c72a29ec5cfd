import { defineAsyncComponent, h, shallowRef, type Component } from 'vue'
import BodyLoading from './components/BodyLoading.vue'

/** A body of the home page whose code is fetched when the body is first shown. */
export function lazyBody(loader: () => Promise<{ default: Component }>) {
  const retry = shallowRef<() => void>()
  return defineAsyncComponent({
    loader,
    loadingComponent: () => h(BodyLoading, { retry: retry.value }),
    delay: 50,
    onError(_error, fetchAgain) {
      retry.value = () => {
        retry.value = undefined
        fetchAgain()
      }
    },
  })
}
