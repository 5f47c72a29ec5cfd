import type { Id } from '@/api'
import { isSameId, isSet } from '@/api/codes'
import type { GoodsDetail } from '@/api/records/goodsDetail'
import { $http } from '@/norvane-df/request'
import { events, onEvent, showToast } from '@/shell'
import { turnOnce } from '@/util/turnOnce'
import { orRenew } from '@/util/useActions'

type Favourable = Pick<GoodsDetail, 'goodsId' | 'isFavorite'>

export const isFavourite = ({ isFavorite }: Favourable) => isSet(isFavorite)

const isKept = async (goodsId: Id) => isFavourite((await $http('bill.detail', { goodsId })).data)

const keep = turnOnce(
  (goodsId, keeps) =>
    keeps ? $http('system.favorite', { goodsId }) : $http('system.cancel', {}, {}, [goodsId]),
  isKept,
)

/** Shows what the buyer makes of a goods, here or on another page. */
export function useFavourite(goods: () => Favourable) {
  onEvent('goodsKept', (id, keeps) => {
    if (isSameId(id, goods().goodsId)) goods().isFavorite = keeps ? 1 : 0
  })
}

/** Puts a goods among the buyer's favourites, or takes it away. */
export async function turnFavourite(goods: Favourable) {
  const { goodsId } = goods
  const keeps = !isFavourite(goods)
  // Another phone may have been first.
  await orRenew(keep(goodsId, keeps), async () => {
    const isNow = await isKept(goodsId)
    events.emit('goodsKept', goodsId, isNow)
    return isNow === keeps
  })
  events.emit('goodsKept', goodsId, keeps)
  showToast(keeps ? '收藏成功' : '已取消收藏')
}
