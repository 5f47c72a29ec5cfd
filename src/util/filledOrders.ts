import type { Arriving } from '@/api'
import type { OrderDetail, OrderInvented } from '@/api/records/order'

/** A big order of the list, with those lists that the back end may have left out. */
export const filledOrder = (order: Arriving<OrderInvented>): OrderInvented => ({
  ...order,
  inventedShopListDtos: (order.inventedShopListDtos ?? []).map(part => ({
    ...part,
    orderGoodsInfoDtoList: part.orderGoodsInfoDtoList ?? [],
  })),
})

/** The same of all that is known of an order. Where nothing is, its page offers to ask again. */
export const filledDetail = (order: Arriving<OrderDetail> | null): OrderDetail | null =>
  order && {
    ...order,
    orderDetailDtoList: (order.orderDetailDtoList ?? []).map(part => ({
      ...part,
      goodsInfoDTOList: part.goodsInfoDTOList ?? [],
    })),
  }
