import { dot, fitting, icon, panel, shape, svg, words } from '../canvas'
import { shadow, thing } from '../goods'
import { toneOf } from './tones'

/** A channel of the home page: a white icon on a coloured tile. */
export const drawChannel = (name: string, tone: string) =>
  svg(
    180,
    180,
    panel(toneOf(tone).fill, 6, 6, 168, 168, 56),
    dot('#ffffff22', 140, 40, 60),
    icon(`${name}-fill`, 42, 42, 96, '#fff'),
  )

/** A category of goods: one of them on a light disc. */
export const drawCategory = (kind: string, variant: number) =>
  svg(
    200,
    200,
    `<defs>${shadow}</defs>`,
    dot('#f4f7fc↓#e2ebf7', 100, 100, 98),
    `<g filter="url(#shadow)">${thing(kind, variant, [100, 100, 0.5])}</g>`,
  )

const shopFront = (x: number, width: number, wall: string, awning: string, kind: string, tone: number) =>
  [
    panel(wall, x, 60, width, 240),
    panel('#fff7df', x + 16, 150, width - 32, 150, 4),
    `<g filter="url(#shadow)">${thing(kind, tone, [x + width / 2, 224, 0.44], `shop${x}`)}</g>`,
    ...Array.from({ length: 6 }, (_, index) => {
      const stripe = width / 6
      return shape(
        index % 2 ? '#ffffff' : awning,
        `M${x + index * stripe} 100h${stripe}v34a${stripe / 2} ${stripe / 2} 0 0 1${-stripe} 0z`,
      )
    }),
  ].join('')

const signs = ['#0b6e54', '#8a4f0a', '#0d4991', '#2f6312', '#5b3aa8', '#0b667c']

/** A street of the market, with what is sold there in its windows. The sign is seen however low its box is. */
export function drawStreet(
  name: string,
  variant: number,
  [first = '', second = first, third = first]: string[],
) {
  const sign = signs[variant % signs.length]!
  return svg(
    300,
    400,
    `<defs>${shadow}</defs>`,
    panel('#bfdcfb↓#f3f9ff', 0, 0, 300, 400),
    `<g transform="translate(0 14)">`,
    shopFront(-120, 180, '#e9eef5', sign, second, variant),
    shopFront(60, 180, '#f6ece0', sign, first, variant + 1),
    shopFront(240, 180, '#e6f1ec', sign, third, variant + 2),
    `</g>`,
    panel('#aab4c2↓#8792a3', 0, 314, 300, 86),
    panel(sign, 24, 14, 252, 70, 14),
    words(name, 150, 65, fitting(name, 46, 236), '#fff'),
  )
}

/** The cover of a live show: the stand of a seller, lit from above. */
export function drawLiveCover(title: string, variant: number) {
  const kinds = ['drill', 'toolbox', 'tap', 'grinder', 'welder', 'padlock', 'multimeter', 'helmet']
  const [ground, light] = [
    ['#0b2a57↓#2f7fe6', '#9cc8ff'],
    ['#5a1410↓#e8502f', '#ffd0bd'],
    ['#0b3f35↓#18a07a', '#b4f3dd'],
    ['#3b2407↓#e08a12', '#ffe2ab'],
  ][variant % 4]!
  return svg(
    660,
    1104,
    `<defs>${shadow}</defs>`,
    panel(ground!, 0, 0, 660, 1104),
    `<path d="M180 0h300l300 1104H-120z" fill="${light}" opacity=".16"/><path d="M260 0h140l190 1104H70z" fill="${light}" opacity=".16"/>`,
    `<ellipse cx="330" cy="760" rx="280" ry="64" fill="#00000040"/><ellipse cx="330" cy="740" rx="280" ry="64" fill="${light}" opacity=".6"/>`,
    `<g filter="url(#shadow)">${thing(kinds[(variant + 2) % 8]!, variant + 1, [190, 600, 0.8], 'p0')}${thing(kinds[(variant + 5) % 8]!, variant + 3, [480, 600, 0.8], 'p1')}${thing(kinds[variant % 8]!, variant, [330, 560, 1.25], 'p2')}</g>`,
    words(title, 330, 290, fitting(title, 84, 580), '#fff', 'middle', 800),
  )
}
