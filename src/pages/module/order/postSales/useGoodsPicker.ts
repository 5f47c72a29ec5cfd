import { reactive, ref, watch } from 'vue'
import type { AftersalesApplyGoods } from '@/api/records/aftersales'
import { $http } from '@/norvane-df/request'
import { useLoad } from '@/norvane-df/useLoad'
import { claim, type Application } from './application'
import type { PickedGoods } from './picking'

/** How many units can still be claimed. */
const unitsOf = (goods: AftersalesApplyGoods[]) =>
  goods.reduce((sum, { afterSalesAbleCount }) => sum + afterSalesAbleCount, 0)

/** The goods of an order that an application can be about. One specification may have been chosen beforehand. */
export function useGoodsPicker(form: Application, orderId: string, goodsSkuId: unknown) {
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
          id === item.goodsSkuId && buyerRealPrice === item.buyerRealPrice,
      )
      const [line] = place < 0 ? [] : claimed.splice(place, 1)
      const isWanted = form.lines.length ? line : item.goodsSkuId === Number(goodsSkuId)
      return { ...item, iss: Boolean(item.isAllowApply && isWanted), $applyCount: line?.claimedCount ?? 0 }
    })
  })
  // Not while they are loaded: on a slow network an earlier answer may come late.
  watch(
    () => load.content,
    goods => goods && takeOver(goods, form.amounts),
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

  /** Whether less can be claimed than when the page was opened: there is a new case about the order. */
  const isClaimed = async () => unitsOf(await ask()) < unitsOf(load.content ?? [])

  return reactive({ load, show, open, confirm, isClaimed })
}
