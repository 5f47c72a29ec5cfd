import type { Id } from '@/api'
import { isSet } from '@/api/codes'
import type { GoodsDetail } from '@/api/records/goodsDetail'
import { $http } from '@/norvane-df/request'
import { events, showToast } from '@/shell'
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

/** Puts a goods among the buyer's favourites, or takes it away. */
export async function turnFavourite(goods: Favourable) {
  const { goodsId } = goods
  const keeps = !isFavourite(goods)
  // Another phone may have been first.
  await orRenew(keep(goodsId, keeps), async () => {
    const isNow = await isKept(goodsId)
    note(goods, isNow)
    return isNow === keeps
  })
  note(goods, keeps)
  showToast(keeps ? '收藏成功' : '已取消收藏')
}

function note(goods: Favourable, keeps: boolean) {
  goods.isFavorite = keeps ? 1 : 0
  events.emit('goodsKept', goods.goodsId, keeps)
}
