import { expect, test } from 'vitest'

const files = import.meta.glob<string>(['./**/*.{vue,css}', '!./style.css'], {
  query: '?raw',
  import: 'default',
  eager: true,
})

/**
 * One of the six sizes of style.css, or a multiple of one; in a narrow place `min` may hold it back. Icons, and parts of a text, are sized in
 * em by the text around them.
 */
const growing = /^(min\(|calc\([\d.]+ \* )?(var\(--text-|inherit|[\d.]+em|max\([\d.]+em, var\(--text-)/

test('every text has a size that grows in the large-text mode', () => {
  const found = Object.entries(files).flatMap(([name, text]) => [
    ...[...text.matchAll(/\bfont(?:-size|Size)?: *(.+)/g)]
      .filter(([, size]) => !growing.test(size))
      .map(([line]) => `${name}: ${line}`),
    // Classes that once gave a text its larger size.
    ...(text.match(/\bf\d\dw\d\b/g) ?? []).map(marker => `${name}: ${marker}`),
  ])
  expect(found).toEqual([])
})
