/** From the shaded to the lit side. */
type Shades = [dark: string, mid: string, light: string]

const materials: Record<string, Shades> = {
  steel: ['#77838f', '#b4bfc9', '#f1f5f8'],
  dark: ['#20262e', '#3b434d', '#79838f'],
  wood: ['#a8692f', '#d39c5c', '#efcd99'],
  brass: ['#a9761b', '#dda93c', '#fce8a6'],
  copper: ['#a3522b', '#d88656', '#f8c9a8'],
  white: ['#bcc7d1', '#f1f4f7', '#ffffff'],
  glass: ['#7fb2d6', '#bfe0f4', '#eef8ff'],
  red: ['#a51d18', '#e03a2e', '#ff8f80'],
  green: ['#4e9f2c', '#8ed452', '#d6f7a8'],
  yellow: ['#c98f08', '#f8c21c', '#fff0a3'],
  stone: ['#8f979e', '#c3c9ce', '#e6eaed'],
}

/** The colours in which plastic and lacquered goods come. */
export const tones: Shades[] = [
  ['#0f4c9c', '#2272d6', '#7fb8ff'],
  ['#a81f19', '#e23b2f', '#ff9384'],
  ['#c15c06', '#f5821f', '#ffc07a'],
  ['#0d6b50', '#1c9d74', '#74dcb6'],
  ['#c18a05', '#f6bd1a', '#ffe88c'],
  ['#27364f', '#475c80', '#93a8cb'],
  ['#0b6d80', '#139fb8', '#7cdcec'],
]

const gradient = (id: string, [dark, mid, light]: Shades, axis: string) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${axis === 'X' ? 1 : 0}" y2="${axis === 'X' ? 0 : 1}">` +
  `<stop stop-color="${axis === 'X' ? dark : mid}"/><stop offset=".${axis === 'X' ? 3 : 2}" stop-color="${light}"/>` +
  `<stop offset=".6" stop-color="${mid}"/><stop offset="1" stop-color="${dark}"/></linearGradient>`

/**
 * Puts the colours in the place of the paints' names (see the goods' shapes), and before the drawing the
 * gradients that it needs. Drawings of one picture need names of their own for their gradients.
 */
export function paint(art: string, tone: Shades, name: string) {
  const gradients = new Map<string, string>()
  const drawing = art.replace(/@([a-z]+)(Dark|Light|X|Y)?/g, (_, material: string, side = '') => {
    const shades = material === 'tone' ? tone : materials[material]!
    if (side === 'Dark') return shades[0]
    if (side === 'Light') return shades[2]
    if (!side) return shades[1]
    const id = name + material + side
    gradients.set(id, gradient(id, shades, side))
    return `url(#${id})`
  })
  return `<defs>${[...gradients.values()].join('')}</defs>${drawing}`
}
