import type { AdvertisementSlot, PictureLink } from '../../src/api/records/advert'
import type { DynamicLink } from '../../src/api/records/link'
import { bannerPicture } from '../pictures'
import type { BannerTone } from '../pictures/market/banner'

export type Size = [width: number, height: number]
export const carousel: Size = [750, 300]
export const half: Size = [688, 240]
export const flat: Size = [528, 154]

/** A picture with large letters that leads somewhere. */
export const advert = (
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

/** Adverts that stand together. */
export const slot = (...groups: PictureLink[]): AdvertisementSlot => ({
  count: Math.min(3, groups.length) as AdvertisementSlot['count'],
  groups,
})
