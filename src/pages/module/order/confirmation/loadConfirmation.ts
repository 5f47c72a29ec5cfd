import type { ConfirmOrderData, ConfirmQuery } from '@/api/records/confirmation'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import { openedOrder } from './amounts'

/** What the page begins with. */
interface Confirmation {
  order: ConfirmOrderData
  /** Some of the goods have been taken off sale: nothing can be ordered. */
  isSoldOut?: boolean
}

export async function loadConfirmation(
  { data: items = [], sourceType }: Partial<ConfirmQuery>,
  tells?: 'never',
): Promise<Confirmation | null> {
  const isFromList = items.some(({ shoppingCartId }) => shoppingCartId)
  if (!isFromList) {
    const { data } = await $http('shopcart.buynow', items, {}, [], '', tells)
    return data && { order: openedOrder(data, { sourceType }) }
  }

  const { data: check } = await $http('shopcart.checkConfirm', items, {}, [], '', tells ?? false)
  const { isAllOfferGoods, buyerShoppingCartOrderDto, initDeductionAmount } = check ?? {}
  if (isAllOfferGoods && buyerShoppingCartOrderDto)
    return {
      order: openedOrder(buyerShoppingCartOrderDto, { sourceType, initDeductionAmount }),
      isSoldOut: true,
    }
  try {
    const { data } = await $http('shopcart.confirm', items, {}, [], '', tells)
    return data && { order: openedOrder(data, { sourceType }) }
  } catch (failure) {
    // The list may have changed. Whoever goes back to it is to see that.
    useExtStore().STE_REFRESH(true)
    throw failure
  }
}
