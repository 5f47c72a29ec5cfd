/*
 * Opens an after-sales case, the shops bought from and goods like one that is off sale.
 */
import { examples } from '../../../sandbox/seed/examples'
import { AftersalesStage, AftersalesType } from '../../../src/api/records/aftersales'
import type { Stop } from '../stops'

export const stops: Stop[] = [
  {
    path: '/pages/module/purchase/after-purchase',
    // Only the sandbox knows the case, so the query is looked up when the stop opens. It asks for
    // a finished replenishment.
    query: sandbox =>
      sandbox.findCase({
        mobile: '13800000001',
        type: AftersalesType.replenishment,
        state: AftersalesStage.finished,
      }),
  },
  {
    path: '/pages/module/purchase/goodsLog',
    showing: 'shops',
    show: page => page.getByText('常购店铺').tap(),
  },
  {
    path: '/pages/module/purchase/sameGoods',
    query: {
      rank3Id: examples.offSale.categoryIds[2],
      name: examples.offSale.title,
      imgUrl: examples.offSale.images[0],
      price: examples.offSale.price,
      type: 0,
    },
  },
]
