import type { GoodsDetail } from '@/api/records/goodsDetail'
import { $http, RefusedCall } from '@/norvane-df/request'
import { showToast } from '@/shell'
import { openedGoods } from '@/util/openedGoods'

/**
 * The goods with this id, or with this number where there is no id; or that its seller has deleted it, be it by its last
 * specification.
 */
export async function loadGoods(goodsId: string, spuCode: string): Promise<GoodsDetail | 'deleted'> {
  const { data, msg } = await ask(goodsId, spuCode)
  if (data) return data !== 'deleted' && data.goodsSkuList?.length ? openedGoods(data) : 'deleted'
  showToast(msg)
  throw new RefusedCall({ msg })
}

async function ask(goodsId: string, spuCode: string) {
  try {
    return await $http('bill.detail', { goodsId, spuCode }, {}, [], '', false)
  } catch (failure) {
    if (Number(Object(failure).code) === -1) return { data: 'deleted' as const, msg: '' }
    showToast('商品信息获取失败')
    throw new RefusedCall(failure)
  }
}
