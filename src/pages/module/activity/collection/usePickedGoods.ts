import { computed } from 'vue'
import type { PickedGoodsQuery, PickedPlace } from '@/api/records/campaign'
import { brandFilter } from '@/components/browse/filters'
import { unsorted } from '@/components/browse/sorting'
import { useSearchableList } from '@/components/browse/useSearchableList'
import { $http } from '@/norvane-df/request'
import { useLoad } from '@/norvane-df/useLoad'

/** Hand-picked goods by category, words, order and filter. `toStart` brings the buyer back to the first of them. */
export function usePickedGoods(toStart: () => void) {
  const goods = useSearchableList(
    (page, query: PickedGoodsQuery) =>
      $http('findGoods.listObjects', { ...query, words: query.words.trim(), ...page }),
    {
      pageSize: 10,
      key: 'goodsId',
      endsBy: 'lastPage',
      wanted: { rank1Id: '', rank2Id: '', words: '', ...brandFilter.empty },
      filter: brandFilter,
      toStart,
    },
  )

  const ranks = useLoad(async () => (await $http('findGoods.getGoodGoodsRankList')).data ?? [])
  const secondRank = computed(
    () => ranks.content?.find(({ rank1Id }) => rank1Id === goods.wanted.rank1Id)?.children ?? [],
  )

  /** Another category begins without order and filter, but the words stay. */
  function chooseSecond(rank2Id: PickedPlace['rank2Id'] = '') {
    goods.sorting = unsorted
    return goods.restart({ rank2Id, ...brandFilter.empty })
  }

  /** Its first child is chosen with it, if there is any. */
  function chooseFirst(rank1Id: PickedPlace['rank1Id']) {
    goods.wanted.rank1Id = rank1Id
    return chooseSecond(secondRank.value[0]?.rank2Id)
  }

  const brands = useLoad(async ({ rank1Id, rank2Id, words }: PickedPlace) => {
    const { data } = await $http('findGoods.getBrandList', { rank1Id, rank2Id, words: words.trim() })
    return (data ?? []).map(name => ({ id: name, name }))
  })

  return { goods, ranks, secondRank, chooseFirst, chooseSecond, brands }
}
