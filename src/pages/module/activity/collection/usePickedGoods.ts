import { computed, reactive, ref } from 'vue'
import type { PickedPlace } from '@/api/records/campaign'
import { filterForms } from '@/components/browse/filters'
import { unsorted } from '@/components/browse/sorting'
import { $http } from '@/norvane-df/request'
import { useList } from '@/norvane-df/useList'
import { useLoad } from '@/norvane-df/useLoad'

const { empty } = filterForms.goodsOfBrand

/** Hand-picked goods by category, words, order and filter. `toStart` brings the buyer back to the first of them. */
export function usePickedGoods(toStart: () => void) {
  const ranks = useLoad(async () => (await $http('findGoods.getGoodGoodsRankList')).data ?? [])
  const place = reactive<PickedPlace>({ rank1Id: '', rank2Id: '', words: '' })
  const secondRank = computed(
    () => ranks.content?.find(({ rank1Id }) => rank1Id === place.rank1Id)?.children ?? [],
  )

  const sorting = ref(unsorted)
  const filter = ref({ ...empty })
  const goods = useList((page, query) => $http('findGoods.listObjects', { ...query, ...page }), {
    pageSize: 10,
    key: 'goodsId',
    endsBy: 'lastPage',
    query: () => ({ ...place, ...filter.value, ...sorting.value.order }),
  })

  function restart() {
    place.words = place.words.trim()
    toStart()
    void goods.reload()
  }

  /** Another category begins without order and filter, but the words stay. */
  function chooseSecond(id: PickedPlace['rank2Id'] = '') {
    place.rank2Id = id
    sorting.value = unsorted
    filter.value = { ...empty }
    restart()
  }

  /** Its first child is chosen with it, if there is any. */
  function chooseFirst(id: PickedPlace['rank1Id']) {
    place.rank1Id = id
    chooseSecond(secondRank.value[0]?.rank2Id)
  }

  const brands = useLoad(async (where: PickedPlace) => {
    const { data } = await $http('findGoods.getBrandList', where)
    return (data ?? []).map(name => ({ id: name, name }))
  })

  return {
    ranks,
    place,
    secondRank,
    sorting,
    filter,
    goods,
    restart,
    chooseFirst,
    chooseSecond,
    brands,
    loadBrands: () => brands.load({ ...place }),
  }
}
