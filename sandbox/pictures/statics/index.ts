import { campaigns } from './campaigns'
import { marks } from './marks'
import { brand, button, buttonGround, coinMark, ink, mark, person, scene, type Drawing } from './parts'
import { scenes } from './scenes'

export const drawings: Record<string, Drawing> = { ...marks, ...scenes, ...campaigns }

/** For pictures that have no drawing of their own: what the name is likely to mean. The first that fits counts. */
const guesses: [RegExp, Drawing][] = [
  [/empty|none|wu$/i, scene('package')],
  [/avatar|head/i, person('user-fill', '#b6c2d4↘#8594ab')],
  [/kelbo|coin/i, coinMark],
  [/button|btn/i, buttonGround(400, 82)],
  [/close|colse/i, button('x-bold', '#c3c9d3')],
  [/back/i, mark('caret-left-bold', ink)],
  [/share/i, mark('share-network', ink)],
  [/search/i, mark('magnifying-glass', ink)],
  [/coupon/i, mark('ticket', ink)],
  [/success|succeed/i, scene('clipboard-text', 'check-bold')],
]

/** A picture that the app asks for by a name of its own, without ending: "/static/module/share". */
export function drawStatic(name: string) {
  const known = name.replace(/^\/static\//, '')
  const draw = Object.hasOwn(drawings, known)
    ? drawings[known]
    : guesses.find(([pattern]) => pattern.test(name))?.[1]
  return (draw ?? mark('image-duotone', brand))()
}
