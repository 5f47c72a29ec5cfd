import type { SecondhandGoodsForm } from '@/api/records/listing'
import { ListingStatus } from '@/api/records/secondhand'
import { $http } from '@/norvane-df/request'

/**
 * Gives the step that puts a listing on sale. A new one whose answer has got lost isn't offered twice: it is there if a
 * listing with this text at this price has come since the first try. Its seller may have offered such a goods before.
 */
export function newRelease() {
  const onSaleBefore = new Map<string, number[]>()

  return async (listing: SecondhandGoodsForm) => {
    if (!listing.id) {
      const key = `${Number(listing.salePrice)} ${listing.title}`
      const alike = await alikeOnSale(listing)
      const before = onSaleBefore.get(key) ?? alike
      if (alike.some(id => !before.includes(id))) return
      onSaleBefore.set(key, before)
    }
    await $http('release.createRelease', listing, {}, [], '请求中...')
  }
}

/** The ids of what the user offers with this text at this price. */
async function alikeOnSale({ title, salePrice }: SecondhandGoodsForm) {
  const wanted = { goodsTitle: title, goodsStatus: ListingStatus.onSale }
  const { rows } = await $http('releaseList.getSecGoodsInfoList', wanted, { pageNum: 1, pageSize: 50 })
  return rows
    .filter(row => row.goodsTitle === title && Number(row.salePrice) === Number(salePrice))
    .map(({ goodsId }) => goodsId)
}
