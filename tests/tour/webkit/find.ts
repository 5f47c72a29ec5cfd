// These functions run in the browser, each by itself, as those of `inspect.ts`.

/** One step on the way to an element. */
export type Step =
  | { by: 'css'; value: string }
  | { by: 'label'; value: string }
  | { by: 'text'; value: string; exact?: boolean }
  | { by: 'role'; value: 'button' | 'checkbox'; name?: string }
  | { by: 'first' }
  | { by: 'last' }

/** What Playwright finds by the same steps, as far as the tour needs it. */
export function findAll(steps: Step[]): HTMLElement[] {
  const plain = (text: string | null) => (text ?? '').replace(/\s+/g, ' ').trim()
  const hasText = (element: Element, text: string, exact?: boolean) =>
    exact
      ? [...element.childNodes].some(node => node instanceof Text && plain(node.data) === text)
      : plain(element.textContent).includes(text) &&
        ![...element.children].some(child => plain(child.textContent).includes(text))
  const roles = {
    button: 'button, [role="button"]',
    checkbox: '[type="checkbox"], [role="checkbox"]',
  }
  let found: HTMLElement[] = [document.body]
  for (const step of steps) {
    const within = (selector: string) => [
      ...new Set(found.flatMap(parent => [...parent.querySelectorAll<HTMLElement>(selector)])),
    ]
    if (step.by === 'first') found = found.slice(0, 1)
    else if (step.by === 'last') found = found.slice(-1)
    else if (step.by === 'role')
      found = within(roles[step.value]).filter(
        element => element.getClientRects().length && plain(element.textContent).includes(step.name ?? ''),
      )
    else if (step.by === 'text')
      found = within('*').filter(element => hasText(element, step.value, step.exact))
    else found = within(step.by === 'css' ? step.value : `[aria-label*="${step.value}"]`)
  }
  return found
}

/** Where a finger hits the element, once it can. Brings it into sight. */
export function findSpot(element: HTMLElement): { x: number; y: number } | undefined {
  const { left, top, width, height } = element.getBoundingClientRect()
  const spot = { x: Math.round(left + width / 2), y: Math.round(top + height / 2) }
  // A button may lie above its own text.
  const target = element.closest('button, a, [role="button"]') ?? element
  if (target.contains(document.elementFromPoint(spot.x, spot.y))) return spot
  element.scrollIntoView({ block: 'center', inline: 'center' })
}

/** Types as a keyboard that replaces the whole text. */
export function typeInto(field: HTMLElement, text: string) {
  field.focus()
  document.execCommand('selectAll')
  document.execCommand('insertText', false, text)
}

declare global {
  interface Window {
    /** What the page has done wrong, and what it still waits for. */
    tour: { faults: string[]; loading: Set<string> }
  }
}

/** Starts before the app: the driver doesn't tell of errors, nor of what loads. */
export function watch() {
  const faults: string[] = []
  const loading = new Set<string>()
  window.tour = { faults, loading }
  const tell = (what: unknown) =>
    faults.push(`A script fails: ${what instanceof Error ? `${what.message}\n${what.stack}` : String(what)}`)
  addEventListener('unhandledrejection', event => tell(event.reason))
  // A busy machine has this engine's player break streams off. Phones play them by another one, and the app goes on.
  const isBrokenOff = (target: EventTarget | null) =>
    target instanceof HTMLMediaElement && target.error?.message === 'Failed to push buffer'
  addEventListener(
    'error',
    ({ target, error, message }) => {
      if (isBrokenOff(target)) return
      if (target instanceof Element) faults.push(`${target.outerHTML.slice(0, 200)} doesn't load`)
      else tell(error ?? message)
    },
    true,
  )
  const { error } = console
  console.error = (...what) => {
    tell(what.find(part => part instanceof Error) ?? what.join(' '))
    error(...what)
  }
  const { open, send } = XMLHttpRequest.prototype
  const addresses = new WeakMap<XMLHttpRequest, string>()
  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...args: unknown[]) {
    addresses.set(this, String(args[1]))
    return Reflect.apply(open, this, args)
  }
  XMLHttpRequest.prototype.send = function (body) {
    const address = addresses.get(this)!
    loading.add(address)
    this.addEventListener('loadend', () => loading.delete(address))
    return send.call(this, body)
  }
}
