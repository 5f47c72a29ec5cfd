import type { SecondhandGoodsForm } from '@/api/records/listing'
import { ListingStatus } from '@/api/records/secondhand'
import { $http, RefusedCall } from '@/norvane-df/request'
import { events, showModal, usePage, useStay } from '@/shell'
import { orRenew } from '@/util/useActions'
import { useLeaveWith } from '@/util/useLeaveWith'

const again = {
  content: '这个宝贝已经在卖了，还要再发布一个吗？',
  cancelText: '不用了',
  confirmText: '再发布',
}

/** Sends what is filled in of a listing, tells the lists that may show it, and closes the page. */
export function useSending(body: () => SecondhandGoodsForm) {
  const { goodsId, searchEdit } = usePage('/pages/module/usedReleaseGoods/publish').query
  // A refusal would find the page closed, and with it all that was filled in.
  const stay = useStay()
  const leaveWith = useLeaveWith()
  let isDone = false
  /** The answer to the last try has got lost: a new listing may be on sale already, and would be there twice. */
  let isUnsure = false

  function tellLists() {
    events.emit('updateReleaseGoodsList', { goodsId })
    if (searchEdit) events.emit('updateSearchReleaseGoodsList', { goodsId })
  }

  function finish(message: string) {
    isDone = true
    tellLists()
    leaveWith(message, { icon: 'success', after: 100 })
  }

  async function send(key: 'release.createRelease' | 'release.createGraft', message: string) {
    await stay(orRenew($http(key, body(), {}, [], '请求中...'), tellLists))
    finish(message)
  }

  async function publish() {
    const { id, title } = body()
    if (isUnsure && (await isOnSale(title)) && !(await showModal(again))) return finish('发布成功')
    try {
      await send('release.createRelease', '发布成功')
    } catch (failure) {
      isUnsure = !id && !(failure instanceof RefusedCall)
      throw failure
    }
  }

  return { publish, keep: () => send('release.createGraft', '保存成功'), isDone: () => isDone }
}

async function isOnSale(title?: string | null) {
  const filter = { goodsTitle: title, goodsStatus: `${ListingStatus.onSale}` as const }
  const { rows } = await $http('releaseList.getSecGoodsInfoList', filter, { pageNum: 1, pageSize: 10 })
  return rows.some(({ goodsTitle }) => goodsTitle === title)
}
