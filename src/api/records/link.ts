/** A link that the back end attaches to what it configures: banners, adverts, pop-ups, navigation items. */
export interface DynamicLink {
  /** One of the app's link types, such as "goods" or "mkt_live". */
  classify: string
  /** "H5" or "h5" is a web page; anything else lies inside the app. */
  target: string
  /** The address of a web page. */
  link?: string
  objectId?: string | number
  title?: string
  image?: string
  sourceType?: string
  id?: string | number
  activityName?: string
  itemId?: string | number
}
