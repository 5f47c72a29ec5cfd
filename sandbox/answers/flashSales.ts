/*
 * Shows a rolling row of four flash sales and the goods in each. A sale's number goes out as its
 * id and comes back as flashTimeId to choose the goods; without it the hot goods are meant, which
 * belong to no sale. The begin of the chosen sale against the world's clock decides whether its
 * rows are built as running or still to come.
 */
import dayjs from 'dayjs'
import { SaleState, type FlashSaleRow } from '../../src/api/records/offer'
import { paged, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { now, phoneTime } from '../clock'
import { listedOffer } from '../records/listedOffer'
import { firstRankOf, secondRankOf } from '../records/rankedCategories'
import { searchGoods } from '../search/goods'
import type { Goods } from '../seed/catalogue'
import {
  cheapestPromoted,
  dailySpecials,
  flashSale,
  flashSaleAt,
  isSpecial,
  newCustomerGoods,
  promotionAt,
} from '../seed/promotions'
import { draw } from '../seed/shuffle'
import type { World } from '../world'

/** The sale that runs, and those that follow it. */
function salesToShow(world: World) {
  const { number } = flashSaleAt(now(world))
  // Sales are numbered in sequence, so if 41 is running this gives 41 to 44, the running one
  // first. The time list relies on that place to set ifStart.
  return [0, 1, 2, 3].map(place => flashSale(number + place))
}

const hotGoods = searchGoods({ salesAsc: 'desc' }, [...dailySpecials, ...newCustomerGoods.slice(0, 10)])

const goodsOf = (saleNumber: unknown) => (saleNumber ? flashSale(Number(saleNumber)).goods : hotGoods)

/**
 * The format drops milliseconds, so they are rounded up first: one millisecond before 10:00:00
 * would otherwise read 09:59:59.
 */
const clockTime = (world: World, time: number) =>
  dayjs(Math.ceil(phoneTime(world, time) / 1000) * 1000).format('HH:mm:ss')

function soonOnSale(buyer: Buyer, item: Goods, begin: number): FlashSaleRow {
  // The promotion is looked up at the begin of the sale and not now, and the item must have one at
  // that time. Stock is counted in units: 5 packs with a startWholesale of 12 give 60.
  const { packs } = promotionAt(item, begin)!
  const flashSaleUsableStock = packs * cheapestPromoted(item).startWholesale
  return {
    ...listedOffer(buyer, item),
    emptyFlag: false,
    ifStart: SaleState.toCome,
    flashSaleUsableStock,
    finishRate: 0,
  }
}

function onSale(buyer: Buyer, item: Goods): FlashSaleRow {
  const offer = listedOffer(buyer, item)
  // The remainder keeps the rate of goods still in stock below 0.96, so only an empty offer reads
  // as finished. A draw of 200 leaves 8, which gives 0.08.
  const finishRate = offer.emptyFlag ? 1 : (draw(item.goodsId, 8) % 96) / 100
  return { ...offer, isSpecialOffer: isSpecial(item), ifStart: SaleState.running, finishRate }
}

/** The flash sales that follow one another, and what sells best beside them. */
export const answers = {
  'index.goodsFlashTimeList': ({ world }) => ({
    data: salesToShow(world).map(({ number, begin }, place) => ({
      id: number,
      flashSaleTimeName: dayjs(begin).format('HH:mm'),
      flashSaleBegin: clockTime(world, begin),
      ifStart: place ? SaleState.toCome : SaleState.running,
    })),
    showHotFlag: true,
  }),
  'index.goodFlashClassify': ({ world }) => ({
    data: secondRankOf([...hotGoods, ...salesToShow(world).flatMap(({ goods }) => goods)]).map(
      ({ rank2Id: id, rank2Name: name }) => ({ id, name }),
    ),
  }),
  'index.rank1List': ({ body }) => ({ data: firstRankOf(goodsOf(body.flashTimeId)) }),
  'index.startGoodsFlashList': ({ buyer, query }) => {
    const { flashTimeId, searchCode: words, rank1Id, rank2Id } = query
    // A search takes one category id, so the first rank narrows the goods here and the second rank
    // and the words narrow that result.
    const ofRank1 = searchGoods({ goodsCategoryId: rank1Id }, goodsOf(flashTimeId))
    const page = paged(searchGoods({ goodsCategoryId: rank2Id, words }, ofRank1), query)
    const { begin } = flashSale(Number(flashTimeId))
    // Hot goods come without flashTimeId, so the first operand keeps them from ever being shown as
    // still to come.
    const isToCome = flashTimeId && begin > now(buyer.world)
    return {
      ...page,
      rows: page.rows.map(item => (isToCome ? soonOnSale(buyer, item, begin) : onSale(buyer, item))),
    }
  },
} satisfies Answers
