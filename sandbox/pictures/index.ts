import { departments, drawGoods } from './goods'
import { drawBanner, drawFrame, drawSign, type Banner } from './market/banner'
import { drawCode } from './market/code'
import { drawPerson } from './market/people'
import { drawCategory, drawChannel, drawLiveCover, drawStreet } from './market/places'
import { drawSnapshot } from './market/snapshots'
import type { BannerTone } from './market/tones'
import { photograph } from './photograph'
import { drawStatic } from './statics'

/** The kinds of goods that there are pictures of, with their names, by department. */
export const goodsKinds = Object.fromEntries(
  Object.entries(departments).map(([department, kinds]) => [
    department,
    Object.fromEntries(Object.entries(kinds).map(([kind, { name }]) => [kind, name])),
  ]),
)

/** The image base of an app without settings. */
const imageBase = '/app_images/rida'

/** The address of a picture. A slash within a text would divide it. */
const address = (...parts: (string | number)[]) =>
  `${imageBase}/${parts.map(part => encodeURIComponent(String(part).replaceAll('/', '／'))).join('/')}.png`

export const goodsPicture = (kind: string, variant: number) => address('goods', kind, variant)

export const categoryPicture = (kind: string, variant = 0) => address('category', kind, variant)

/** Takes the name of an icon, such as "storefront". */
export const channelPicture = (icon: string, tone: BannerTone) => address('channel', icon, tone)

type BannerLook = NonNullable<Banner['look']>
type BannerText = Partial<Banner> & Pick<Banner, 'title' | 'subtitle' | 'tone'>

const wideAddress =
  (look: BannerLook) =>
  ({ title, subtitle, tone, width = 750, height = 300, goods = ['toolbox'] }: BannerText) =>
    address(look, tone, `${width}x${height}`, goods.join('+'), title, subtitle)

/** For carousels and pop-ups; the layout follows the proportions. */
export const bannerPicture = wideAddress('banner')

/** What a banner leads to shows the same without its button. */
export const headingPicture = wideAddress('heading')

/** What stands between goods is quieter than they are. */
export const advertPicture = wideAddress('advert')

/** What a promotion lays over the pictures of its goods. */
export const framePicture = (title: string, tone: BannerTone, height: number) =>
  address('frame', tone, height, title)

export const shopPicture = (name: string, variant: number) => address('shop', variant, name)
export const personPicture = (variant: number) => address('person', variant)
/** Of a used thing, in one of several formats. */
export const snapshotPicture = (kind: string, variant: number) => address('snapshot', kind, variant)
/** Shows goods of up to three kinds. */
export const streetPicture = (name: string, variant: number, kinds: string[]) =>
  address('street', variant, kinds.join('+'), name)
/** A QR code. */
export const codePicture = (text: string) => address('code', text)
export const livePicture = (title: string, variant: number) => address('live', variant, title)
/** A picture of the app itself, such as "module/used-module/used-auth/idcard-up". */
export const staticPicture = (path: string) => address('static', ...path.split('/'))

const wide =
  (look: BannerLook) =>
  (tone: string, size = '', goods = '', title = '', subtitle = '') => {
    const [width, height] = size.split('x').map(number)
    return drawBanner({
      tone: tone as BannerTone,
      width: width || 750,
      height: height || 300,
      goods: goods.split('+'),
      title,
      subtitle,
      look,
    })
  }

const drawers: Record<string, (...parts: string[]) => string> = {
  goods: (kind, variant) => drawGoods(kind!, number(variant)),
  category: (kind, variant) => drawCategory(kind!, number(variant)),
  channel: (icon, tone = '') => drawChannel(icon!, tone),
  banner: wide('banner'),
  heading: wide('heading'),
  advert: wide('advert'),
  frame: (tone = '', height, title = '') => drawFrame(title, tone, number(height)),
  shop: (variant, name = '') => drawSign(name, number(variant)),
  person: variant => drawPerson(number(variant)),
  snapshot: (kind = '', variant) => drawSnapshot(kind, number(variant)),
  street: (variant, kinds = '', name = '') => drawStreet(name, number(variant), kinds.split('+')),
  code: drawCode,
  live: (variant, title = '') => drawLiveCover(title, number(variant)),
}

const number = (text = '') => Math.min(4000, Math.abs(Math.trunc(Number(text))) || 0)

/**
 * The drawing for an address (or its path under the image base), already decoded. Unknown names have one too,
 * except that a channel with an unknown icon is refused.
 */
export function picture(path: string): string {
  const name = path.replace(imageBase, '').replace(/\.(png|jpe?g|gif|webp|svg)$/i, '')
  const [, area = '', ...parts] = name.split('/')
  const draw = Object.hasOwn(drawers, area) ? drawers[area]! : () => drawStatic(name)
  return draw(...parts)
}

/** The picture as it is sent, in the size that a style of the picture store stands for. */
export const pictureAt = (path: string, style: string) => photograph(picture(path), style)
