import { computed, reactive, ref, watch } from 'vue'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import { useLoad } from '@/norvane-df/useLoad'
import { onEvent } from '@/shell'
import { activityQuery, filterQuery } from './search'
import type { SearchPage } from './useSearch'

/** What the results of a search can be narrowed down by. Only another place to look in brings other choices. */
export function useNarrowing({ search }: SearchPage) {
  const ext = useExtStore()
  const filters = useLoad(
    async () => (await $http('classify.screenList', filterQuery(search, ext.comprehensive))).data,
  )
  const activities = useLoad(
    async () => (await $http('index.getSearchActivityType', activityQuery(search))).data ?? [],
  )

  onEvent('_search_callback', () => filters.reload())

  /** Once there were none, their row doesn't come back. */
  const hadNone = ref(false)
  watch(
    () => activities.content,
    found => (hadNone.value ||= found?.length === 0),
  )

  return reactive({
    rankList: computed(() => filters.content?.rankList ?? []),
    /** For the drawer. */
    options: computed(() => ({
      goodsCategoryIdList: filters.content?.categoryList?.map(
        ({ goodsCategoryId: id, goodsCategoryName: name }) => ({
          id,
          name,
        }),
      ),
      brandList: filters.content?.brandList?.map(name => ({ id: name, name })),
    })),
    activities: computed(() =>
      activities.content && !hadNone.value
        ? [
            { id: '0', name: '活动商品' },
            ...activities.content.map(({ dictValue: id, dictLabel: name }) => ({ id, name })),
          ]
        : [],
    ),
    reload: () => Promise.all([filters.reload(), activities.reload()]),
  })
}
