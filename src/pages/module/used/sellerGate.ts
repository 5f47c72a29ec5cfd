import type { ApplymentState } from '@/api/records/secondhand'
import { useUserStore } from '@/norvane-df/store'
import type { PageRoute } from '@/shell'

/** The buyer may sell in the second-hand market: his payment account is there. */
export const isAuth = () => useUserStore().buyer.secWechatApplyStatus === 'APPLYMENT_STATE_FINISHED'

/** Where somebody is led who may not sell yet, by how far his application has got. */
export function resolveSellerAuthRoute(state?: ApplymentState | ''): PageRoute {
  if (!state) return '/pages/module/usedAuth/apply'
  if (state === 'APPLYMENT_STATE_CANCELED' || state === 'APPLYMENT_STATE_EDITTING')
    return { path: '/pages/module/usedAuth/apply', query: { update: 1 } }
  return '/pages/module/usedAuth/result'
}
