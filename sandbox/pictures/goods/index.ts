/*
 * Merges the departments into one lookup and turns a kind with a variant number into a complete
 * SVG picture of 400 by 400. The variant and the kind's position in the lookup together choose
 * ground, arrangement and tones by remainders, so the same input gives the same picture. drawGoods
 * writes the frame and lets thing draw the pieces; thing can also serve alone when the caller
 * supplies the surroundings.
 */
import { paint, tones } from '../paint'
import { building } from './building'
import { electrics } from './electrics'
import { fasteners } from './fasteners'
import { fittings } from './fittings'
import { garden } from './garden'
import { handTools } from './handTools'
import { home } from './home'
import { plumbing } from './plumbing'
import { powerTools } from './powerTools'
import { safety } from './safety'
import type { Kind } from './shapes'
import { workshop } from './workshop'

/** Everything that the market sells, by department. */
export const departments = {
  handTools,
  workshop,
  powerTools,
  fasteners,
  fittings,
  safety,
  building,
  plumbing,
  electrics,
  garden,
  home,
}

/**
 * Order matters as well as content: drawGoods uses a key's position, so inserting a kind changes
 * the look of those after it. A key that occurs in two departments keeps its first position but
 * takes the later drawing.
 */
const kinds = new Map<string, Kind>(Object.values(departments).flatMap(Object.entries<Kind>))

type Place = [x: number, y: number, size: number, turn?: number]

const grounds = [
  ['#ffffff', '#e9eef4'],
  ['#ffffff', '#f3ece2'],
  ['#f7fbff', '#dce9f7'],
  ['#ffffff', '#e6efe9'],
]

/**
 * The index carries meaning: drawGoods gives index 4 a coloured backdrop, so inserting an
 * arrangement before it moves that effect to another one. Art that reaches 150 from its centre
 * extends 168 at size 1.12, just inside the backdrop's radius of 172.
 */
const arrangements: Place[][] = [
  [[200, 200, 1.12]],
  [
    [136, 176, 0.8, -5],
    [264, 224, 0.8, 5],
  ],
  [[200, 200, -1.12]],
  [
    [106, 124, 0.56, -4],
    [294, 124, 0.56, 4],
    [200, 268, 0.72],
  ],
  [[200, 200, 0.98]],
]

/**
 * A thing alone, without ground. A negative size shows it from the other side, its lettering still readable.
 * The name keeps the gradients of several things in one picture apart.
 */
export function thing(kind: string, tone: number, [x, y, size, turn = 0]: Place, name = 'thing') {
  const { art, lean = 0 } = kinds.get(kind) ?? workshop.toolbox!
  // The remainder lets tone exceed the list, but tone must be a whole number from 0 up, as a
  // negative remainder finds no entry.
  const drawing = paint(art.join(''), tones[tone % tones.length]!, name)
  // The group below flips x for a negative size, so markup with the neutral scale(1 1) gets a
  // second flip that cancels the first. The match is by exact text, so that spelling must stay the
  // same in the art.
  const seen = size < 0 ? drawing.replaceAll('scale(1 1)', 'scale(-1 1)') : drawing
  return (
    `<g fill-rule="evenodd" stroke-linecap="round" stroke-linejoin="round" ` +
    `transform="translate(${x} ${y}) scale(${size} ${Math.abs(size)}) rotate(${lean + turn})">${seen}</g>`
  )
}

/**
 * The region reaches 15% below the goods but 10% beyond the other sides, because dy pushes the
 * shadow down and whatever falls outside the region is cut off.
 */
export const shadow = `<filter id="shadow" x="-10%" y="-10%" width="120%" height="125%"><feDropShadow dy="7" stdDeviation="7" flood-color="#1c2c44" flood-opacity=".3"/></filter>`

/**
 * For example, screwdriver is at position 2, so variant 1 gives look 3: the fourth ground and the
 * arrangement of three, whose pieces ask for tones 3, 5 and 7. An unknown kind counts as position
 * 0 and is drawn as the toolbox.
 */
export function drawGoods(kind: string, variant: number) {
  // Goods of different kinds whose variants have the same number shall not look alike.
  const look = variant + Math.max(0, [...kinds.keys()].indexOf(kind))
  const [lit, shaded] = grounds[look % grounds.length]!
  const arrangement = look % arrangements.length
  const backdrop = arrangement === 4 ? tones[(look + 3) % tones.length]![2] : 'none'
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 400 400" font-family="sans-serif">
<defs><radialGradient id="ground" cy=".42" r=".75"><stop offset=".35" stop-color="${lit}"/><stop offset="1" stop-color="${shaded}"/></radialGradient>${shadow}</defs>
<rect width="400" height="400" fill="url(#ground)"/><circle cx="200" cy="200" r="172" fill="${backdrop}" opacity=".35"/>
<g filter="url(#shadow)">${arrangements[arrangement]!.map((place, piece) => thing(kind, look + piece * 2, place, `p${piece}`)).join('')}</g></svg>`
}
