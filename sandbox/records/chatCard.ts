/*
 * Makes the small cards that stand for a goods, a shop, an order or a case in a chat. Orders and
 * cases first become the line records that their own pages use, and the card then keeps a few
 * fields of each, so pictures and titles are the same in both places.
 */
import type { Id } from '../../src/api'
import type { ChatGoodsCard, ChatOrderCard, ChatStoreCard } from '../../src/api/records/chat'
import { writtenTime } from '../clock'
import type { Goods } from '../seed/catalogue'
import type { Shop } from '../seed/shops'
import type { Case } from '../trade/case'
import { toYuan } from '../trade/cents'
import type { ShopOrder } from '../trade/order'
import { caseGoods } from './caseRecord'
import { orderLine } from './orderRecord'

/**
 * Shows the catalogue's price, without the flash or member price of any buyer.
 */
export const chatGoodsCard = ({ goodsId, title, price, images, spuCode }: Goods): ChatGoodsCard => ({
  goodsId,
  title,
  shopPrice: price,
  imageUrl: images[0],
  spuCode,
})

export const chatStoreCard = ({ id, name, mainBusiness, services }: Shop): ChatStoreCard => ({
  sellerId: id,
  sellerNo: name,
  mainBusiness,
  serviceTagList: services.map(serviceTagName => ({ serviceTagName })),
})

/**
 * Names just the fields that a card reads, so the lines of orders and of cases both fit as they
 * are.
 */
type Lines = {
  goodsId: Id
  imageUrl: string
  goodsSpuCode: string
  goodsTitle: string
  goodsCount: number
}[]

/**
 * Adds up units: lines of 2 and 3 give 5, and no lines give 0. For a case these are the claimed
 * units, as `caseGoods` has already put them in place of the ordered ones.
 */
const cardGoods = (lines: Lines) => ({
  orderGoodsList: lines.map(({ goodsId, imageUrl, goodsSpuCode, goodsTitle }) => ({
    goodsId,
    goodsImageUrl: imageUrl,
    goodsSpuCode,
    goodsTitle,
  })),
  goodsCount: lines.reduce((sum, { goodsCount }) => sum + goodsCount, 0),
})

/** A shop's order, as it is sent into a chat and as the list shows it that one is chosen from. */
export const chatOrderCard = ({ no, times, lines, sums }: ShopOrder): ChatOrderCard => ({
  orderNo: no,
  createDate: writtenTime(times.created),
  ...cardGoods(lines.map(orderLine)),
  sellerRealAmount: toYuan(sums.payable),
})

/** The same of an after-sales case. */
export const chatCaseCard = (item: Case): ChatOrderCard => ({
  orderAftersalesNo: item.no,
  createDate: writtenTime(item.times.created),
  ...cardGoods(caseGoods(item)),
  sellerRealAmount: toYuan(item.lines.reduce((sum, { amount }) => sum + amount, 0)),
})
