export interface Wheel {
  unit: string
  numbers: number[]
  /** The number on which it stands. */
  now: number
}

const columnsOf = (picker: Element) => [...picker.querySelectorAll('.van-picker-column')]

/**
 * Makes each wheel of the kit's picker one stop for the Tab key. To the kit every entry is one, and the browser moves
 * the wheel to the one with the focus, which isn't chosen by that.
 */
export function showAsSpinButtons(picker: Element, wheels: Wheel[]) {
  columnsOf(picker).forEach((column, index) => {
    const { unit, numbers, now } = wheels[index]
    const attributes = {
      role: 'spinbutton',
      tabindex: 0,
      'aria-label': unit,
      'aria-valuemin': numbers[0],
      'aria-valuemax': numbers.at(-1),
      'aria-valuenow': now,
      'aria-valuetext': `${now}${unit}`,
    }
    for (const [name, value] of Object.entries(attributes)) column.setAttribute(name, `${value}`)
    column.firstElementChild!.setAttribute('aria-hidden', 'true')
    column.querySelectorAll('li').forEach(entry => entry.removeAttribute('tabindex'))
  })
}

/** What the wheels stand on after a key on one of them, which stops at its ends. */
export function turned({ currentTarget, target }: Event, wheels: Wheel[], step: number) {
  const index = columnsOf(currentTarget as Element).indexOf(target as Element)
  return wheels.map(({ numbers, now }, place) =>
    place === index && numbers.includes(now + step) ? now + step : now,
  )
}
