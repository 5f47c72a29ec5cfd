import type { Arriving, Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { AftersalesOrder } from '@/api/records/aftersales'
import type { ChatOrderCard } from '@/api/records/chat'
import type { OrderDetail, OrderGoodsInfo } from '@/api/records/order'

const linesOf = (lines: Partial<OrderGoodsInfo>[]) => ({
  orderGoodsList: lines.map(({ goodsId = 0, imageUrl, goodsSpuCode = '', goodsTitle = '' }) => ({
    goodsId,
    goodsImageUrl: imageUrl,
    goodsSpuCode,
    goodsTitle,
  })),
  goodsCount: lines.reduce((sum, { goodsCount = 0 }) => sum + Number(goodsCount), 0),
  sellerRealAmount: lines[0]?.sellerRealAmount,
})

/** An order as it is sent to a seller. One that waits for payment also holds the parts of other shops. */
export function cardOfOrder(
  { orderNo, createDate, orderDetailDtoList }: Partial<Arriving<OrderDetail>>,
  sellerId?: Id,
): ChatOrderCard {
  const parts = orderDetailDtoList ?? []
  const part = parts.find(shop => isSameId(shop.sellerId, sellerId)) ?? parts[0]
  return {
    orderType: 'order',
    orderNo,
    createDate: createDate ?? '',
    ...linesOf(part?.goodsInfoDTOList ?? []),
  }
}

/** The same of an after-sales case. */
export const cardOfCase = ({
  orderAftersalesNo,
  createDate,
  aftersalesOrderGoodsInfoDtoList,
}: AftersalesOrder): ChatOrderCard => ({
  orderType: 'after',
  orderAftersalesNo,
  createDate,
  ...linesOf(aftersalesOrderGoodsInfoDtoList ?? []),
})
