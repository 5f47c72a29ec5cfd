import type { DynamicLink } from './link'

/** A link with its picture: a banner, an advert or an icon with its `title`. */
export interface PictureLink extends DynamicLink {
  image: string
}

/** One advert group of a placement. */
export interface AdvertisementSlot {
  /** How many pictures stand side by side in a row of adverts. */
  count: 1 | 2 | 3
  groups: PictureLink[]
}
