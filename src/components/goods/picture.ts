import { isSet } from '@/api/codes'
import type { AtmosphereInfo, GoodsCardItem, SeenGoods } from '@/api/records/goods'

/** The address under which the picture store gives a picture in one of its sizes, such as "w187_h187_2". */
export const resized = (address: string | undefined, size: string) =>
  address && `${address}?x-oss-process=style/${size}`

/** The first picture of a video, as the picture store gives it. */
export const stillOf = (video = '') => `${video}?x-oss-process=video/snapshot,t_0,f_jpg,ar_auto`

/** The promotion frame of a goods' picture, if one is to be drawn. */
export const frameOf = (
  { atmosphereFlag, atmosphereInfo }: Pick<GoodsCardItem, 'atmosphereFlag' | 'atmosphereInfo'>,
  size: keyof AtmosphereInfo,
) => (isSet(atmosphereFlag) ? atmosphereInfo?.[size] : undefined)

/** What a card has shown of a goods, with its picture in the card's size. */
export const seenOf = (
  { imageUrl, title = '', shopPrice }: Pick<GoodsCardItem, 'imageUrl' | 'title' | 'shopPrice'>,
  size?: string,
): SeenGoods => ({
  imgUrl: (size ? resized(imageUrl, size) : imageUrl) ?? '',
  name: title,
  price: shopPrice ?? '',
})
