import { readFileSync } from 'node:fs'
import type axe from 'axe-core'
import type { Page } from 'playwright-core'
import { findFaintFields, findMissingIcons, findTooWide } from './inspect'
import type { Screen } from './screen'

declare const window: Window & { axe: typeof axe }

const axeScript = readFileSync('node_modules/axe-core/axe.min.js', 'utf8')

/** What WCAG 2.2 AA finds fault with, as far as a program can tell; each kind once. */
export async function findBarriers(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axeScript)
  const violations = await page.evaluate(async () => {
    // The edge of a pop-up cuts through what lies behind it and can't be touched.
    const popups = document.querySelectorAll('.van-popup:not([style*="display: none"])')
    const run = async (runOnly: string[]) =>
      (
        await window.axe.run(popups.length ? popups : document, {
          runOnly,
          resultTypes: ['violations'],
          preload: false,
        })
      ).violations
    const violations = await run(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'])
    // A bar may cover half of a button, which is whole once the page is scrolled.
    for (const small of violations.filter(({ id }) => id === 'target-size')) {
      const stillSmall = []
      for (const node of small.nodes) {
        const name = String(node.target)
        document.querySelector(name)?.scrollIntoView({ block: 'center' })
        const [again] = await run(['target-size'])
        if (again?.nodes.some(({ target }) => String(target) === name)) stillSmall.push(node)
      }
      small.nodes = stillSmall
    }
    return violations.filter(({ nodes }) => nodes.length)
  })
  const barriers = violations.map(({ id, nodes: [first, ...others] }) => {
    const more = others.length ? `\n  and ${others.length} more` : ''
    return `${id}: ${first.html.slice(0, 200)}\n  ${first.failureSummary?.replaceAll('\n', '\n  ')}${more}`
  })
  return [...barriers, ...(await page.evaluate(findFaintFields)), ...(await page.evaluate(findMissingIcons))]
}

/** The last one is how a phone is when a stop opens. */
export const looks = [
  { name: '320 px, large text', width: 320, height: 568, theme: 'big' },
  { name: '320 px', width: 320, height: 568, theme: 'standard' },
  { name: '360 px, large text', width: 360, height: 640, theme: 'big' },
  { name: '390 px, large text', width: 390, height: 844, theme: 'big' },
  { name: '390 px', width: 390, height: 844, theme: 'standard' },
]

export async function findTooWideAt(
  page: Screen,
  { name, width, height, theme }: (typeof looks)[number],
): Promise<string[]> {
  await page.setViewportSize({ width, height })
  await page.evaluate(theme => void (document.documentElement.dataset.theme = theme), theme)
  return (await page.evaluate(findTooWide)).map(what => `${name}: ${what}`)
}
