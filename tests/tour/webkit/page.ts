import { writeFileSync } from 'node:fs'
import type { Screen } from '../screen'
import type { Driver } from './driver'
import { findAll, findSpot, typeInto, type Step } from './find'

/** Milliseconds within which what a stop wants to touch has to be there. */
const patience = 30_000

/** A page that the driver shows, with as much of Playwright's manner as the tour needs. */
export function pageOf({ command }: Driver) {
  /** Runs a function in the page. It has to be whole by itself. */
  async function run(script: string, ...values: unknown[]): Promise<unknown> {
    const answer = await command('/execute/async', {
      script: `const done = arguments[arguments.length - 1]
        const values = [...arguments].slice(0, -1)
        new Promise(resolve => resolve((${script})(...values))).then(
          value => done({ value }),
          error => done({ error: error.message + '\\n' + error.stack }),
        )`,
      args: values,
    })
    const { value, error } = answer as { value?: unknown; error?: string }
    if (error) throw new Error(error)
    return value
  }

  /** Does it with the first element that the steps lead to, as soon as that gives something. */
  async function whenThere<Result>(
    steps: Step[],
    act: (element: HTMLElement, value: string) => Result,
    value = '',
  ): Promise<NonNullable<Result>> {
    const script = `(steps, value) => {
      const [element] = (${findAll})(steps)
      return element && element.getClientRects().length ? (${act})(element, value) : undefined
    }`
    for (const end = Date.now() + patience; Date.now() < end;) {
      const result = await run(script, steps, value)
      if (result) return result as NonNullable<Result>
      await new Promise(resolve => setTimeout(resolve, 50))
    }
    throw new Error(`Not to be found, or covered: ${JSON.stringify(steps)}`)
  }

  async function tap(steps: Step[]) {
    let before = ''
    for (;;) {
      const spot = await whenThere(steps, findSpot)
      // What still moves would be missed.
      if (JSON.stringify(spot) === before) return touch(spot)
      before = JSON.stringify(spot)
      // On a busy machine nothing may have been drawn until the next look.
      await run(`async () => {
        await new Promise(requestAnimationFrame)
        await new Promise(requestAnimationFrame)
      }`)
    }
  }

  const touch = async ({ x, y }: { x: number; y: number }) => {
    await command('/actions', {
      actions: [
        {
          type: 'pointer',
          id: 'finger',
          parameters: { pointerType: 'mouse' },
          actions: [
            { type: 'pointerMove', duration: 0, origin: 'viewport', x, y },
            { type: 'pointerDown', button: 0 },
            { type: 'pointerUp', button: 0 },
          ],
        },
      ],
    })
  }

  const finder = (steps: Step[]) => ({
    getByText: (value: string, options?: { exact?: boolean }) =>
      found([...steps, { by: 'text', value, ...options }]),
    getByLabel: (value: string) => found([...steps, { by: 'label', value }]),
    getByRole: (value: 'button' | 'checkbox', options?: { name?: string }) =>
      found([...steps, { by: 'role', value, ...options }]),
    locator: (value: string) => found([...steps, { by: 'css', value }]),
  })

  const found = (steps: Step[]): ReturnType<Screen['locator']> => ({
    ...finder(steps),
    first: () => found([...steps, { by: 'first' }]),
    last: () => found([...steps, { by: 'last' }]),
    tap: () => tap(steps),
    waitFor: async () => void (await whenThere(steps, () => true)),
    fill: async text => {
      await whenThere(steps, () => true)
      await run(`(steps, text) => (${typeInto})((${findAll})(steps)[0], text)`, steps, text)
    },
    evaluate: async step => {
      await whenThere(steps, () => true)
      await run(`steps => void (${step})((${findAll})(steps)[0])`, steps)
    },
  })

  let size = { width: 0, height: 0 }
  /** How high the window's own bar is, which isn't part of the page. */
  let bar: number | undefined
  const page: Screen = {
    ...finder([]),
    evaluate: (look: (value: never) => unknown, value?: unknown) =>
      run(String(look), ...(value === undefined ? [] : [value])) as Promise<never>,
    viewportSize: () => size,
    async setViewportSize(next) {
      size = next
      bar ??= (await run('() => outerHeight - innerHeight')) as number
      await command('/window/rect', { x: 0, y: 0, width: next.width, height: next.height + bar })
      await run(
        `async ({ width, height }) => {
        while (innerWidth !== width || innerHeight !== height) await new Promise(resolve => setTimeout(resolve, 20))
      }`,
        next,
      )
    },
    async screenshot({ path }) {
      writeFileSync(path, Buffer.from((await command('/screenshot')) as string, 'base64'))
    },
  }
  return { ...page, goto: (url: string) => command('/url', { url }) }
}
