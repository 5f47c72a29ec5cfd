import type { GoodsMedia } from '@/api/records/goodsDetail'

/** A picture to slide to, or the still of a video. */
export interface Slide {
  picture: string
  /** Stands in the page in its place; without one a smaller size of it does. */
  shown?: string
  video?: string
}

export const picturesOf = (media: GoodsMedia[]) =>
  media.filter(({ type }) => type !== 'video').map(({ imageUrl }) => imageUrl)

/** The video comes first, behind the first picture. */
export function slidesOf(media: GoodsMedia[]): Slide[] {
  const slides = picturesOf(media).map((picture): Slide => ({ picture }))
  const video = media.find(({ type }) => type === 'video')?.imageUrl
  return video ? [{ ...slides[0], video }, ...slides] : slides
}
