import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { onlyOnce } from '@/util/onlyOnce'

interface Keeping {
  goodsId: Id
  keeps: boolean
}

/** Makes a used goods a favourite of the user, or gives it up. */
export const keepGoods = onlyOnce({
  async send({ goodsId, keeps }: Keeping) {
    const key = keeps ? 'usedMine.insertGoodsFavoriteBrowse' : 'usedMine.cancelBuyerFavorite'
    await $http(key, {}, {}, [goodsId])
    return true
  },
  async find({ goodsId, keeps }) {
    const wanted = { favotiteGoodsStatus: '', goodsId, goodsIdList: null } as const
    const { rows } = await $http('usedMine.getGoodsBuyerFavoriteList', wanted, { pageNum: 1, pageSize: 1 })
    return rows.some(row => isSameId(row.goodsId, goodsId)) === keeps || undefined
  },
  nameOf: ({ goodsId, keeps }) => `${goodsId} ${keeps}`,
})
