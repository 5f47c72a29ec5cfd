/*
 * Composes the adverts of one department's page for its three placements: a carousel, a pair of
 * half banners and a flat banner. Links lead to the department, its first two subcategories, a
 * shop and the special offers. The category has to be of the first rank, with at least two
 * children, and a shop has to sell in a department of the same name.
 */
import type { AdvertisementSlot } from '../../src/api/records/advert'
import type { BannerTone } from '../pictures/market/tones'
import { advert, carousel, flat, half, slot, type Size } from './advert'
import { articles } from './articles'
import type { Category } from './category'
import { linkTo } from './links'
import { shops } from './shops'
import { draw } from './shuffle'

/**
 * The id divided by 10000 sets where a department starts in this list, and turn moves on from
 * there: 20000 with turn 3 gives (2 + 3) % 6 = 5, gold. An id that is no multiple of 10000 would
 * give a fraction and so no tone.
 */
const tones: BannerTone[] = ['blue', 'orange', 'green', 'red', 'navy', 'gold']

/** The adverts of a department, by placement. */
export function advertsOfCategory(category: Category): Record<string, AdvertisementSlot[]> {
  const { goodsCategoryId: id, goodsCategoryName: name, children = [] } = category
  const [first, second] = children
  const tone = (turn: number) => tones[(id / 10000 + turn) % tones.length]
  // The first match in the order of shops; its first reason becomes the subtitle of the third
  // slide.
  const shop = shops.find(({ departments }) => departments.some(department => department === name))!

  const leadTo = (child: Category, size: Size, turn: number, subtitle: string) => {
    const { goodsCategoryId, goodsCategoryName: title } = child
    const link = linkTo('secondary_classify', goodsCategoryId, title)
    return advert(size, title, subtitle, pictureOf(goodsCategoryId), link, tone(turn))
  }
  return {
    primary_classify_carousel: [
      slot(
        advert(carousel, `${name}节`, '整箱批发 量大从优', pictureOf(id), linkTo('special_goods')),
        leadTo(first, carousel, 1, '厂家直供 现货速发'),
        advert(carousel, '好店推荐', shop.reasons[0], pictureOf(id, 1), linkTo('shop', shop.id), tone(2)),
      ),
    ],
    primary_classify_half_banner: [
      slot(leadTo(first, half, 3, '热卖补货'), leadTo(second, half, 4, '热卖补货')),
    ],
    goods_classify_banner: [
      slot(advert(flat, name, '品类齐全', pictureOf(id), linkTo('primary_classify', id, name), tone(0))),
    ],
  }
}

/** What some article of a category looks like. */
function pictureOf(categoryId: number, turn = 0) {
  // An article lists its categories of all three ranks, so this works for a department as well as
  // for a subcategory. At least one article has to match, or there is no picture to read.
  const within = articles.filter(({ categoryIds }) => categoryIds.includes(categoryId))
  return [within[draw(categoryId, turn) % within.length].picture]
}
