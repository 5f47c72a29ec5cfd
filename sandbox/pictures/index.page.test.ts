/*
 * Checks pictures from the outside: addresses are made by the exported helpers or written by hand,
 * decoded once, drawn and then parsed as SVG. Between them the tests cover complete drawings,
 * awkward texts, unknown names and repeatable output.
 */
import { expect, test } from 'vitest'
import {
  bannerPicture,
  categoryPicture,
  codePicture,
  channelPicture,
  framePicture,
  goodsKinds,
  goodsPicture,
  livePicture,
  personPicture,
  picture,
  shopPicture,
  streetPicture,
} from '.'
import { drawings } from './statics'

const draw = (path: string) => picture(decodeURIComponent(path))

/** Takes a picture apart as a browser does, which shows nothing of one that isn't well formed. */
const read = (path: string) => new DOMParser().parseFromString(draw(path), 'image/svg+xml').documentElement

test('every drawing is sound and has all the paints it uses', () => {
  // A leftover "@ means a paint name that was never replaced by a colour, and each url(#id) needs
  // an element with that id in the same picture.
  const isSound = (path: string) => {
    const drawing = read(path)
    const source = drawing.outerHTML
    const paints = [...source.matchAll(/url\(#([^)]+)\)/g)]
    return (
      drawing.localName === 'svg' &&
      !/NaN|undefined|"@/.test(source) &&
      paints.every(([, id]) => drawing.querySelector(`[id="${id}"]`))
    )
  }
  const paths = [
    ...Object.values(goodsKinds)
      .flatMap(Object.keys)
      .map(kind => goodsPicture(kind, 3)),
    ...Object.keys(drawings).map(name => `/static/${name}.png`),
  ]
  expect(paths.filter(path => !isSound(path))).toEqual([])
})

test('texts and names from a path stay texts', () => {
  // The % makes a second decoding throw, and the / would split the text into two parts of the
  // address.
  const hostile = '"><script>alert(1)</script>&\'%/'
  const withText = [
    bannerPicture({ title: hostile, subtitle: '', tone: 'blue' }),
    framePicture(hostile, 'red', 84),
    streetPicture(hostile, 1, ['drill']),
    livePicture(hostile, 1),
  ]
  const others = [
    shopPicture(hostile, 1),
    goodsPicture(hostile, 1),
    categoryPicture(hostile),
    codePicture(hostile),
    `/static/${encodeURIComponent(hostile)}`,
  ]
  // The address helpers swap / for its full-width form, so that is what the picture shows.
  const shown = hostile.replaceAll('/', '／')
  expect(withText.filter(path => !read(path).textContent.includes(shown))).toEqual([])
  expect([...withText, ...others].filter(path => read(path).querySelector('script, parsererror'))).toEqual([])
})

// Names such as constructor are inherited by plain objects, so a lookup without an own-key check
// would find them. Sizes are clamped: 1e9x" becomes 4000 by the default 300.
test.each([
  '/',
  '/static/module/nobody/knows.png',
  '/static/constructor.png',
  '/constructor/constructor.png',
  '/goods/constructor/__proto__.png',
  '/goods/nothing/-1.5e99.png',
  '/banner/constructor/1e9x"/toString',
  '/frame/__proto__',
])('there is a picture for the unknown name %s', path => {
  expect(read(path).getAttribute('width')).toMatch(/^\d+$/)
})

test('a name always gives the same picture, and variants differ', () => {
  const paths = [
    ...[0, 1, 2, 3, 4].map(variant => goodsPicture('hammer', variant)),
    ...[0, 1, 2, 3, 4].map(personPicture),
    channelPicture('truck', 'blue'),
  ]
  const first = paths.map(draw)
  expect(paths.map(draw)).toEqual(first)
  expect(new Set(first).size).toBe(paths.length)
})
