/*
 * Decides which adverts stand in each placement of the app. Those that are the same for everybody
 * are built once, when the module loads, from the seeded activities, collections, market and best
 * seller; a lookup then adds those of one department. An advert without a tone of its own takes
 * the one that belongs to its link's kind of place. A placement holds a list of slots, and a slot
 * may hold more adverts than its count, which stops at 3: the carousel has five.
 */
import type { AdvertisementSlot } from '../../src/api/records/advert'
import type { DynamicLink } from '../../src/api/records/link'
import { advert, carousel, flat, half, popup, slot, type Size } from './advert'
import { bestSellers, categories } from './catalogue'
import { advertsOfCategory } from './categoryAdverts'
import { goodsCollections, shopCollections, systemActivities } from './collections'
import { linkTo, localChannel } from './links'
import { markets } from './markets'
import { purchaseProgress } from './purchaseActivities'

/**
 * These sizes aren't among the loud ones, so their adverts are drawn with advertPicture. That
 * choice compares the size arrays themselves, not their numbers: a copy of carousel would lose its
 * loud picture.
 */
const wide: Size = [702, 260]
const strip: Size = [702, 176]
const tile: Size = [344, 258]
/**
 * As high as two low ones and 20 between them: 174 + 20 + 174 = 368.
 */
const tall: Size = [344, 368]
const low: Size = [344, 174]

/**
 * Taken by position, here and in the next lines. Another order in the collections would put the
 * titles written below over the wrong links and tones.
 */
const [toolFestival, fullReduction] = systemActivities
const [farming, electricians, renovation] = goodsCollections
const [factories, localShops] = shopCollections
const [hardwareMarket] = markets
/**
 * Read while the module loads. If the department had no best seller, the popup below would throw
 * on hit.brand and no advert could be served.
 */
const hit = bestSellers('电动工具')[0]
/**
 * The fields after the spread win over those that linkTo gives. The activity's id goes in twice,
 * as id and as itemId.
 */
const systemActivity = ({ id, name }: { id: number; name: string }): DynamicLink => ({
  ...linkTo('sys_activity', id, name),
  sourceType: 'banner',
  id,
  itemId: id,
  activityName: name,
})

/** The adverts of the placements that are the same for everybody. */
const placements: Record<string, AdvertisementSlot[]> = {
  index_carousel: [
    slot(
      advert(
        carousel,
        '五金工具节',
        '满500减30 整箱更省',
        ['drill', 'wrench'],
        systemActivity(toolFestival),
        toolFestival.tone,
      ),
      advert(carousel, '限时秒杀', '每4小时一场 低至八五折', ['grinder'], linkTo('seckill_activity')),
      advert(
        carousel,
        '春耕农具专场',
        '铁锹锄头 产地直发',
        ['shovel', 'sprayer'],
        linkTo('goods_collection', farming.id),
        farming.tone,
      ),
      advert(
        carousel,
        hardwareMarket.name,
        '六条街 一站逛遍',
        ['toolbox', 'padlock'],
        linkTo('comprehensive_market_page', hardwareMarket.id, hardwareMarket.name),
      ),
      advert(
        carousel,
        '源头工厂汇',
        '出厂价 支持贴牌',
        ['compressor'],
        linkTo('shop_collection', factories.id),
        factories.tone,
      ),
    ),
  ],
  local_carousel: [
    slot(
      advert(
        carousel,
        '本地仓 当日达',
        '上午下单 下午到店',
        ['trolley', 'cableTies'],
        linkTo('shop', localChannel.objectId),
        'green',
      ),
      advert(
        carousel,
        '本地仓好店',
        '缺货补货就近拿',
        ['tap', 'bulb'],
        linkTo('shop_collection', localShops.id),
        localShops.tone,
      ),
    ),
  ],
  local_banner: [slot(advert(flat, '本地仓 当日达', '就近补货', ['trolley'], localChannel))],
  index_half_banner: [
    slot(
      advert(half, '领券中心', '天天有券', ['toolbox'], linkTo('coupon_center')),
      advert(half, '工厂直发', '省去中间价', ['drill'], linkTo('direct_factory')),
    ),
  ],
  index_activity: [
    slot(
      advert(
        wide,
        '满减大集',
        '全店满减 多买多省',
        ['paint', 'roller'],
        systemActivity(fullReduction),
        fullReduction.tone,
      ),
    ),
    slot(
      advert(
        tile,
        '电工必备',
        '一单配齐',
        ['breaker'],
        linkTo('goods_collection', electricians.id),
        electricians.tone,
      ),
      advert(
        tile,
        '装修辅材',
        '工程价',
        ['paint'],
        linkTo('goods_collection', renovation.id),
        renovation.tone,
      ),
    ),
    slot(
      advert(tall, '新品上架', '每周上新', ['welder'], linkTo('new_goods')),
      advert(low, '降价', '低过上月', ['pump'], linkTo('lower_goods')),
      advert(low, '严选', '质检放心', ['wrench'], linkTo('good_goods')),
    ),
  ],
  index_banner: [
    slot(advert(strip, '自由市场', '闲置设备 转卖淘货', ['generator'], linkTo('second_hand_market'))),
    slot(advert(strip, '邀请好友 一起进货', '好友下单 得Kelbo', ['kettle'], linkTo('recommend_gift'))),
    slot(advert(strip, '新人红包 先领再买', '满100减10起', ['toolbox'], linkTo('new_user'))),
  ],
  index_popup: [
    slot(
      advert(
        popup,
        '今日爆款',
        hit.brand + hit.article.name,
        [hit.article.picture],
        linkTo('goods', hit.goodsId),
        'red',
      ),
    ),
  ],
  mkt_popup: [
    slot(
      advert(
        popup,
        purchaseProgress.name,
        '多进货 多得礼',
        ['toolbox'],
        linkTo('activity_progress', purchaseProgress.id),
        'gold',
      ),
    ),
  ],
}

/** The adverts of a placement. Some placements have other ones for each department. */
export function advertsOf(ascription = '', objectId?: string) {
  // No id, zero or something that isn't a number gives the first category. A number that matches
  // no category gives undefined, and then the shared placements stand alone.
  const department = Number(objectId)
    ? categories.find(({ goodsCategoryId }) => goodsCategoryId === Number(objectId))
    : categories[0]
  // The department's adverts come last, so they replace a shared placement of the same name.
  // Spreading undefined adds nothing.
  const adverts = { ...placements, ...(department && advertsOfCategory(department)) }
  // Looks at own keys alone: a name such as toString would otherwise return a function inherited
  // from Object. An unknown placement gives an empty list, so callers needn't check for undefined.
  return Object.hasOwn(adverts, ascription) ? adverts[ascription] : []
}
