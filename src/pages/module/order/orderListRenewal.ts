import { events, onBeforeLeave, type PagePath } from '@/shell'

const orderList: PagePath = '/pages/module/order/order'

/** An order list that the calling page leads to starts anew, also one that lies below. */
export const renewOrderListOnLeave = () =>
  onBeforeLeave(({ path }) => {
    if (path === orderList) events.emit('initOrderData')
  })
