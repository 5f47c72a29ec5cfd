import { dot, fitting, panel, shape, svg, textWidth, words } from '../canvas'
import { shadow, thing } from '../goods'

interface Ground {
  fill: string
  button: string
  /** The tone of the first of the goods, one that stands out. */
  goodsTone: number
}

const grounds = {
  blue: { fill: '#0d4991↘#4a9ff8', button: '#ffd34d', goodsTone: 2 },
  orange: { fill: '#f97701↘#ffb648', button: '#ffffff', goodsTone: 0 },
  red: { fill: '#e8301c↘#ff8a5c', button: '#ffe27a', goodsTone: 0 },
  green: { fill: '#0b6b50↘#3cc08f', button: '#ffe27a', goodsTone: 2 },
  navy: { fill: '#16243d↘#3f5f94', button: '#ffb648', goodsTone: 1 },
  gold: { fill: '#b8790f↘#f5c451', button: '#ffffff', goodsTone: 0 },
} satisfies Record<string, Ground>

export type BannerTone = keyof typeof grounds

const groundOf = (tone: string) => (Object.hasOwn(grounds, tone) ? grounds[tone as BannerTone] : grounds.blue)

export interface Banner {
  title: string
  subtitle: string
  tone: BannerTone
  width: number
  height: number
  /** The kinds of goods on it, one to three. */
  goods: string[]
  /** It has a button, if there is room. */
  leadsOn?: boolean
}

const lookNow = (x: number, y: number, size: number, fill: string) =>
  panel(fill, x, y, size * 5.4, size * 1.9, size) +
  words('立即查看', x + size * 2.7, y + size * 1.27, size * 0.92, '#5a2a00')

export function drawBanner({ title, subtitle, tone, width, height, goods, leadsOn }: Banner) {
  const { fill, button, goodsTone } = groundOf(tone)
  const upright = height > width * 0.7
  const left = width * 0.06
  const sideStage = { x: width - height * 0.64, y: height / 2, size: height * 1.1 }
  const room = upright ? width - 2 * left : sideStage.x - sideStage.size * 0.6 - left
  const titleSize = fitting(title, upright ? width * 0.13 : height * 0.25, room)
  const subtitleSize = fitting(subtitle, titleSize * 0.52, room)
  const top = upright ? left + titleSize : height / 2 - titleSize * 0.12
  const free = height - top - subtitleSize * 2
  const stage = upright
    ? { x: width / 2, y: height - free / 2, size: Math.min(width * 0.86, free) }
    : sideStage
  const hasButton = leadsOn && !upright && height >= 200
  const shift = hasButton ? titleSize * 0.42 : 0
  return svg(
    width,
    height,
    `<defs>${shadow}</defs>`,
    panel(fill, 0, 0, width, height),
    `<g fill="#fff">`,
    `<path opacity=".07" d="M${width * 0.42} 0h${width * 0.2}l${-height * 0.6} ${height}h${-width * 0.2}z"/>`,
    `<circle opacity=".1" cx="${stage.x}" cy="${stage.y}" r="${stage.size * 0.62}"/>`,
    `<circle opacity=".14" cx="${stage.x}" cy="${stage.y}" r="${stage.size * 0.46}"/>`,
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
    words(title, left, top - shift, titleSize, '#fff', 'start', 800),
    words(subtitle, left, top - shift + subtitleSize * 1.6, subtitleSize, '#ffffffe0', 'start', 500),
    hasButton ? lookNow(left, top - shift + subtitleSize * 2.4, subtitleSize, button) : '',
  )
}

/** The frame that is laid over the pictures of goods in a promotion. */
export function drawFrame(title: string, tone: BannerTone) {
  const { fill } = groundOf(tone)
  return svg(
    400,
    400,
    `<path fill="${fill}" fill-rule="evenodd" d="M0 0h400v400H0zM10 24q0-14 14-14h352q14 0 14 14v300H10z"/>`,
    shape(fill, 'M0 318c130 22 270 22 400 0v82H0z'),
    words(title, 24, 378, fitting(title, 44, 230), '#fff', 'start', 800),
    panel('#fff', 280, 342, 104, 44, 22),
    words('特惠', 332, 373, 28, '#e8301c'),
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
