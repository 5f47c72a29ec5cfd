import type { DynamicLink } from './link'

/** A link with its picture: a banner, an advert or an icon with its `title`. */
export interface PictureLink extends DynamicLink {
  image: string
}

/** One advert group of a placement. */
export interface AdvertisementSlot {
  /** How many pictures stand side by side in a row of adverts. */
  count: 1 | 2 | 3
  groups?: PictureLink[] | null
}

/** A place of the app that the back end configures. */
export interface Placement {
  /** Its code, such as "index_banner". */
  ascription: string
  /** What the place belongs to, such as a category. */
  objectId?: string | number
}
