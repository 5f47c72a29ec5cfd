import type { AftersalesKind, AftersalesRecordEntry } from '@/api/records/aftersales'
import { reasonOf } from './caseKinds'

/** What has been said when something was done about a case, line by line. */
export function entryTexts(entry: AftersalesRecordEntry, kind: Partial<AftersalesKind>): string[] {
  const action = entry.operationAction ?? ''
  // Nobody has to give one.
  const applyRemark = entry.applyRemark ?? ''
  if (action === 'CREATE')
    return [`申请原因：${reasonOf(entry.aftersalesApplyReason, kind)}`, `申请说明：${applyRemark}`]
  if (action.includes('CANCEL')) return [`取消原因：${entry.cancelReason ?? ''}`]
  if (action === 'SELLER_CHECK_REFUSE' || action === 'PLATFORM_APPROVED') return [`审核说明：${applyRemark}`]
  if (action === 'CREATE_PLATFORM_APPROVE') return [`介入原因：${applyRemark}`]
  return [action.includes('CLOSE') ? `关闭原因：${applyRemark}` : applyRemark]
}

/** The packaged picture of somebody who has none: of the platform, or of anybody else. */
export const packagedAvatar = ({ operationAction }: AftersalesRecordEntry) =>
  operationAction?.includes('PLATFORM')
    ? '/static/module/customerService/avatar.png'
    : '/static/order/afterRecordAvatar.png'
