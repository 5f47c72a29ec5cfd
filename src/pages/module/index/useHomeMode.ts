import { ref, shallowRef, watch } from 'vue'
import type { DynamicLink } from '@/api/records/link'
import { $http } from '@/norvane-df/request'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { afterShow, onEvent, onPullDownRefresh, onTabTap, scrollPageTo, switchTab, usePage } from '@/shell'
import { feed, findChannel, type HomeChannel, type HomeMode } from './channel'

/** What the home page shows to an approved buyer, and who may change that: the head, the page's own tab, and links. */
export function useHomeMode() {
  const page = usePage()
  const user = useUserStore()
  const ext = useExtStore()

  const type = ref<HomeMode>(2)
  const channel = shallowRef(feed)
  /** The channels on offer. */
  const navigator = shallowRef<DynamicLink[]>([])

  function changeType(mode: HomeMode) {
    if (!user.authFlag) return
    type.value = mode
    navigateHandle(mode === 2 ? feed : channel.value)
  }

  function navigateHandle(chosen: HomeChannel) {
    channel.value = chosen
    scrollPageTo(0, {}, page)
  }

  onTabTap(() => changeType(2))

  async function loadNavigation() {
    if (user.authFlag) navigator.value = (await $http('index.getNavigation')).data ?? []
  }
  afterShow(loadNavigation)
  onPullDownRefresh(loadNavigation)
  watch(() => user.authFlag, loadNavigation)

  // Links on any page ask for the live shows, or for a channel.
  onEvent('liveHasPopup', async isLive => {
    if (!isLive || !user.authFlag) return
    await switchTab('/pages/module/index/index')
    changeType(3)
  })

  watch([() => ext.navigator, navigator], async ([link]) => {
    // The channels may still be on their way.
    if (!link || (user.authFlag && !navigator.value.length)) return
    const item = navigator.value[findChannel(navigator.value, link)]
    // Taken out, so that the same link works again.
    ext.navigator = null
    if (!item) return
    await switchTab('/pages/module/index/index')
    type.value = 2
    navigateHandle(item)
  })

  return { type, channel, navigator, changeType, navigateHandle }
}
