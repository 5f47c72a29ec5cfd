/*
 * Answers the calls around the purchase list: counting, showing, searching, adding, editing and
 * deleting. Changes go to the trade module, and `cartShop` turns carts into what the app receives.
 * The three adding calls share `add`, whether they bring one line or several. Goods of an
 * after-sales case come as a cart of their own through `listAgain`.
 */
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { caseCartShop, cartShop } from '../records/cartShop'
import { findCase, listAgain } from '../trade/cases'
import {
  addLines,
  cartsOf,
  changeCount,
  countLines,
  removeLines,
  reselect,
  type Cart,
} from '../trade/purchaseList'
import { findItem } from '../trade/shelves'

/** The carts with what of them fits the words. */
function search(buyer: Buyer, words = ''): Cart[] {
  const wanted = words.trim().toLowerCase()
  // Blank words count as no search and give the carts whole.
  if (!wanted) return cartsOf(buyer)
  return cartsOf(buyer).flatMap(cart => {
    const lines = cart.lines.filter(({ goodsSkuId }) => {
      // Relies on every line's specification being found; a line without an item would make the
      // destructuring throw.
      const { shelf, sku } = findItem(buyer.world, goodsSkuId)!
      const { title, spuCode } = shelf.goods
      // The words must occur as one run in this text, in this order. As the fields are joined by
      // spaces, a run may begin in the shop's name and end in the title.
      return `${cart.shop.name} ${title} ${spuCode} ${sku.skuName}`.toLowerCase().includes(wanted)
    })
    // A new cart object holds the fitting lines, so the cart from `cartsOf` keeps all of its own.
    // Carts without a hit drop out before paging.
    return lines.length ? [{ ...cart, lines }] : []
  })
}

export const answers = {
  'order.goodsSkuCount': ({ buyer }) => ({ data: { count: countLines(buyer) } }),

  'shopcart.shoppingcartAllList': ({ buyer }) => ({
    data: cartsOf(buyer).map(cart => cartShop(buyer, cart)),
  }),

  'shopcart.shoppingcartList': ({ buyer, query }) => {
    // The app sends the last page it has: 0 asks for page 1. That number goes back in every row,
    // to be sent with the next request.
    const next = Number(query.pageNum) + 1
    const page = paged(search(buyer, query.words), { ...query, pageNum: next })
    return { ...page, rows: page.rows.map(cart => ({ ...cartShop(buyer, cart), reslutPageNum: next })) }
  },

  'bill.shoppingcartAdd': ({ buyer, body }) => add(buyer, body),
  'bill.shoppingcartOften': ({ buyer, body }) => add(buyer, body),
  'bill.shoppingcartbatch': ({ buyer, body }) => add(buyer, ...body),

  'shopcart.shoppingcartEdit': ({ buyer, body }) => {
    changeCount(buyer, body)
    return {}
  },

  'shopcart.buyerShoppingcart': ({ buyer, body }) => {
    removeLines(buyer, body)
    return {}
  },

  'shopcart.remarkShoppingCart': ({ buyer, body }) => {
    // Refused before `reselect` is called, so the old line stays when nothing is chosen in its
    // place.
    if (!body.addGoodsList.length) refuse('请选择购买数量')
    reselect(buyer, body)
    return {}
  },

  'order.afterReplenishment': ({ buyer, query }) => {
    const cart = listAgain(findCase(buyer, query.aftersalesOrderId).item)
    // A case without a cart is answered by an empty object, not by a refusal.
    return { data: cart ? caseCartShop(buyer, cart) : {} }
  },

  // The sellers are reminded of what has run out. Buyers see nothing of it.
  'shopcart.replenishment': () => ({}),
} satisfies Answers

function add(buyer: Buyer, ...lines: Parameters<typeof addLines>[1]) {
  // Only a batch can be empty; the two single calls always pass one line.
  if (!lines.length) refuse('请选择购买数量')
  addLines(buyer, lines)
  return { msg: '已添加进货单' }
}
