import { onBeforeLeave, type PagePath } from '@/shell'

const orderList: PagePath = '/pages/module/order/order'

/** Before the calling page makes room for the order list, a new one or that below: what it shows may be out of date. */
export const onLeaveToOrderList = (step: () => void) =>
  onBeforeLeave(({ path }) => {
    if (path === orderList) step()
  })
