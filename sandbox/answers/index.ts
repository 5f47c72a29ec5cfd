/*
 * Joins the answers of all areas into one table and finds the answer for a route. On load, routeOf
 * turns each key into a Route, and the table is keyed by that object. A lookup compares objects by
 * identity, so the caller must hold the very Route that routeOf gave for the key. A new area has
 * to be imported and added to the list, or its routes end in the refusal at the bottom.
 */
import { refuse, type Answers, type Call } from '../answer'
import { routeOf, type Route } from '../routes'
import { addresses } from './addresses'
import { articleAnswers } from './articles'
import { aftersalesAnswers } from './aftersales'
import { attestation } from './attestation'
import { captcha } from './captcha'
import { categoryAnswers } from './categories'
import { chatAnswers } from './chats'
import { checkoutAnswers } from './checkout'
import { collectionAnswers } from './collections'
import { conversationAnswers } from './conversations'
import { couponAnswers } from './coupons'
import { dictionaries } from './dictionaries'
import { factoryAnswers } from './factory'
import { family } from './family'
import { favouriteAnswers } from './favourites'
import { feeds } from './feeds'
import { flashSaleAnswers } from './flashSales'
import { goodsAnswers } from './goods'
import { helpChatAnswers } from './helpChats'
import { home } from './home'
import { kelboAnswers } from './kelbo'
import { live } from './live'
import { login } from './login'
import { logisticsAnswers } from './logistics'
import { lotteryAnswers } from './lottery'
import { marketAnswers } from './markets'
import { me } from './me'
import { oftenAnswers } from './often'
import { newcomerAnswers } from './newcomers'
import { messageAnswers } from './messages'
import { orderListAnswers } from './orderList'
import { mergedPaymentAnswers } from './mergedPayment'
import { orderAnswers } from './orders'
import { paymentAnswers } from './payments'
import { pickedGoodsAnswers } from './pickedGoods'
import { pictureSearch } from './pictureSearch'
import { publishingAnswers } from './publishing'
import { purchaseActivityAnswers } from './purchaseActivities'
import { purchaseListAnswers } from './purchaseList'
import { raffleAnswers } from './raffles'
import { regions } from './regions'
import { reports } from './reports'
import { security } from './security'
import { searchAnswers } from './search'
import { settings } from './settings'
import { shopAnswers } from './shops'
import { specialsAnswers } from './specials'
import { uploads } from './uploads'
import { usedAddressAnswers } from './usedAddresses'
import { usedGoodsAnswers } from './usedGoods'
import { usedMarketAnswers } from './usedMarket'
import { usedMineAnswers } from './usedMine'
import { usedOrderAnswers } from './usedOrders'
import { usedPurchaseAnswers } from './usedPurchases'
import { version } from './version'
import { vip } from './vip'

/** The answers of every area: one file each, and one name in this list. */
export const areas: Answers[] = [
  addresses,
  articleAnswers,
  aftersalesAnswers,
  attestation,
  captcha,
  categoryAnswers,
  chatAnswers,
  checkoutAnswers,
  collectionAnswers,
  conversationAnswers,
  couponAnswers,
  dictionaries,
  factoryAnswers,
  family,
  favouriteAnswers,
  feeds,
  helpChatAnswers,
  flashSaleAnswers,
  goodsAnswers,
  home,
  kelboAnswers,
  live,
  login,
  logisticsAnswers,
  lotteryAnswers,
  marketAnswers,
  me,
  oftenAnswers,
  newcomerAnswers,
  messageAnswers,
  mergedPaymentAnswers,
  orderListAnswers,
  orderAnswers,
  paymentAnswers,
  pickedGoodsAnswers,
  pictureSearch,
  publishingAnswers,
  purchaseActivityAnswers,
  purchaseListAnswers,
  raffleAnswers,
  regions,
  reports,
  security,
  searchAnswers,
  settings,
  shopAnswers,
  specialsAnswers,
  uploads,
  usedAddressAnswers,
  usedGoodsAnswers,
  usedMarketAnswers,
  usedMineAnswers,
  usedOrderAnswers,
  usedPurchaseAnswers,
  version,
  vip,
]

/**
 * One loose type for every answer, as the table can't keep the query and body types that belong to
 * each key. An answer may be a plain object or a promise, so whoever calls it has to await the
 * result.
 */
type AnyAnswer = (call: Call) => object | Promise<object>

/**
 * Built once, so an answer added to an area's object later wouldn't be found. If two keys lead to
 * the same Route, the one that comes later in the list silently replaces the earlier, because a
 * Map keeps the last value set for a key.
 */
const byRoute = new Map(
  areas.flatMap(answers =>
    Object.entries(answers).map(([key, answer]) => [routeOf(key), answer as AnyAnswer]),
  ),
)

/**
 * An unknown route still yields a function, and the refusal happens when that is called, on the
 * same path as a refusal from any real answer. The message joins the route's keys: 'a.b' and 'c.d'
 * read as "a.b, c.d".
 */
export const answerOf = (route: Route): AnyAnswer =>
  byRoute.get(route) ?? (() => refuse(`The sandbox doesn't answer ${route.keys.join(', ')} yet.`))
