import { refuse, type Answers } from '../answer'
import { goodsDetail, stockAndPrice } from '../goodsDetail'
import { findShelf } from '../trade/shelves'

/** A goods that its seller has deleted is refused; one off sale says so itself. */
export const goodsAnswers = {
  'bill.detail': ({ world, buyer, query }) => {
    const shelf = findShelf(world, query.goodsId, query.spuCode)
    if (!shelf || shelf.status === 'deleted') refuse('商品已删除')
    return { data: goodsDetail(buyer, shelf) }
  },

  'bill.getSkuStockAndPrice': ({ world, buyer, query }) => ({
    data: stockAndPrice(buyer, findShelf(world, query.goodsId) ?? refuse('商品不存在')),
  }),
} satisfies Answers
