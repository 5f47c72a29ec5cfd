import type { AftersalesApplyRequest, AftersalesType } from '../../src/api/records/aftersales'
import { findAnnex } from '../account/uploads'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import type { CaseLine } from './case'
import { checkCase, claimableOf, mostFor, openCase, type Claimable } from './cases'
import { spread, toCents } from './cents'
import type { ShopOrder } from './order'
import { ordersNamed } from './orderBook'

export function checkPhotos(buyer: Buyer, ids: number[], isMissing: string) {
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
export function openCases(buyer: Buyer, request: AftersalesApplyRequest) {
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
