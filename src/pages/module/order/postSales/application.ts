import type { CodeOf } from '@/api/codes'
import type { AftersalesApplyGoods, AftersalesApplyRequest, AftersalesType } from '@/api/records/aftersales'
import type { UploadedAnnex } from '@/api/records/annex'
import type { OrderKey } from '@/api/records/order'
import { isAmount, money, parseMoney, total } from '@/util/money'
import { required, type Rules } from '@/util/form'
import { isRefund } from './caseKinds'
import type { PickedGoods } from './picking'

/** A goods that the buyer complains of, with what would come back for it: a copy of what was picked. */
interface ClaimLine extends AftersalesApplyGoods {
  claimedCount: number
  applyMaxAmount: string
  applyRefundBean: number
}

/** What the buyer fills in to open an after-sales case. */
export interface Application {
  aftersalesType: CodeOf<AftersalesType> | ''
  aftersalesApplyReason: string
  lines: ClaimLine[]
  applyRemark: string
  photos: UploadedAnnex[]
  /** What is asked for each line, as it was typed. */
  amounts: string[]
}

export const emptyApplication = (): Application => ({
  aftersalesType: '',
  aftersalesApplyReason: '',
  lines: [],
  applyRemark: '',
  photos: [],
  amounts: [],
})

function claimOf(goods: PickedGoods): ClaimLine {
  const { $applyCount, buyerRealPrice, buyerMaxRefundableAmount, goodsCount } = goods
  const claimedCount = Number($applyCount ?? 0)
  const amount = money(buyerRealPrice).times(claimedCount)
  const kelbo = Math.ceil((goods.useBeanCountAverage ?? 0) / goodsCount) * claimedCount
  return {
    ...goods,
    claimedCount,
    applyMaxAmount: parseMoney(
      amount.gt(money(buyerMaxRefundableAmount)) ? buyerMaxRefundableAmount : amount,
    ),
    applyRefundBean: Math.min(kelbo, goods.buyerMaxReturnBeanCount ?? 0),
  }
}

/** Takes over what has been picked, and asks for all that can come back for it. */
export function claim(form: Application, goods: PickedGoods[]) {
  form.lines = goods.filter(({ iss }) => iss).map(claimOf)
  form.amounts = form.lines.map(({ applyMaxAmount }) => applyMaxAmount)
}

/** Another kind of case has other reasons, and is told about anew. The first choice changes nothing else. */
export function changeType(form: Application, aftersalesType: CodeOf<AftersalesType>) {
  const isAnother = form.aftersalesType && form.aftersalesType !== aftersalesType
  if (isAnother) Object.assign(form, { aftersalesApplyReason: '', applyRemark: '', photos: [] })
  form.aftersalesType = aftersalesType
}

const isTooMuch = (amount: string, { applyMaxAmount }: ClaimLine) => money(amount).gt(applyMaxAmount)

/** Something that becomes an amount when the buyer types on. */
const isBegun = (text: string) => /^0?$|^\d+\.$/.test(text)

/** What is wrong with an amount while it is being typed. `most` goes into its place. */
export function amountProblem(text: string, line: ClaimLine): { problem: string; most?: string } | undefined {
  const most = line.applyMaxAmount
  if (isAmount(text))
    return isTooMuch(text, line) ? { problem: `申请金额不能为超过:${most}`, most } : undefined
  if (!isBegun(text)) return { problem: '申请金额必须为数字，最大两位小数' }
}

/** Only who asks for money says how much. All others get what has been calculated. */
const amountsOf = ({ aftersalesType, lines, amounts }: Application) =>
  isRefund(aftersalesType) ? amounts : lines.map(({ applyMaxAmount }) => applyMaxAmount)

/** The Kelbo of a line come back only with all of its money. */
const kelboOf = ({ applyMaxAmount, applyRefundBean }: ClaimLine, amount: string) =>
  amount === applyMaxAmount ? applyRefundBean : 0

/** What would come back: for each line, and in all. */
export function returnsOf(form: Application) {
  const amounts = amountsOf(form)
  const kelbo = form.lines.map((line, index) => kelboOf(line, amounts[index]))
  return {
    amounts,
    kelbo,
    amount: parseMoney(total(amounts)),
    allKelbo: kelbo.reduce((sum, count) => sum + count, 0),
  }
}

const withoutCount = (lines: ClaimLine[]) => lines.findIndex(({ claimedCount }) => !claimedCount)

/** In the order in which they are checked. */
export const applicationRules: Rules<Application> = {
  aftersalesType: [required('请选择售后类型')],
  aftersalesApplyReason: [required('请选择售后原因')],
  lines: [
    required('请选择售后商品'),
    {
      passes: lines => withoutCount(lines) < 0,
      message: lines => `选择的第${withoutCount(lines) + 1}件商品售后数量错误!`,
    },
  ],
  applyRemark: [required('请填写申请说明')],
  photos: [required('请上传照片')],
  amounts: [
    {
      passes: (_, form) => amountsOf(form).every(isAmount),
      message: '申请金额只能输入数字,最大两位小数',
    },
    {
      passes: (_, form) => !form.lines.some((line, index) => isTooMuch(amountsOf(form)[index], line)),
      message: '申请金额不能超过最大可退金额',
    },
  ],
}

export function requestOf({ orderId, orderNo }: OrderKey, form: Application): AftersalesApplyRequest {
  const { amounts, amount, allKelbo } = returnsOf(form)
  return {
    orderId,
    orderNo,
    aftersalesType: form.aftersalesType as CodeOf<AftersalesType>,
    aftersalesApplyReason: form.aftersalesApplyReason,
    applyRemark: form.applyRemark,
    applyAmount: amount,
    returnBeanCount: allKelbo,
    aftersalesGoodsList: form.lines.map(({ goodsId, goodsSkuId, claimedCount }, index) => ({
      goodsId,
      goodsSkuId,
      goodsCount: claimedCount,
      applyAmount: amounts[index],
    })),
    annexIdList: form.photos.map(({ id }) => id),
  }
}
