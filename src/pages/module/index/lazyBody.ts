import { defineAsyncComponent, type Component } from 'vue'
import { showModal } from '@/shell'
import BodyLoading from './components/BodyLoading.vue'

/** A body of the home page whose code is fetched when the body is first shown. */
export const lazyBody = (loader: () => Promise<{ default: Component }>) =>
  defineAsyncComponent({
    loader,
    loadingComponent: BodyLoading,
    delay: 50,
    onError: (_error, retry) =>
      void showModal({ content: '网络不佳，请重试', confirmText: '重试', showCancel: false }).then(retry),
  })
