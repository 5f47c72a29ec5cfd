import type { Id } from '@/api'
import { router } from '@/norvane-df/router'
import { useExtStore } from '@/norvane-df/store'
import { back, buildRoute, pageStack } from '@/shell'
import { openShop } from '@/util/open'

/*
 * A buyer often looks at the goods of his list, or of a shop, one after the other. The buttons that lead there take him
 * back when he has come from there. Else page upon page would pile up for the back key.
 */

/** The page that the buyer has come from, as an address. */
function cameFrom(): string {
  const below = pageStack.at(-2)
  return below ? buildRoute(below.row.path, below.query) : ''
}

export function toPurchaseList() {
  if (cameFrom().startsWith('/pages/module/purchase/purchase_')) return void back()
  useExtStore().STE_REFRESH(true)
  void router.push('/pages/module/purchase/purchase_empty')
}

export function toShop(id: Id) {
  const isBelow = cameFrom() === buildRoute('/pages/module/shop/index', { id })
  void (isBelow ? back() : openShop(id))
}
