import { defineAsyncComponent, h, shallowRef, type Component } from 'vue'
import BodyLoading from './components/BodyLoading.vue'

/** A large part of a page whose code is fetched when the part is first shown. It is used as the part itself. */
export function lazyBody<Body extends Component>(loader: () => Promise<{ default: Body }>): Body {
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
