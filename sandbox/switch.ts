import type { World } from './world'

/** What switches work on. */
export interface Machine {
  readonly world: World
  reset(): Promise<void>
  dropConnections(): void
}

/** Something that tests, and people with a browser, do to the sandbox. */
export interface Switch<Fields, Result> {
  about: string
  /** What the switch can be given; the page of switches offers these fields. */
  example: Fields
  run(machine: Machine, fields: Fields): Result
  /** All that a field can be, where that is a matter of words. */
  choices: Choices<Fields>
}

type Choices<Fields> = { [Name in keyof Fields]?: readonly Fields[Name][] }

export const defineSwitch = <Fields, Result>(
  about: string,
  example: Fields,
  run: (machine: Machine, fields: Fields) => Result,
  choices: Choices<Fields> = {},
): Switch<Fields, Result> => ({ about, example, run, choices })

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value)

/** Says what is wrong with a field. Else the switch would do nothing, or anything. */
export function checkFields({ example, choices }: Switch<object, unknown>, fields: object) {
  const [examples, lists] = [example, choices] as [Record<string, unknown>, Record<string, unknown[]>]
  for (const [name, value] of Object.entries(fields)) {
    const given = `not ${JSON.stringify(value)}`
    if (lists[name] && !lists[name].includes(value))
      throw new Error(`${name} can be "${lists[name].join('", "')}", ${given}.`)
    if (name in examples && kindOf(value) !== kindOf(examples[name]))
      throw new Error(`${name} is written like ${JSON.stringify(examples[name])}, ${given}.`)
  }
}
