/*
 * Defines the switches that play everyone but the buyer in trade: shops that change goods or ship,
 * a cashier that settles payments, a clock that jumps ahead. Each one gets the world and its
 * input, finds the buyer by mobile where one is concerned, picks an order or case, and passes it
 * to the module that owns the rules. Little is decided here; reopenOrders is the exception, as it
 * writes to orders directly. Where nothing suits, found throws, so a switch doesn't end quietly
 * without effect.
 */
import { AftersalesStage, AftersalesType } from '../../src/api/records/aftersales'
import { BuyerOrderStatus, OrderType } from '../../src/api/records/order'
import { SellerType } from '../../src/api/records/seller'
import { buyerOf } from '../account/accounts'
import { flashSaleAt } from '../seed/promotions'
import { examples } from '../seed/examples'
import { moveTime, now } from '../clock'
import { fullList } from '../seed/purchaseLists'
import { findShop } from '../seed/shops'
import { checkRecord, defineSwitch } from '../switch'
import type { World } from '../world'
import { mayTake, takeStep, type CaseStep } from './caseLife'
import { casesOf } from './cases'
import { closedShops, marketRules } from './market'
import type { ShopOrder } from './order'
import { ordersOf } from './orderBook'
import { cancelOrder, expectPayment, may, payableUntil, payOrder, receiveOrder, shipOrder } from './orderLife'
import { settlePayment } from './payments'
import { decideDraw } from './prizes'
import { replaceList } from './purchaseList'
import { closeRaffle, findRaffle } from './raffles'
import { findShelf, type Shelf, type ShelfSku } from './shelves'
import { giftStock } from './shopOffers'

const { ordinary } = examples
const mobile = '13800000001'

/** What a shop can change of its goods, and of its specifications: all of them, or the one with a number. */
interface GoodsChange {
  spuCode: string
  skuCode?: string
  /**
   * Applies to the goods as a whole, even when skuCode names a single specification.
   */
  status?: Shelf['status']
  /**
   * New values, not differences: a stock of 5 replaces whatever was there.
   */
  change?: Partial<Pick<ShelfSku, 'stock' | 'startWholesale' | 'shopPrice' | 'isRemoved'>>
}

/** How that is written. */
const changeable = { stock: 0, startWholesale: 1, shopPrice: 9.9, isRemoved: true }

/**
 * The keys are also the type of OrderMove's step, the choices of moveOrder and part of its
 * description, and may must know each of them. moveOrder calls every step with the order and a
 * number of parcels. The wrappers around payOrder and cancelOrder drop that number, which would
 * otherwise arrive as the way of payment or the reason.
 */
const orderSteps = {
  pay: (order: ShopOrder) => payOrder(order, 'wechat'),
  ship: shipOrder,
  receive: receiveOrder,
  cancel: (order: ShopOrder) => cancelOrder(order, '商家取消订单'),
}

/**
 * Without a sellerType every kind of seller matches, but without an orderType only ordinary orders
 * do.
 */
interface WantedOrder {
  mobile: string
  status: BuyerOrderStatus
  sellerType?: SellerType
  orderType?: OrderType
}

interface OrderMove {
  mobile: string
  step: keyof typeof orderSteps
  orderNo?: string
  parcels?: number
}

/**
 * Each optional field that is left out matches every case.
 */
interface WantedCase {
  mobile: string
  type?: AftersalesType
  state?: AftersalesStage
  sellerType?: SellerType
}

interface CaseMove {
  mobile: string
  step: CaseStep
  orderAftersalesNo?: string
  remark?: string
}

/**
 * Turns a search without result into an error, so that the callers can use what they get without a
 * check of their own.
 */
const found = <Item>(item: Item | undefined): Item => {
  if (!item) throw new Error('There is none that allows this.')
  return item
}

/**
 * Works on the orders of single shops, each with its own deadline, and puts the earliest first;
 * nextDeadline relies on that. flatMap makes a new array, so sorting doesn't disturb the buyer's
 * own list.
 */
const ordersToPay = (world: World, owner: string) =>
  ordersOf(buyerOf(world, owner))
    .flatMap(big => big.orders)
    .filter(order => may(order, 'pay'))
    .sort((one, other) => payableUntil(one) - payableUntil(other))

/** What happens to goods, orders and cases without the buyer. */
export const tradeSwitches = {
  exampleGoods: defineSwitch(
    'Read the numbers of goods of every kind, such as one that is sold out.',
    {},
    () =>
      Object.fromEntries(
        Object.entries(examples).map(([kind, { goodsId, spuCode, title }]) => [
          kind,
          { goodsId, spuCode, title },
        ]),
      ),
  ),
  changeGoods: defineSwitch(
    'Put a goods "on sale" or "off sale", or let it be "deleted". Change the stock, startWholesale, shopPrice or isRemoved of its specifications, or of the one with the number skuCode.',
    { spuCode: ordinary.spuCode, skuCode: '', status: 'on sale', change: { stock: 0 } } as GoodsChange,
    ({ world }, { spuCode, skuCode, status, change }) => {
      // No id is given, which makes findShelf go by the number.
      const shelf = findShelf(world, '', spuCode)
      if (!shelf) throw new Error(`No goods has the number ${spuCode}.`)
      // Without a skuCode all specifications are meant, removed ones included, so isRemoved can
      // also be set back to false.
      const skus = shelf.skus.filter(sku => !skuCode || sku.skuCode === skuCode)
      if (!skus.length) throw new Error(`No specification of it has the number ${skuCode}.`)
      // Every check stands before the first write, so input that one of them throws on leaves the
      // shelf as it was.
      if (change) checkRecord(change, changeable)
      if (status) shelf.status = status
      // Writes to the shelf's copies in this world, not to the catalogue. If change is undefined,
      // Object.assign does nothing.
      for (const sku of skus) Object.assign(sku, change)
    },
    { status: ['on sale', 'off sale', 'deleted'] },
  ),
  changeGifts: defineSwitch(
    'Set how many of each gift there are.',
    { stock: 0 },
    ({ world }, { stock }) => {
      // Setting a key that the map already has adds no entry, so the loop over its keys comes to
      // an end.
      for (const gift of giftStock(world).keys()) giftStock(world).set(gift, stock)
    },
    {},
    ['stock'],
  ),
  nextFlashSale: defineSwitch(
    'Move the time on until the next flash sale is about to begin.',
    { seconds: 10 },
    ({ world }, { seconds }) => moveTime(world, flashSaleAt(now(world)).end - now(world) - seconds * 1000),
    {},
    ['seconds'],
  ),
  changeMarket: defineSwitch(
    'Set the yuan that orders must come to, and those that one payment can carry.',
    { minimumAmount: 100, paymentLimit: 50_000 },
    ({ world }, rules: Partial<ReturnType<typeof marketRules>>) => Object.assign(marketRules(world), rules),
  ),
  closeShop: defineSwitch(
    'Close a shop, so that nobody can write to it.',
    { sellerId: 3201 },
    ({ world }, { sellerId }) => {
      // An unknown sellerId throws before anything is added.
      closedShops(world).add(found(findShop(sellerId)))
    },
  ),
  fillPurchaseList: defineSwitch(
    'Put five hundred specifications of sixty shops on the purchase list of a buyer.',
    { mobile },
    ({ world }, { mobile: owner }) => replaceList(buyerOf(world, owner), fullList()),
  ),
  settlePayment: defineSwitch(
    'End a payment that was begun in the app, as its cashier does: the one with the number, or the newest that is open.',
    { paySerialNum: '', paid: true },
    ({ world }, { paySerialNum, paid }) => settlePayment(world, paySerialNum, paid),
    {},
    ['paid'],
  ),
  ordersToPay: defineSwitch(
    'Read the orders that a buyer has still to pay, with the seconds that are left. The first one ends next.',
    { mobile },
    ({ world }, { mobile: owner }) =>
      ordersToPay(world, owner).map(order => ({
        orderNo: order.big.no,
        orderId: order.id,
        shopOrderNo: order.no,
        seconds: Math.floor((payableUntil(order) - now(world)) / 1000),
      })),
  ),
  nextDeadline: defineSwitch(
    'Move the time on until the next order of a buyer is about to end unpaid. With 0 seconds it ends.',
    { mobile, seconds: 10 },
    ({ world }, { mobile: owner, seconds }) => {
      const [next] = ordersToPay(world, owner)
      // With 900 seconds left and seconds at 10, the time moves on by 890.
      return moveTime(world, payableUntil(found(next)) - now(world) - seconds * 1000)
    },
    {},
    ['seconds'],
  ),
  reopenOrders: defineSwitch(
    'Let all that a buyer has ever ordered wait for payment: some hundred orders.',
    { mobile },
    ({ world }, { mobile: owner }) => {
      // splice(0) empties the list in place and returns what it held. This needs casesOf to give
      // the list itself, not a copy. The cases are gone from it, yet whatever still holds one sees
      // it cancelled.
      const buyer = buyerOf(world, owner)
      // What is due in a case no longer happens then.
      for (const item of casesOf(buyer).splice(0)) item.state = AftersalesStage.cancelled
      // Takes every order whatever its status, completed and cancelled ones too, without asking
      // may.
      for (const order of ordersOf(buyer).flatMap(({ orders }) => orders)) {
        // The times are replaced as a whole, so those of payment, shipment and receipt disappear.
        // expectPayment follows at the end, when the order is already unpaid and created now.
        Object.assign(order, {
          status: BuyerOrderStatus.unpaid,
          times: { created: now(world) },
          payMode: undefined,
          isHeld: false,
        })
        // Without this, units returned or refunded in the dropped cases would still count against
        // the line.
        for (const line of order.lines) Object.assign(line, { returned: 0, refunded: 0 })
        expectPayment(order)
      }
    },
  ),
  findOrder: defineSwitch(
    'Read the newest order of a buyer in a state (5, 10, 15, 20 or 25), from a kind of seller (0, 1: local warehouse, 2: factory), of a type (1: ordinary, 2 to 4: derived).',
    {
      mobile,
      status: BuyerOrderStatus.completed,
      sellerType: SellerType.factory,
      orderType: OrderType.ordinary,
    } as WantedOrder,
    ({ world }, { mobile: owner, status: wantedStatus, sellerType, orderType = OrderType.ordinary }) => {
      // The first match is the newest as long as ordersOf lists the newest first. A missing
      // sellerType is replaced by the order's own, which equals itself and lets every kind pass;
      // ?? rather than || keeps 0 as a kind to search for.
      const { id, no, status, big, lines } = found(
        ordersOf(buyerOf(world, owner))
          .flatMap(({ orders }) => orders)
          .find(
            order =>
              order.status === wantedStatus &&
              order.shop.sellerType === (sellerType ?? order.shop.sellerType) &&
              order.type === orderType,
          ),
      )
      // Only the first line is reported, even if the order has several.
      const [{ goods, sku }] = lines
      const units = { goodsId: goods.goodsId, goodsSkuId: sku.goodsSkuId }
      // Here orderNo is the number of the shop's order, the one that moveOrder takes. ordersToPay
      // calls that shopOrderNo and gives the whole order's number as orderNo.
      return {
        orderId: id,
        orderNo: no,
        buyerOrderStatus: status,
        wholeId: big.id,
        wholeNo: big.no,
        ...units,
      }
    },
  ),
  moveOrder: defineSwitch(
    `Let an order "${Object.keys(orderSteps).join('", "')}": the one with the number, or the newest that allows it.`,
    { mobile, step: 'ship', orderNo: '', parcels: 1 } as OrderMove,
    ({ world }, { mobile: owner, step, orderNo, parcels }) => {
      const orders = ordersOf(buyerOf(world, owner)).flatMap(big => big.orders)
      // may is asked only when no number is given. An order named by its number goes to the step
      // in any status, and the step itself has to deal with one that doesn't fit.
      const order = found(orders.find(item => (orderNo ? item.no === orderNo : may(item, step))))
      orderSteps[step](order, parcels)
      // Read after the step, so this is the new status.
      return { orderNo: order.no, status: order.status }
    },
    { step: Object.keys(orderSteps) as (keyof typeof orderSteps)[] },
    ['step'],
  ),
  findCase: defineSwitch(
    'Read the newest after-sales case of a buyer of a type (1: refund, 2: return, 3: replenishment, 4: repair, 7: exchange) in a state (5, 7, 10, 12, 14, 15 or 20), from a kind of seller.',
    { mobile, type: AftersalesType.exchange, state: AftersalesStage.beingHandled } as WantedCase,
    ({ world }, { mobile: owner, type, state: wantedState, sellerType }) => {
      // As in findOrder, a missing field is compared with the case's own value and so excludes
      // nothing.
      const item = found(
        casesOf(buyerOf(world, owner)).find(
          ({ type: own, state, order }) =>
            own === (type ?? own) &&
            state === (wantedState ?? state) &&
            order.shop.sellerType === (sellerType ?? order.shop.sellerType),
        ),
      )
      return { orderAftersalesId: item.id, orderAftersalesNo: item.no, aftersalesType: item.type }
    },
  ),
  moveCase: defineSwitch(
    'Let an after-sales case "approve", "refuse", "overrule" a refusal, "sendAgain" or "finish": the one with the number, or the newest that allows it.',
    { mobile, step: 'approve', orderAftersalesNo: '', remark: '' } as CaseMove,
    ({ world }, { mobile: owner, step, orderAftersalesNo, remark }) => {
      const cases = casesOf(buyerOf(world, owner))
      // As with orders, mayTake only guides the search without a number; a case that is named
      // reaches takeStep in whatever state it is.
      const item = found(
        cases.find(one => (orderAftersalesNo ? one.no === orderAftersalesNo : mayTake(one, step))),
      )
      takeStep(item, step, remark)
      return { orderAftersalesNo: item.no, state: item.state }
    },
    { step: ['approve', 'refuse', 'overrule', 'sendAgain', 'finish'] },
    ['step'],
  ),
  nextPrize: defineSwitch(
    "Say what a buyer draws next, in a raffle or on the lottery's board: the place of the prize, from 1 on. In a raffle 0 is none, and a place beyond its prizes one that it doesn't show.",
    { mobile, place: 1 },
    ({ world }, { mobile: owner, place }) => decideDraw(buyerOf(world, owner), place),
    {},
    ['place'],
  ),
  closeRaffle: defineSwitch(
    'Close a raffle, so that nobody draws in it any more.',
    { id: 701 },
    ({ world }, { id }) => {
      closeRaffle(world, findRaffle(world, id))
    },
  ),
}
