import { isSet } from '@/api/codes'
import type { GoodsDetail } from '@/api/records/goodsDetail'
import { $http } from '@/norvane-df/request'
import { events, showToast } from '@/shell'
import { orRenew } from '@/util/useActions'

type Favourable = Pick<GoodsDetail, 'goodsId' | 'isFavorite'>

export const isFavourite = ({ isFavorite }: Favourable) => isSet(isFavorite)

/** Puts a goods among the buyer's favourites, or takes it away. */
export async function turnFavourite(goods: Favourable) {
  const { goodsId } = goods
  const was = isFavourite(goods)
  const call = was ? $http('system.cancel', {}, {}, [goodsId]) : $http('system.favorite', { goodsId })
  await orRenew(call, () => lookAgain(goods))
  note(goods, !was)
  showToast(was ? '已取消收藏' : '收藏成功')
}

function note(goods: Favourable, kept: boolean) {
  goods.isFavorite = kept ? 1 : 0
  events.emit('goodsKept', goods.goodsId, kept)
}

/** It may be done all the same, or another phone have been first. */
async function lookAgain(goods: Favourable) {
  const { data } = await $http('bill.detail', { goodsId: goods.goodsId })
  note(goods, isFavourite(data))
}
