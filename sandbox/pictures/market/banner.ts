import { dot, fitting, panel, shape, svg, textWidth, words } from '../canvas'
import { shadow, thing } from '../goods'
import { toneOf, type BannerTone } from './tones'

export interface Banner {
  title: string
  subtitle: string
  tone: BannerTone
  width: number
  height: number
  /** The kinds of goods on it, one to three. */
  goods: string[]
  /** A banner has a button, if there is room. An advert is pale, so that the goods around it stand out. */
  look?: 'banner' | 'heading' | 'advert'
}

const lookNow = (x: number, y: number, size: number, fill: string) =>
  panel(fill, x, y, size * 5.4, size * 1.9, size) +
  words('立即查看', x + size * 2.7, y + size * 1.3, size, '#5a2a00')

/** Pictures are drawn in rpx, or a little larger: smaller words couldn't be read on a small phone. */
const leastText = 30

/** The text in one line, or where that would be too small, in two. They part before or after a sign, near the middle. */
function linesOf(text: string, room: number) {
  const middle = text.length / 2
  const ends = [...text.matchAll(/[ 、，]|(?=“)/g)].map(({ index, 0: sign }) => index + sign.length)
  if (textWidth(text) * leastText <= room || !ends.length) return [text]
  const end = ends.reduce((best, end) => (Math.abs(end - middle) < Math.abs(best - middle) ? end : best))
  return [text.slice(0, end).trim(), text.slice(end)]
}

export function drawBanner({ title, subtitle, tone, width, height, goods, look }: Banner) {
  const { fill, pale, ink, button, goodsTone } = toneOf(tone)
  const isPale = look === 'advert'
  const colour = isPale ? ink : '#ffffff'
  const glow = isPale ? 4 : 1
  const upright = height > width * 0.7
  const left = width * 0.06
  const sideStage = { x: width - height * 0.64, y: height / 2, size: height * 1.1 }
  const room = upright ? width - 2 * left : Math.max(sideStage.x - sideStage.size * 0.6 - left, width * 0.36)
  const titleSize = fitting(title, upright ? width * 0.13 : height * 0.25, room)
  const lines = linesOf(subtitle, room)
  const wanted = lines.length > 1 ? leastText : Math.max(titleSize * 0.52, leastText)
  const subtitleSize = Math.min(...lines.map(line => fitting(line, wanted, room)))
  const below = (lines.length - 1) * subtitleSize * 1.3
  const top = upright ? left + titleSize : height / 2 - titleSize * 0.12
  const free = height - top - subtitleSize * 2 - below
  const stage = upright
    ? { x: width / 2, y: height - free / 2, size: Math.min(width * 0.86, free) }
    : sideStage
  const hasButton = look === 'banner' && !upright && height >= 200
  const shift = (hasButton ? titleSize * 0.42 : 0) + (upright ? 0 : below / 2)
  return svg(
    width,
    height,
    `<defs>${shadow}</defs>`,
    panel(isPale ? pale : fill, 0, 0, width, height),
    `<g fill="#fff">`,
    `<path opacity="${0.07 * glow}" d="M${width * 0.42} 0h${width * 0.2}l${-height * 0.6} ${height}h${-width * 0.2}z"/>`,
    `<circle opacity="${0.1 * glow}" cx="${stage.x}" cy="${stage.y}" r="${stage.size * 0.62}"/>`,
    `<circle opacity="${0.14 * glow}" cx="${stage.x}" cy="${stage.y}" r="${stage.size * 0.46}"/>`,
    `</g>`,
    `<g filter="url(#shadow)">`,
    ...goods.slice(0, 3).map((kind, index) => {
      const several = goods.length > 1
      const sideways = several ? [-0.3, 0.27, 0][index]! : 0
      const down = several ? [-0.08, -0.06, 0.14][index]! : 0
      const size = (stage.size / 400) * (several ? 0.7 : 1.12)
      return thing(
        kind,
        goodsTone + index * 3,
        [stage.x + stage.size * sideways, stage.y + stage.size * down, size],
        `p${index}`,
      )
    }),
    `</g>`,
    words(title, left, top - shift, titleSize, colour, 'start', 800),
    ...lines.map((line, index) =>
      words(
        line,
        left,
        top - shift + subtitleSize * (1.6 + 1.3 * index),
        subtitleSize,
        `${colour}e0`,
        'start',
        500,
      ),
    ),
    hasButton ? lookNow(left, top - shift + subtitleSize * 2.4 + below, subtitleSize, button) : '',
  )
}

/** What a promotion lays over the pictures of its goods: a strip at their lower edge, so many of 400 parts high. */
export function drawFrame(title: string, tone: string, height: number) {
  const top = 400 - height
  return svg(
    400,
    400,
    panel(toneOf(tone).fill, 0, top, 400, height),
    words(title, 200, top + height * 0.82, fitting(title, height * 0.86, 360), '#fff', 'middle', 800),
  )
}

const signColours = ['#0d4991', '#c8402f', '#b0640b', '#10705a', '#4b3f8f', '#1d6f8c', '#7a3b2a']

/** The sign of a shop or a brand: the beginning of its name under an awning. */
export function drawSign(name: string, variant: number) {
  const colour = signColours[variant % signColours.length]!
  const short = [...name].slice(0, /^\p{Script=Han}{4}/u.test(name) ? 4 : 6).join('')
  const lines = short.length === 4 && textWidth(short) === 4 ? [short.slice(0, 2), short.slice(2)] : [short]
  return svg(
    300,
    300,
    panel(colour, 0, 0, 300, 300),
    ...[0, 1, 2, 3, 4].map(index =>
      shape(index % 2 ? '#ffffff' : '#ffffff55', `M${index * 60} 0h60v36a30 30 0 0 1-60 0z`),
    ),
    dot('#ffffff14', 250, 250, 110),
    ...(lines.length > 1
      ? lines.map((line, index) => words(line, 150, 164 + index * 94, 84, '#fff', 'middle', 800))
      : [words(short, 150, 210, fitting(short, 116, 260), '#fff', 'middle', 800)]),
  )
}
