import { $tools } from '@/norvane-df/utils/tools'
import { events } from '@/shell'

/** Opens the samples of components. If the live sample lies below, its show goes on in a small window above them. */
export function floatLive() {
  $tools.routerTo('/pages/example/filter')
  setTimeout(() => events.emit('mxFloatLiveEvent', { eventName: 'mxFloat' }), 500)
}
