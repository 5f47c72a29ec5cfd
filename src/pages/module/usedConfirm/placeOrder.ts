import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { SecondhandOrderForm } from '@/api/records/secondhandOrder'
import { $http } from '@/norvane-df/request'
import { onlyOnce, type Doubts } from '@/util/onlyOnce'

interface Purchase {
  form: SecondhandOrderForm
  /** The orders that waited for the buyer's payment before, if they could be asked for. */
  unpaid: Promise<Id[] | undefined>
}

/** They outlast the page: of the last piece, whoever opens it again finds none left but his own. */
const doubts: Doubts = {}

const nameOf = ({ goodsId, goodsCount, receivingAddressId }: SecondhandOrderForm) =>
  `${goodsId} ${goodsCount} ${receivingAddressId}`

/** The buyer may have ordered this goods without knowing. */
export const mayBeOrdered = (goodsId: Id) => Object.keys(doubts).some(name => name.startsWith(`${goodsId} `))

async function unpaidOrders() {
  const wanted = { goodsTitle: '', orderStatus: 'wait_pay', orderId: '' } as const
  return (await $http('bought.getSecBuyOrderList', wanted, { pageNum: 1, pageSize: 50 })).rows
}

export const unpaidIds = async (): Promise<Id[]> => (await unpaidOrders()).map(({ id }) => id)

/** Places an order, and tells how it is paid. */
export const placeOrder = onlyOnce(
  {
    send: async ({ form }: Purchase) => (await $http('usedConfirm.createOrder', form)).data,
    mark: async ({ unpaid }) => (await unpaid) ?? unpaidIds(),
    async find({ form: { goodsId, goodsCount } }, before) {
      const order = (await unpaidOrders()).find(
        ({ id, ...ordered }) =>
          isSameId(ordered.goodsId, goodsId) &&
          Number(ordered.goodsCount) === goodsCount &&
          !before.some(known => isSameId(known, id)),
      )
      return order && { orderId: order.id, orderNo: order.orderNo }
    },
    nameOf: ({ form }) => nameOf(form),
  },
  doubts,
)
