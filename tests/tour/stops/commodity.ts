/*
 * Opens the pages of single goods with values from the seeded examples, so that a change of the
 * seeds carries over. Each example stands for a state of the goods page; for the deleted goods,
 * `openStop` expects `bill.detail` to be refused and reports no fault for it.
 */
import { examples } from '../../../sandbox/seed/examples'
import type { Stop } from '../stops'

export const stops: Stop[] = [
  {
    path: '/pages/module/commodity/goods-Specifications',
    query: { id: examples.memberPrice.goodsId },
  },
  { path: '/pages/module/commodity/goods-detail', query: { id: examples.special.goodsId } },
  {
    path: '/pages/module/commodity/goods-detail',
    showing: 'a deleted goods',
    query: { id: examples.deleted.goodsId },
    refused: 'bill.detail',
  },
  {
    path: '/pages/module/commodity/goods-detail',
    showing: 'a goods off sale',
    query: { id: examples.offSale.goodsId },
  },
  {
    path: '/pages/module/commodity/goods-detail',
    showing: 'coupons',
    query: { id: examples.twelveCoupons.goodsId },
    async show(page) {
      await page.getByText('领券', { exact: true }).tap()
      // Several coupons can match, so the wait is for the first.
      await page.getByText('立即领取').first().waitFor()
    },
  },
  {
    path: '/pages/module/commodity/collectionGoods',
    query: {
      sellerId: examples.special.shop.id,
      imgUrl: examples.special.images[0],
      name: examples.special.title,
      price: examples.special.price,
      isSpecialOffer: true,
    },
  },
]
