import type { World } from './world'

/** What switches work on. */
export interface Machine {
  readonly world: World
  reset(): Promise<void>
  dropConnections(): void
}

/** Something that tests, and people with a browser, do to the sandbox. */
interface Switch<Fields, Result> {
  about: string
  /** What the switch can be given; the page of switches offers these fields. */
  example: Fields
  run(machine: Machine, fields: Fields): Result
}

export const defineSwitch = <Fields, Result>(
  about: string,
  example: Fields,
  run: (machine: Machine, fields: Fields) => Result,
): Switch<Fields, Result> => ({ about, example, run })
