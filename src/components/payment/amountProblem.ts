import { is, type CodeOf } from '@/api/codes'
import { PaymentBizType } from '@/api/records/payment'
import { isAmount, money } from '@/util/money'

/** Why an amount can't be paid, in words for the buyer. What orders come to the back end knows itself. */
export function amountProblem(
  bizType: CodeOf<PaymentBizType>,
  amount: number | string,
  minAmount: number | string,
): string | undefined {
  if (is(bizType, PaymentBizType.orders)) return
  if (!isAmount(amount)) return '金额最大两位小数，且大于0'
  if (!money(amount).gt(0)) return '请输入大于0的金额'
  const isRecharge = is(bizType, PaymentBizType.recharge, PaymentBizType.otherRecharge)
  if (isRecharge && money(amount).lt(money(minAmount))) return `最低充值金额不能低于${minAmount}`
}
