import { AftersalesType, type AftersalesApplyRequest } from '../../src/api/records/aftersales'
import { findAnnex } from '../account/uploads'
import { paged, refuse, Refusal, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { caseEntries, caseGoods, caseRecord, caseRow, claimableGoods } from '../records/caseRecord'
import { serviceCentres } from '../seed/serviceCentres'
import type { CaseLine } from '../trade/case'
import { takeStep } from '../trade/caseLife'
import {
  askPlatform,
  checkCase,
  claimableOf,
  findCase,
  findOwnCase,
  mostFor,
  openCase,
  type Claimable,
} from '../trade/cases'
import { searchCases } from '../trade/caseSearch'
import { spread, toCents } from '../trade/cents'
import type { ShopOrder } from '../trade/order'
import { ordersNamed } from '../trade/orderBook'

function checkPhotos(buyer: Buyer, ids: number[], isMissing: string) {
  if (!ids.length) refuse(isMissing)
  if (!ids.every(id => findAnnex(buyer.world, buyer, id))) refuse('照片已失效，请重新上传')
}

/** Some units of a specification that somebody complains of, and the cents that he asks for. */
interface Wanted {
  goodsSkuId: number
  count: number
  amount: number
}

const fits = ({ count, amount }: Wanted, line: Claimable) =>
  count <= line.count && amount <= mostFor(line, count).amount

/**
 * A line for each. An order can hold the same specification at two prices, and a request names only that: the cheapest
 * line that fits is the one that is meant, as long as the others find theirs.
 */
function linesFor<Line extends Claimable>(
  [first, ...others]: Wanted[],
  lines: Line[],
  isFit: typeof fits = () => true,
): Line[] | undefined {
  if (!first) return []
  const most = (line: Line) => mostFor(line, first.count).amount
  const fitting = lines
    .filter(line => line.line.sku.goodsSkuId === first.goodsSkuId && isFit(first, line))
    .sort((one, other) => most(one) - most(other))
  for (const line of fitting) {
    const left = lines.filter(other => other !== line)
    const found = linesFor(others, left, isFit)
    if (found) return [line, ...found]
  }
}

/** What is claimed of each order. The Kelbo come as one sum, and are divided by what each line can return. */
function claimsOf(orders: ShopOrder[], request: AftersalesApplyRequest): Map<ShopOrder, CaseLine[]> {
  const claimable = orders
    .flatMap(order => claimableOf(order).map(claim => ({ ...claim, order })))
    .filter(({ count }) => count > 0)
  const wanted = request.aftersalesGoodsList.map(({ goodsSkuId, goodsCount, applyAmount }): Wanted => ({
    goodsSkuId: Number(goodsSkuId),
    count: Number(goodsCount),
    amount: toCents(applyAmount),
  }))
  const chosen =
    linesFor(wanted, claimable, fits) ?? linesFor(wanted, claimable) ?? refuse('该商品不支持申请售后')
  const claims = wanted.map(({ count, amount }, index) => {
    const { order, line } = chosen[index]
    return { order, line, count, amount, most: mostFor(chosen[index], count).kelbo }
  })
  if (!claims.length) refuse('请选择售后商品')
  const sum = claims.reduce((total, { amount }) => total + amount, 0)
  if (sum !== toCents(request.applyAmount)) refuse('申请金额与商品不符')
  const shares = spread(
    request.returnBeanCount,
    claims.map(({ most }) => most),
  )
  const byOrder = new Map<ShopOrder, CaseLine[]>()
  for (const [index, { order, line, count, amount }] of claims.entries())
    byOrder.set(order, [...(byOrder.get(order) ?? []), { line, count, amount, kelbo: shares[index] }])
  return byOrder
}

/** Opens a case with each shop whose goods are complained of, or with none. */
function openCases(buyer: Buyer, request: AftersalesApplyRequest) {
  const orders = ordersNamed(buyer, request.orderId)
  if (orders.some(({ big }) => big.buyer !== buyer)) refuse('亲情号的订单由其本人申请售后')
  checkPhotos(buyer, request.annexIdList, '请上传照片')
  const said = {
    type: Number(request.aftersalesType) as AftersalesType,
    reason: request.aftersalesApplyReason || refuse('请选择售后原因'),
    remark: request.applyRemark.trim() || refuse('请填写申请说明'),
    photoIds: request.annexIdList,
  }
  const claims = [...claimsOf(orders, request)]
  for (const [order, lines] of claims) checkCase(order, { ...said, lines })
  for (const [order, lines] of claims) openCase(order, { ...said, lines })
}

/** The buyer's after-sales cases, from the application to the end. */
export const answers = {
  'order.allowApplyAftersalesGoods': ({ buyer, path: [orderId] }) => ({
    data: ordersNamed(buyer, orderId).flatMap(claimableOf).map(claimableGoods),
  }),

  'order.getActServiceProviderInfo': ({ path: [centreId] }) => ({
    msg: (serviceCentres.find(({ id }) => id === Number(centreId)) ?? refuse('服务中心不存在')).mobile,
  }),

  // What speaks against a case is told within a reply that has itself succeeded.
  'order.create': ({ buyer, body }) => {
    try {
      openCases(buyer, body)
      return { data: { code: '1', msg: '申请成功' } }
    } catch (refusal) {
      if (refusal instanceof Refusal) return { data: { code: '0', msg: refusal.message } }
      throw refusal
    }
  },

  'order.aftersales': ({ buyer, body, query }) => {
    const page = paged(searchCases(buyer, body), query)
    return { ...page, rows: page.rows.map(({ item, bond }) => caseRow(item, bond)) }
  },

  'order.aftersalesdetail': ({ buyer, path: [id] }) => {
    const { item, bond } = findCase(buyer, id)
    return { data: caseRecord(item, bond) }
  },
  'order.aftersalesgoods': ({ buyer, path: [id] }) => ({ data: caseGoods(findCase(buyer, id).item) }),
  'order.getAfterSalesRecord': ({ buyer, path: [id] }) => ({ data: caseEntries(findCase(buyer, id).item) }),

  'order.aftersalescancel': ({ buyer, body }) => {
    takeStep(findOwnCase(buyer, body.orderAftersalesId), 'cancel', '买家取消售后')
    return {}
  },
  'order.addPlatformIntervention': ({ buyer, body }) => {
    askPlatform(findOwnCase(buyer, body.orderAfterSalesId), body.remark)
    return {}
  },

  'aftersales.buyerDeliveryReturnGoods': ({ buyer, body }) => {
    const item = findOwnCase(buyer, body.orderAftersalesId)
    const parcels = body.directDeliveryLogistics
    if (!parcels.length) refuse('请填写邮寄信息')
    for (const parcel of parcels) {
      if (!parcel.logisticsCompanyNo || !parcel.logisticsCompany) refuse('请填写快递单号和快递公司')
      checkPhotos(buyer, parcel.annexIdForLogisticsList, '请上传邮寄面单照片')
      checkPhotos(buyer, parcel.annexIdForGoodsList, '请上传邮寄宝贝照片')
    }
    takeStep(item, 'sendBack')
    item.returned = parcels
    return {}
  },
  'aftersales.buyerAftersaleExchangeSign': ({ buyer, body }) => {
    const item = findOwnCase(buyer, body.orderAftersalesNo)
    if (item.type !== AftersalesType.exchange) refuse('售后单状态已变化，请刷新后重试')
    takeStep(item, 'finish')
    return {}
  },
} satisfies Answers
