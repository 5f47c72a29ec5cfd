import type { AdvertisementSlot, PictureLink } from '../../src/api/records/advert'
import type { DynamicLink } from '../../src/api/records/link'
import { advertPicture, bannerPicture } from '../pictures'
import { toneOfPlace, type BannerTone } from '../pictures/market/tones'

/** In rpx, as they are shown. */
export type Size = [width: number, height: number]
export const carousel: Size = [750, 300]
export const popup: Size = [600, 684]
export const half: Size = [344, 120]
export const flat: Size = [528, 154]

/** What is in sight alone may be loud. */
const loud = [carousel, popup]

/** A picture with large letters that leads somewhere. Where the place has no colour of its own, it needs a tone. */
export const advert = (
  size: Size,
  title: string,
  subtitle: string,
  goods: string[],
  link: DynamicLink,
  tone: BannerTone = toneOfPlace(link.classify),
): PictureLink => {
  const [width, height] = size
  const draw = loud.includes(size) ? bannerPicture : advertPicture
  return { ...link, title: link.title ?? title, image: draw({ title, subtitle, tone, width, height, goods }) }
}

/** Adverts that stand together. */
export const slot = (...groups: PictureLink[]): AdvertisementSlot => ({
  count: Math.min(3, groups.length) as AdvertisementSlot['count'],
  groups,
})
