import { isSameId } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { turnOnce } from '@/util/turnOnce'

/** Makes a used goods a favourite of the user, or gives it up. */
export const keepGoods = turnOnce(
  (goodsId, keeps) =>
    $http(keeps ? 'usedMine.insertGoodsFavoriteBrowse' : 'usedMine.cancelBuyerFavorite', {}, {}, [goodsId]),
  async goodsId => {
    const wanted = { favotiteGoodsStatus: '', goodsId, goodsIdList: null } as const
    const { rows } = await $http('usedMine.getGoodsBuyerFavoriteList', wanted, { pageNum: 1, pageSize: 1 })
    return rows.some(row => isSameId(row.goodsId, goodsId))
  },
)
