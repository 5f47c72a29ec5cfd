// These functions run in the browser, each by itself: none can use another one, or anything else of this file.

/** What reaches beyond the screen's edges, unless it lies in something that scrolls sideways or cuts it off. */
export function findTooWide(): string[] {
  const found: string[] = []
  const reachesOut = (what: Element | Range, name: string) => {
    const { left, right, width, height } = what.getBoundingClientRect()
    const beyond = Math.round(Math.max(right - innerWidth, -left))
    if (!width || !height || beyond < 1) return false
    return Boolean(found.push(`${name} reaches ${beyond} px beyond the screen`))
  }
  const search = (parent: Element) => {
    for (const node of parent.childNodes) {
      const text = node.textContent!.trim().slice(0, 20)
      if (node instanceof Text && text) {
        const range = document.createRange()
        range.selectNode(node)
        reachesOut(range, `"${text}"`)
      } else if (node instanceof HTMLElement) {
        const isCutOff = getComputedStyle(node).overflowX !== 'visible' && !node.matches('.page, .scroller')
        if (!reachesOut(node, `<${node.localName} class="${node.className}"> "${text}"`) && !isCutOff)
          search(node)
      }
    }
  }
  search(document.querySelector('.phone')!)
  return found
}

/**
 * What the user still waits for: a page that hasn't opened, a sheet on its way in, a cover that keeps touches away, and all
 * that moves without an end, unless something is to turn for ever. Nor is a page ready whose styles are still on their way.
 */
export function findWaiting(turns = false): string[] {
  const turning = document
    .getAnimations()
    .filter(({ effect }) => !turns && effect!.getTiming().iterations === Infinity)
    .map(({ effect }) => (effect as KeyframeEffect).target!)
  const unstyled = [...document.querySelectorAll<HTMLLinkElement>('link[rel="stylesheet"]')].filter(
    ({ sheet }) => !sheet,
  )
  const found = [
    ...turning,
    ...unstyled,
    ...document.querySelectorAll('.notice-layer.mask, .van-popup[class*="-enter-active"]'),
  ].map(element => `<${element.localName} class="${element.getAttribute('class')}">`)
  if (!document.querySelector('.page:not([data-left])')) found.push('the opening of the page')
  return found
}

/** Fields in which typed words could hardly be read. An empty one doesn't show it. */
export function findFaintFields(): string[] {
  const numbers = (colour: string) => colour.match(/[\d.]+/g)!.map(Number)
  const light = (colour: string) => {
    const [red, green, blue] = numbers(colour).map(part => (part / 255) ** 2.2)
    return 0.05 + 0.21 * red + 0.72 * green + 0.07 * blue
  }
  const groundOf = (element: Element): string => {
    const { backgroundColor } = getComputedStyle(element)
    const isClear = numbers(backgroundColor)[3] === 0
    return isClear && element.parentElement ? groundOf(element.parentElement) : backgroundColor
  }
  const fields = document.querySelectorAll<HTMLInputElement>('.page:not(.covered) :is(input, textarea)')
  return [...fields].flatMap(field => {
    const [dark, bright] = [light(getComputedStyle(field).color), light(groundOf(field))].sort(
      (a, b) => a - b,
    )
    const isFaint = field.clientWidth > 30 && !field.disabled && bright / dark < 4.5
    return isFaint ? `What is typed into "${field.placeholder}" can hardly be read` : []
  })
}

/** Icons without a sign: the build leaves out those whose names it doesn't find. */
export function findMissingIcons(): string[] {
  return [...document.querySelectorAll('.van-icon')]
    .filter(icon => !icon.childElementCount && getComputedStyle(icon, '::before').content === 'none')
    .map(({ className }) => `An icon is missing: ${className}`)
}

/** Holds each live picture once it is seen: eight that move would leave the machine no time for anything else. */
export function holdPictures() {
  addEventListener('timeupdate', ({ target }) => (target as HTMLVideoElement).pause(), true)
}

/** Takes from the browser what Chrome 88 or Safari 15 lack, before the app starts. */
export function forgetNewerFunctions() {
  const ofLists = ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']
  const newer: [owner: object, names: string[]][] = [
    [Array, ['fromAsync']],
    [Array.prototype, ofLists],
    [Object.getPrototypeOf(Uint8Array.prototype), ofLists],
    [String.prototype, ['at', 'isWellFormed', 'toWellFormed']],
    [Object, ['groupBy', 'hasOwn']],
    [Map, ['groupBy']],
    [Promise, ['try', 'withResolvers']],
    [URL, ['canParse', 'parse']],
    [AbortSignal, ['any', 'timeout']],
    [AbortSignal.prototype, ['throwIfAborted']],
    [Crypto.prototype, ['randomUUID']],
    [Element.prototype, ['checkVisibility']],
    [Navigator.prototype, ['connection', 'locks']],
    [
      window,
      ['OffscreenCanvas', 'requestIdleCallback', 'cancelIdleCallback', 'scheduler', 'structuredClone'],
    ],
  ]
  for (const [owner, names] of newer) for (const name of names) Reflect.deleteProperty(owner, name)

  // Safari can't look behind until 16.4. The build writes such a pattern as a call, which fails when its file is read.
  const refuse = (pattern: unknown) => {
    if (/\(\?<[=!]/.test(String(pattern))) throw new SyntaxError(`Safari 15 can't read ${String(pattern)}`)
  }
  window.RegExp = new Proxy(RegExp, {
    apply: (RegExp, _, [pattern, flags]) => (refuse(pattern), RegExp(pattern, flags)),
    construct: (RegExp, [pattern, flags]) => (refuse(pattern), new RegExp(pattern, flags)),
  })
}
