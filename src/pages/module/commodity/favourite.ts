import { isSet } from '@/api/codes'
import type { GoodsDetail } from '@/api/records/goodsDetail'
import { $http } from '@/norvane-df/request'
import { events, showToast } from '@/shell'

type Favourable = Pick<GoodsDetail, 'goodsId' | 'isFavorite'>

export const isFavourite = ({ isFavorite }: Favourable) => isSet(isFavorite)

/** Puts a goods among the buyer's favourites, or takes it away. */
export async function turnFavourite(goods: Favourable) {
  const { goodsId } = goods
  const was = isFavourite(goods)
  if (was) await $http('system.cancel', {}, {}, [goodsId])
  else await $http('system.favorite', { goodsId })
  goods.isFavorite = was ? 0 : 1
  events.emit('goodsKept', Number(goodsId), !was)
  showToast(was ? '已取消收藏' : '收藏成功')
}
