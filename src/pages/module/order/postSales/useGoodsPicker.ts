import { reactive, ref, watch } from 'vue'
import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { useLoad } from '@/norvane-df/useLoad'
import type { useForm } from '@/util/form'
import { claim, type Application } from './application'
import type { PickedGoods } from './picking'

/** The goods of an order that an application can be about. One specification may have been chosen beforehand. */
export function useGoodsPicker(
  { form, takeRecord }: Pick<ReturnType<typeof useForm<Application>>, 'form' | 'takeRecord'>,
  isDoubted: () => boolean,
  orderId: Id,
  goodsSkuId?: Id,
) {
  const show = ref(false)
  /** Which of the goods the application is about, by their places. */
  let taken: boolean[] = []

  const ask = async () => (await $http('order.allowApplyAftersalesGoods', {}, {}, [orderId])).data ?? []

  const load = useLoad(async () => {
    const goods = await ask()
    // An application that was interrupted by the end of a login has its goods already.
    const claimed = [...form.lines]
    return goods.map((item): PickedGoods => {
      // An order can hold the same goods twice, at two prices.
      const place = claimed.findIndex(
        ({ goodsSkuId: id, buyerRealPrice }) =>
          isSameId(id, item.goodsSkuId) && buyerRealPrice === item.buyerRealPrice,
      )
      const [line] = place < 0 ? [] : claimed.splice(place, 1)
      const isWanted = form.lines.length ? line : isSameId(item.goodsSkuId, goodsSkuId)
      return { ...item, iss: Boolean(item.isAllowApply && isWanted), $applyCount: line?.claimedCount ?? 0 }
    })
  })
  // Not while they are loaded: on a slow network an earlier answer may come late.
  watch(
    () => load.content,
    goods => {
      if (!goods) return
      const isChosen = form.lines.length > 0
      // What may have been sent already stays: if it has arrived, nothing of it can be claimed any more.
      if (isDoubted()) taken = goods.map(({ iss }) => Boolean(iss))
      else takeOver(goods, form.amounts)
      // What the user has chosen himself may be other goods than those that he has come for now: he is told of it.
      takeRecord(isChosen ? {} : { lines: form.lines, amounts: form.amounts })
    },
    { flush: 'sync' },
  )

  function takeOver(goods: PickedGoods[], amounts: string[] = []) {
    taken = goods.map(({ iss }) => Boolean(iss))
    claim(form, goods)
    if (amounts.length === form.lines.length) form.amounts = amounts
  }

  /** What was ticked without "确定" is forgotten. */
  async function open() {
    if (!load.content) await load.reload()
    load.content?.forEach((item, place) => (item.iss = taken[place]))
    show.value = true
  }

  function confirm() {
    takeOver(load.content ?? [])
    show.value = false
  }

  /** Less may be left to claim than was known. Who opens the picker waits for it. */
  function renew() {
    load.content = undefined
    return load.reload()
  }

  return reactive({ load, show, ask, open, confirm, renew })
}
