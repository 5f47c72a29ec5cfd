import type { AdvertisementSlot, PictureLink } from '../../src/api/records/advert'
import type { GoodsCategoryItem } from '../../src/api/records/category'
import type { DynamicLink } from '../../src/api/records/link'
import { bannerPicture } from '../pictures'
import type { BannerTone } from '../pictures/market/banner'
import { articles } from './articles'
import { bestSellers, categories } from './catalogue'
import { goodsCollections, purchaseProgress, shopCollections, systemActivities } from './collections'
import { linkTo, localChannel } from './links'
import { markets } from './markets'
import { shops } from './shops'
import { draw } from './shuffle'

type Size = [width: number, height: number]
const carousel: Size = [750, 300]
const wide: Size = [702, 260]
const strip: Size = [702, 176]
const half: Size = [688, 240]
const tile: Size = [688, 516]
const tall: Size = [688, 736]
const low: Size = [688, 348]

const advert = (
  [width, height]: Size,
  tone: BannerTone,
  title: string,
  subtitle: string,
  goods: string[],
  link: DynamicLink,
): PictureLink => ({
  ...link,
  title: link.title ?? title,
  image: bannerPicture({ title, subtitle, tone, width, height, goods }),
})

const slot = (...groups: PictureLink[]): AdvertisementSlot => ({
  count: Math.min(3, groups.length) as AdvertisementSlot['count'],
  groups,
})

const [toolFestival, fullReduction] = systemActivities
const [farming, electricians, renovation] = goodsCollections
const [factories, localShops] = shopCollections
const [hardwareMarket] = markets
const drill = bestSellers('电动工具')[0]
const systemActivity = ({ id, name }: { id: number; name: string }): DynamicLink => ({
  ...linkTo('sys_activity', id, name),
  sourceType: 'banner',
  id,
  activityName: name,
})

/** The adverts of the placements that are the same for everybody. */
const placements: Record<string, AdvertisementSlot[]> = {
  index_carousel: [
    slot(
      advert(
        carousel,
        'blue',
        '五金工具节',
        '满500减30 整箱更省',
        ['drill', 'wrench'],
        systemActivity(toolFestival),
      ),
      advert(carousel, 'red', '限时秒杀', '每4小时一场 低至八五折', ['grinder'], linkTo('seckill_activity')),
      advert(
        carousel,
        'green',
        '春耕农具专场',
        '铁锹锄头 产地直发',
        ['shovel', 'sprayer'],
        linkTo('goods_collection', farming.id),
      ),
      advert(
        carousel,
        'orange',
        hardwareMarket.name,
        '六条街 一站逛遍',
        ['toolbox', 'padlock'],
        linkTo('comprehensive_market_page', hardwareMarket.id, hardwareMarket.name),
      ),
      advert(
        carousel,
        'navy',
        '源头工厂汇',
        '出厂价 支持贴牌',
        ['compressor'],
        linkTo('shop_collection', factories.id),
      ),
    ),
  ],
  local_carousel: [
    slot(
      advert(
        carousel,
        'green',
        '本地仓 当日达',
        '上午下单 下午到店',
        ['trolley', 'cableTies'],
        linkTo('shop', localChannel.objectId),
      ),
      advert(
        carousel,
        'orange',
        '本地仓好店',
        '缺货补货就近拿',
        ['tap', 'bulb'],
        linkTo('shop_collection', localShops.id),
      ),
    ),
  ],
  local_banner: [slot(advert(low, 'green', '本地仓 当日达', '就近补货', ['trolley'], localChannel))],
  index_half_banner: [
    slot(
      advert(half, 'orange', '领券中心', '天天有券', ['toolbox'], linkTo('coupon_center')),
      advert(half, 'blue', '工厂直发', '省去中间价', ['drill'], linkTo('direct_factory')),
    ),
  ],
  index_activity: [
    slot(
      advert(
        wide,
        'red',
        '满减大集',
        '全店满减 多买多省',
        ['paint', 'roller'],
        systemActivity(fullReduction),
      ),
    ),
    slot(
      advert(tile, 'blue', '电工必备', '一单配齐', ['breaker'], linkTo('goods_collection', electricians.id)),
      advert(tile, 'green', '装修辅材', '工程价', ['paint'], linkTo('goods_collection', renovation.id)),
    ),
    slot(
      advert(tall, 'navy', '新品上架', '每周上新', ['welder'], linkTo('new_goods')),
      advert(low, 'orange', '降价好货', '比上月更低', ['pump'], linkTo('lower_goods')),
      advert(low, 'gold', 'Quellan严选', '质检放心', ['wrench'], linkTo('good_goods')),
    ),
  ],
  index_banner: [
    slot(
      advert(strip, 'green', '二手市场', '闲置设备 转卖淘货', ['generator'], linkTo('second_hand_market')),
    ),
    slot(advert(strip, 'red', '邀请好友 一起进货', '好友下单 得Kelbo', ['kettle'], linkTo('recommend_gift'))),
  ],
  index_popup: [
    slot(
      advert(
        [560, 720],
        'red',
        '今日爆款',
        drill.brand + drill.article.name,
        ['drill'],
        linkTo('goods', drill.goodsId),
      ),
    ),
  ],
  mkt_popup: [
    slot(
      advert(
        [560, 720],
        'gold',
        purchaseProgress.name,
        '多进货 多得礼',
        ['toolbox'],
        linkTo('activity_progress', purchaseProgress.id),
      ),
    ),
  ],
}

const tones: BannerTone[] = ['blue', 'orange', 'green', 'red', 'navy', 'gold']

/** The adverts of a first-rank category. */
function categoryPlacement(ascription: string, category: GoodsCategoryItem): AdvertisementSlot[] {
  const { goodsCategoryId: id, goodsCategoryName: name } = category
  const tone = (turn: number) => tones[(id / 10000 + turn) % tones.length]
  const [first, second] = category.children ?? []
  const picture = (categoryId: number, turn = 0) => {
    const pictures = articles.filter(({ categoryIds }) => categoryIds.includes(categoryId))
    return [pictures[draw(categoryId, turn) % pictures.length].picture]
  }
  const within = ({ goodsCategoryId, goodsCategoryName }: GoodsCategoryItem) =>
    linkTo('secondary_classify', goodsCategoryId, goodsCategoryName)
  const shop = shops.find(({ departments }) => departments.some(department => department === name))!
  switch (ascription) {
    case 'primary_classify_carousel':
      return [
        slot(
          advert(carousel, tone(0), `${name}专场`, '整箱批发 量大从优', picture(id), within(first)),
          advert(
            carousel,
            tone(1),
            first.goodsCategoryName,
            '厂家直供 现货速发',
            picture(first.goodsCategoryId),
            within(first),
          ),
          advert(carousel, tone(2), '好店推荐', shop.mainBusiness, picture(id, 1), linkTo('shop', shop.id)),
        ),
      ]
    case 'primary_classify_half_banner':
      return [
        slot(
          ...[first, second].map((child, turn) =>
            advert(
              half,
              tone(turn + 3),
              child.goodsCategoryName,
              '热卖补货',
              picture(child.goodsCategoryId),
              within(child),
            ),
          ),
        ),
      ]
    case 'goods_classify_banner':
      return [
        slot(
          advert(
            [528, 154],
            tone(0),
            name,
            '品类齐全 整箱更省',
            picture(id),
            linkTo('primary_classify', id, name),
          ),
        ),
      ]
    default:
      return []
  }
}

/** The adverts of a placement; some placements have other ones for each category. */
export function advertsOf(ascription = '', objectId?: string) {
  if (Object.hasOwn(placements, ascription)) return placements[ascription]
  const category = categories.find(({ goodsCategoryId }) => goodsCategoryId === Number(objectId))
  return category ? categoryPlacement(ascription, category) : []
}
