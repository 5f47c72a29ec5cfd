import type { AftersalesOrder } from '@/api/records/aftersales'
import { router } from '@/norvane-df/router'

/** Shows all that has happened to a case. */
export const openRecord = ({ orderAftersalesId, aftersalesType, aftersalesProcessType }: AftersalesOrder) =>
  router.push({
    path: '/pages/module/order/postSales/aftersale-record',
    query: { orderAftersalesId, aftersalesType, aftersalesProcessType },
  })
