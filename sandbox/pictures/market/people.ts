/*
 * Composes a portrait from layered shapes, back to front, with each choice taken from the variant
 * by remainder. No state or chance is involved, and the lists' differing lengths mix the features,
 * so the whole combination repeats only after 60 variants. The variant must be a whole number from
 * 0 up, since a negative remainder would find no colour.
 */
import { dot, panel, shape, svg } from '../canvas'

const grounds = ['#cfe3fb', '#fde0c5', '#d3f0e2', '#f9d6d2', '#e3dcf7', '#fcefc0']
const skins = ['#f6cfae', '#eebb93', '#f9dcc4', '#dfa57c']
const hairs = ['#2a2522', '#4a3528', '#6b6f76', '#1f2430']
const clothes = ['#0d4991', '#d2452f', '#16765c', '#f0932b', '#4a5568', '#8a4f9e']

const hairCuts = [
  'M92 132c-8-66 18-96 58-96s66 30 58 96c-8-10-10-30-14-42-28 6-58 4-80-8-4 16-14 34-22 50z',
  'M90 168c-18-90 8-134 60-134s78 44 60 134c-10 4-16-4-16-18 2-22-2-40-10-56-30 4-54-2-72-16-6 20-8 44-6 72 0 14-6 22-16 18z',
  'M94 126c-6-50 14-88 58-88 42 0 62 34 54 88-6-8-8-20-10-30-12-18-78-18-92 0-2 10-4 22-10 30z',
]

const helmet = (colour: string) =>
  shape(colour, 'M88 104c0-46 26-72 62-72s62 26 62 72z') +
  panel(colour, 76, 98, 148, 14, 7) +
  panel('#ffffff66', 140, 30, 20, 70, 8)

/** A person's picture; the same number is always the same person. */
export function drawPerson(variant: number) {
  const skin = skins[variant % skins.length]!
  // The helmet takes the place of the hair, so no cut shows under it. Variant 13 has one (13 % 5
  // is 3), in yellow because 13 is odd, and wears glasses too, as 13 % 4 is 1.
  const hat = variant % 5 === 3
  return svg(
    300,
    300,
    panel(grounds[variant % grounds.length]!, 0, 0, 300, 300),
    shape(clothes[(variant * 5 + 1) % clothes.length]!, 'M40 300c0-62 44-88 110-88s110 26 110 88z'),
    shape(skin, 'M124 180h52v34c0 14-12 24-26 24s-26-10-26-24z'),
    shape('#00000018', 'M124 196c16 12 36 12 52 0v10c-16 12-36 12-52 0z'),
    `<ellipse cx="150" cy="134" rx="54" ry="64" fill="${skin}"/>`,
    dot(skin, 96, 140, 12),
    dot(skin, 204, 140, 12),
    dot('#2b2b33', 130, 138, 5.5),
    dot('#2b2b33', 170, 138, 5.5),
    `<path d="M120 122q10-6 20 0M160 122q10-6 20 0M134 166q16 13 32 0" fill="none" stroke="#5b3a2b" stroke-width="4.5" stroke-linecap="round"/>`,
    hat
      ? helmet(variant % 2 ? '#f6b81a' : '#e8502f')
      : shape(hairs[variant % hairs.length]!, hairCuts[variant % hairCuts.length]!),
    variant % 4 === 1
      ? `<path d="M112 138a18 18 0 1 0 36 0 18 18 0 1 0-36 0M152 138a18 18 0 1 0 36 0 18 18 0 1 0-36 0M148 136h4" fill="none" stroke="#2b3345" stroke-width="4"/>`
      : '',
  )
}
