/** Stands in every page of a bench as `buyer`, for whatever runs there. */
class Buyer {
  /** Ends once what has changed is on the screen. */
  painted() {
    return new Promise<void>(resolve => requestAnimationFrame(() => setTimeout(resolve)))
  }

  /**
   * All that shows of a selector, or of a text: as its content, its label or its placeholder. "选择…" is what begins so.
   */
  sees(what: string): HTMLElement[] {
    const text = what.replace('…', '')
    const fits = text === what ? `normalize-space()="${text}"` : `starts-with(normalize-space(), "${text}")`
    // The words of a text can be apart, so that it breaks between them.
    const isText = `text()[${fits}] or (text()[normalize-space()] and ${fits})`
    const path = `.//*[${isText} or @aria-label[${fits}] or @placeholder[${fits}]]`
    const search = (part: Element) => {
      if (/^[.#[]/.test(what)) return [...part.querySelectorAll<HTMLElement>(what)]
      const found = document.evaluate(path, part, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE)
      return Array.from(
        { length: found.snapshotLength },
        (_, index) => found.snapshotItem(index) as HTMLElement,
      )
    }
    const open = document.querySelectorAll('.phone > :not(.covered)')
    return [...open].flatMap(search).filter(element => element.checkVisibility())
  }

  /**
   * Milliseconds from a tap until what it leads to has been painted, or else until anything has. Those for which it
   * waits for answers from an address don't count.
   */
  async tap(on: string, to = '', address = '') {
    const isHit = (element: HTMLElement) => {
      const { left, top, width, height } = element.getBoundingClientRect()
      const hit = document.elementFromPoint(left + width / 2, top + height / 2)
      return element.contains(hit) || hit?.contains(element)
    }
    const found = this.sees(on)
    const target = found.find(isHit) ?? found[0]
    if (!target) throw new Error(`"${on}" can't be tapped.`)
    const { left: clientX, top: clientY } = target.getBoundingClientRect()

    const start = performance.now()
    target.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX, clientY }))
    while (to && !this.sees(to).length) {
      if (performance.now() - start > 60_000) throw new Error(`"${on}" doesn't lead to "${to}".`)
      await this.painted()
    }
    await this.painted()
    return performance.now() - start - (address ? this.waited(address, start) : 0)
  }

  /** Milliseconds for which answers from an address were under way. Calls run side by side, so their spans are joined. */
  waited(address: string, since = 0) {
    let end = since
    let sum = 0
    for (const { name, startTime, duration } of performance.getEntriesByType('resource')) {
      if (!name.includes(address) || startTime < since) continue
      sum += Math.max(0, startTime + duration - Math.max(startTime, end))
      end = Math.max(end, startTime + duration)
    }
    return sum
  }

  /** Scrolls on, as fast as a list is flung, until so many things of a class are there. */
  async scrollThrough(className: string, count: number) {
    const scroller = document.querySelector('.page:not(.covered) .scroller')!
    // Counts by itself: to search the page in every frame would take more than the scrolling.
    const rows = document.getElementsByClassName(className)
    let latest = { length: 0, moment: 0 }
    while (rows.length < count) {
      const moment = performance.now()
      if (rows.length > latest.length) latest = { length: rows.length, moment }
      else if (moment - latest.moment > 60_000) throw new Error(`The list stops at ${rows.length} rows.`)
      scroller.scrollTop += 120
      await new Promise(requestAnimationFrame)
    }
  }
}

declare global {
  const buyer: Buyer
}

/** Runs in a page before its own code. */
export const buyerScript = `window.buyer = new (${Buyer})()`
