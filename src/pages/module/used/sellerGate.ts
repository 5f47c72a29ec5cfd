import type { ApplymentState } from '@/api/records/secondhand'
import { renewProfile } from '@/norvane-df/attestation'
import { quietly } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { afterShow, type PageRoute } from '@/shell'

const finished = 'APPLYMENT_STATE_FINISHED'

/** The buyer may sell in the second-hand market: his payment account is there. */
export const isAuth = () => useUserStore().buyer.secWechatApplyStatus === finished

/** Looks whenever the calling part shows whether he may by now, if he has applied. */
export const awaitApproval = () =>
  afterShow(async () => {
    const { id, secWechatApplyStatus } = useUserStore().buyer
    if (!secWechatApplyStatus || isAuth()) return
    const info = await quietly('usedAuth.getBuyerInfo', {}, {}, [id ?? ''])
    if (info?.data?.secWechatApplyStatus === finished) await renewProfile()
  })

/** Where somebody is led who may not sell yet, by how far his application has got. */
export function resolveSellerAuthRoute(state?: ApplymentState | ''): PageRoute {
  if (!state) return '/pages/module/usedAuth/apply'
  if (state === 'APPLYMENT_STATE_CANCELED' || state === 'APPLYMENT_STATE_EDITTING')
    return { path: '/pages/module/usedAuth/apply', query: { update: 1 } }
  return '/pages/module/usedAuth/result'
}
