/** What the Tab key leads to, and what would be that if it were in sight. */
export const stopsOf = (element: Element) =>
  [...element.querySelectorAll<HTMLElement>('*')].filter(
    part => part.tabIndex >= 0 && !part.matches(':disabled'),
  )

/** The browser may have to lay out a part of the page for this. */
export const isInSight = (element: Element) => element.getClientRects().length > 0

/** Browsers know nothing of the bars that lie over a page, and may leave what has the focus below them. */
export function uncover(stop: Element | null) {
  if (!stop || stop === document.body) return
  const { left, top, bottom, width } = stop.getBoundingClientRect()
  const isFree = (height: number) => stop.contains(document.elementFromPoint(left + width / 2, height))
  if (![top + 1, bottom - 1].every(isFree)) stop.scrollIntoView({ block: 'center' })
}

/** What scrolls by keys, or tells its name, and then leads to the first control. */
export function startOf(element: HTMLElement) {
  const isDialog = element.matches('[role="dialog"]')
  const start = isDialog ? element : element.querySelector<HTMLElement>('.scroller, [role="dialog"]')
  if (!start) return element
  if (start.tabIndex < 0) start.tabIndex = -1
  // The heading of a page may have come since it was last looked for.
  if (start.matches('.scroller') || !start.hasAttribute('aria-label')) nameByHeading(start)
  return start
}

let count = 0

function nameByHeading(part: Element) {
  const isPage = part.matches('.scroller')
  const heading = part.querySelector(isPage ? 'h1:not([aria-hidden])' : 'h1, h2, h3')
  if (heading) {
    heading.id ||= `heading-${++count}`
    part.setAttribute('aria-labelledby', heading.id)
  }
  if (!isPage) return
  // Counts where there is no heading, or an empty one.
  part.setAttribute('aria-label', document.title)
  // Nothing else can have a name.
  part.setAttribute('role', 'region')
}
