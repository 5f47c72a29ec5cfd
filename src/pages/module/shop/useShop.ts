import { computed, reactive } from 'vue'
import { isSet } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { useLoad } from '@/norvane-df/useLoad'
import { onPullDownRefresh } from '@/shell'

export type OpenShop = ReturnType<typeof useShop>

/** The shop that a page shows, and whether the buyer follows it. */
export function useShop(id: string) {
  const record = useLoad(async () => (await $http('index.getActSellerInfo', {}, {}, [id])).data)
  const followed = useLoad(async () => (await $http('index.ifCollectShop', { sellerId: id })).data)
  onPullDownRefresh(() => followed.reload())

  return reactive({
    id,
    record,
    /** Asks again whether the buyer follows it. */
    lookAgain: followed.reload,
    /** Unknown at first. */
    isFollowed: computed(() => (followed.waiting ? undefined : isSet(followed.content))),
    banners: computed(() => (record.content?.sellerBannerList ?? []).map(({ bannerUrl }) => bannerUrl)),
  })
}
