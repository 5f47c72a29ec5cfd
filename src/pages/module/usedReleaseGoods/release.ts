import type { SecondhandGoodsForm } from '@/api/records/listing'
import { ListingStatus } from '@/api/records/secondhand'
import { $http, RefusedCall } from '@/norvane-df/request'

/** Gives the step that puts a listing on sale. A new one whose answer has got lost isn't offered twice. */
export function newRelease() {
  let mayHaveArrived = false

  return async (listing: SecondhandGoodsForm) => {
    if (mayHaveArrived && (await isOnSale(listing))) return
    try {
      await $http('release.createRelease', listing, {}, [], '请求中...')
    } catch (failure) {
      mayHaveArrived = !listing.id && !(failure instanceof RefusedCall)
      throw failure
    }
  }
}

/** The user offers something with this text at this price. */
async function isOnSale({ title, salePrice }: SecondhandGoodsForm) {
  const wanted = { goodsTitle: title, goodsStatus: ListingStatus.onSale }
  const { rows } = await $http('releaseList.getSecGoodsInfoList', wanted, { pageNum: 1, pageSize: 10 })
  return rows.some(row => row.goodsTitle === title && Number(row.salePrice) === Number(salePrice))
}
