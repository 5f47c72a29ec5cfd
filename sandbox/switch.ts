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
  /** What it can't do without. Anything else can be left out. */
  needs: readonly (keyof Fields)[]
}

type Choices<Fields> = { [Name in keyof Fields]?: readonly Fields[Name][] }

export const defineSwitch = <Fields, Result>(
  about: string,
  example: Fields,
  run: (machine: Machine, fields: Fields) => Result,
  choices: Choices<Fields> = {},
  needs: readonly (keyof Fields)[] = [],
): Switch<Fields, Result> => ({ about, example, run, choices, needs })

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value)

function checkValue(name: string, value: unknown, example: unknown) {
  if (kindOf(value) !== kindOf(example))
    throw new Error(`${name} is written like ${JSON.stringify(example)}, not ${JSON.stringify(value)}.`)
  if (typeof value === 'number' && value < 0) throw new Error(`${name} can't be less than 0.`)
  if (kindOf(value) === 'object') checkKnown(value as object, example as Record<string, unknown>)
}

/** Leaves out what has no example. */
function checkKnown(record: object, examples: Record<string, unknown>) {
  for (const [name, value] of Object.entries(record))
    if (Object.hasOwn(examples, name)) checkValue(name, value, examples[name])
}

/** Says what is wrong with a field. Else the switch would do nothing, or anything. */
export function checkFields({ example, choices, needs }: Switch<object, unknown>, fields: object) {
  const lists = choices as Record<string, unknown[]>
  for (const name of needs) if (!(name in fields)) throw new Error(`${name} is missing.`)
  for (const [name, value] of Object.entries(fields))
    if (lists[name] && !lists[name].includes(value))
      throw new Error(`${name} can be "${lists[name].join('", "')}", not ${JSON.stringify(value)}.`)
  checkKnown(fields, example as Record<string, unknown>)
}

/** For a record among the fields that can hold nothing else than these examples. */
export function checkRecord(record: object, examples: Record<string, unknown>) {
  const stranger = Object.keys(record).find(name => !Object.hasOwn(examples, name))
  if (stranger) throw new Error(`There is no ${stranger}, only ${Object.keys(examples).join(', ')}.`)
  checkKnown(record, examples)
}
