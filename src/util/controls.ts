/** Something that the user can do with a record in some of its states. */
export interface Control<Action extends string, Item, State = unknown> {
  action: Action
  text: string
  /** In which it shows; without them in all. */
  states?: State[]
  /** All of this has to be so, too. */
  if?: ((item: Item) => unknown)[]
  /** The most likely thing. */
  isMain?: boolean
}

/** What one screen offers to do with a record: which control in which state, the most likely one last. */
export interface ControlTable<Action extends string, Item> {
  stateOf: (item: Item) => unknown
  controls: Control<Action, Item>[]
}

/**
 * Makes the tables of one kind of records, whose state stands in `field`:
 *
 *     const table = tablesBy('orderStatus')
 *     export const boughtControls = table<BoughtAction, SecondhandOrder>([
 *       { action: 'pay', text: '立即支付', states: ['wait_pay'], isMain: true },
 *     ])
 */
export const tablesBy =
  <Field extends string>(field: Field) =>
  <Action extends string, Item extends Record<Field, unknown>>(
    controls: Control<Action, Item, Item[Field]>[],
  ): ControlTable<Action, Item> => ({ stateOf: item => item[field], controls })

/** Those of a screen's controls that a record has now. */
export function controlsOf<Action extends string, Item>(
  { stateOf, controls }: ControlTable<Action, Item>,
  item: Item,
): Control<Action, Item>[] {
  const state = String(stateOf(item))
  return controls.filter(
    ({ states, if: conditions = [] }) =>
      (!states || states.map(String).includes(state)) && conditions.every(isSo => isSo(item)),
  )
}
