/*
 * Answers the requests of the live rooms: lists and states of shows, the goods on sale in them,
 * comments, likes and benefits. Most handlers first look up the show by its id and then build the
 * reply from that shared object. Likes are written back to it, and comments and likes are passed
 * on to the room through tell. Coupons, Kelbo and raffles go by their own id and are left wholly
 * to the benefit and raffle modules.
 */
import {
  LiveRoomMessageType,
  LiveStatus,
  type LiveActivityRow,
  type LiveComment,
} from '../../src/api/records/live'
import { paged, refuse, type Answers } from '../answer'
import { now } from '../clock'
import { checkCoupon, checkKelbo, chipsOf, takeCoupon, takeKelbo } from '../live/benefits'
import { explained, liveGoods, liveSkus } from '../live/goods'
import { checkRaffle, draw, raffleOf } from '../live/raffle'
import { beginOf, findShow, isOn, isRunning, liveShows, tell, type LiveShow } from '../live/shows'
import { admit, countWatchers } from '../live/watchers'
import { livePicture, personPicture } from '../pictures'
import { goodsCards } from '../records/goodsCard'
import { findGoods } from '../seed/catalogue'
import { priceAt } from '../seed/specifications'
import type { World } from '../world'

/**
 * The row of one show in the list. foretellFlag is 1 just for shows that have not started, and the
 * number of viewers is counted anew at each request.
 */
const showRow = (world: World, show: LiveShow): LiveActivityRow => ({
  activityId: show.activityId,
  activityStatus: show.status,
  foretellFlag: show.status === LiveStatus.notStarted ? 1 : 0,
  activityBeginDate: beginOf(world, show),
  activityDescription: show.description,
  liveImageUrl: livePicture(show.title, show.anchor),
  sellerImageUrl: personPicture(show.anchor),
  sellerName: show.shop.name,
  viewersNum: countWatchers(world, show),
})

export const answers = {
  'live.haveLive': ({ world }) => ({ data: liveShows(world).some(isRunning) }),
  'live.inProgress': ({ world }) => {
    const show = liveShows(world).find(isRunning)
    // null stands for no running show, because an undefined field would drop out of the JSON.
    return { havaFlag: show !== undefined, activityId: show?.activityId ?? null }
  },
  'live.liveActivityList': ({ world, query }) =>
    paged(
      liveShows(world).map(show => showRow(world, show)),
      query,
    ),
  'live.beforeLiveStatus': ({ world, path: [id] }) => {
    const show = findShow(world, id)
    // Once the beginning has passed, the difference turns negative and the countdown stays at 0.
    return {
      status: `${show.status}`,
      activityBeginDate: beginOf(world, show),
      countDownSeconds: Math.max(0, show.begin - now(world)),
    }
  },
  'live.getLivePullUrl': ({ world, path: [id] }) => {
    const show = findShow(world, id)
    const { activityId, anchor, shop, status, title } = show
    // Spreading false adds no fields, so a show that is not running answers with the basic fields
    // alone, without a stream, benefits or goods button. The four avatars move on by one place
    // every 30 seconds of the world's clock: at 90,000 ms the places are 3 to 6, at 120,000 ms
    // they are 4 to 7.
    return {
      data: {
        activityStatus: `${status}`,
        liveImageUrl: personPicture(anchor),
        liveName: title,
        sellerId: shop.id,
        introduceTag: show.introduceTag,
        ...(isRunning(show) && {
          pullUrl: `/media/live/${activityId}.m3u8`,
          likeCount: show.likes,
          watchCount: countWatchers(world, show),
          avatarUrlList: [0, 1, 2, 3].map(place => personPicture(Math.floor(now(world) / 30_000) + place)),
          kelboList: chipsOf(world, show, 'kelbo'),
          couponList: chipsOf(world, show, 'couponId'),
          postTagImageUrl: show.postTagImageUrl,
          liveRaffle: raffleOf(world, show),
          buyerShowGoodsButton: 1 as const,
        }),
      },
    }
  },
  'live.getLiveSeller': ({ world, path: [id] }) => {
    const { shop } = findShow(world, id)
    const { id: sellerId, name, mainBusiness, reasons } = shop
    return { data: { sellerId, name, mainBusiness, reasons: reasons.join(' ') } }
  },
  'live.getLiveGoods': ({ world, buyer, path: [id], query }) => {
    const show = findShow(world, id)
    // Paging comes first, so that prices for this buyer are worked out just for the rows that are
    // sent.
    const page = paged(show.goods, query)
    return { ...page, rows: page.rows.map(goods => liveGoods(buyer, show, goods)) }
  },
  'live.explanationGood': ({ world, buyer, path: [id] }) => {
    const show = findShow(world, id)
    const goods = explained(show)
    // While no goods is being explained, data is null rather than an empty list.
    return { data: goods ? { goods: [liveGoods(buyer, show, goods)] } : null }
  },
  'live.getLiveActivityTopGoodsStock': ({ world, buyer, path: [id] }) => {
    const show = findShow(world, id)
    const goods = explained(show)
    return { data: goods ? { goods: [{ goodsSkuList: liveSkus(buyer, show, goods) }] } : null }
  },
  'live.getNewPrice': ({ world, buyer, path: [goodsId, id] }) => {
    const show = findShow(world, id)
    const goods = findGoods(goodsId)
    // includes compares by identity, so the show must hold the very objects that findGoods
    // returns. The line after relies on refuse not returning.
    if (!goods || !show.goods.includes(goods)) refuse('商品不在本场直播中')
    return { data: liveSkus(buyer, show, goods) }
  },
  'live.getEndGoodsList': ({ world, buyer, path: [id], query }) => {
    const page = paged(findShow(world, id).goods, query)
    // What the goods cost elsewhere stands beside the shop's price.
    const rows = goodsCards(page.rows, buyer).map(card => ({
      ...card,
      price: priceAt(Number(card.price), 1.2),
    }))
    return { ...page, rows }
  },

  'live.getMessageToken': ({ world, buyer, token, query }) => {
    const show = findShow(world, query.activityId)
    return { data: { accessToken: admit(buyer, token, show), liveGroupId: `${show.activityId}` } }
  },
  'live.sendLiveMessage': ({ world, buyer, body }) => {
    const show = findShow(world, body.activityId)
    // messageData is a JSON text within the body, hence the second parse. The cast checks nothing
    // at run time, which is why the type of message is tested next.
    const { message, date } = JSON.parse(body.messageData) as LiveComment
    if (typeof message !== 'string' || !message.trim()) refuse('请输入评论内容')
    // The message is measured and sent untrimmed, so spaces at its ends count towards the 50.
    if (message.length > 50) refuse('评论不能超过50个字')
    if (!isOn(show)) refuse('直播已结束')
    // Whoever sends it is named by his own number, whatever the message says.
    const name = buyer.user.phonenumber
    tell(world, show, LiveRoomMessageType.comment, { name, message, date })
    return {}
  },
  'live.sendLiveLike': ({ world, body }) => {
    const show = findShow(world, body.activityId)
    // One request adds between 0 and 1000 whole likes: 12.7 adds 12, -3 adds 0, 5000 adds 1000.
    // Text that is no number gives NaN, which the fallback turns into 0 before it could spoil the
    // sum for good.
    show.likes += Math.min(1000, Math.max(0, Math.floor(Number(body.likeCount)) || 0))
    // The message carries the new total, not the increase, so whoever missed one is right again
    // after the next.
    tell(world, show, LiveRoomMessageType.sys_like, { likeCount: show.likes })
    return {}
  },
  'live.saveReportData': () => ({}),
  'live.liveActivityLeave': () => ({}),

  'live.couponpreVerify': ({ buyer, path: [id] }) => checkCoupon(buyer, id),
  'live.coupon': ({ buyer, path: [id] }) => takeCoupon(buyer, id),
  'live.kelbopreVerify': ({ buyer, path: [id] }) => checkKelbo(buyer, id),
  'live.kelbo': ({ buyer, path: [id] }) => takeKelbo(buyer, id),
  'live.rafflepreVerify': ({ buyer, path: [id] }) => checkRaffle(buyer, id),
  'live.raffle': ({ buyer, path: [id] }) => ({ data: draw(buyer, id) }),
} satisfies Answers
