import { dial, findTarget, previewImages, pushPage, type PageRoute, type Target } from '@/shell'
import { Permission } from '../permission'
import { router } from '../router'

let debounceTimer: ReturnType<typeof setTimeout> | undefined

const twoDigits = (value: number) => String(Math.trunc(value)).padStart(2, '0')

/** The page of this app that a link names, be it by its path or by the app's whole address. */
function ownPage(link: string): Target | undefined {
  const { origin, pathname, search, hash } = Object.assign(document.createElement('a'), { href: link })
  if (origin !== location.origin) return
  return findTarget(hash.startsWith('#/') ? hash.slice(1) : pathname + search) ?? findTarget(link)
}

/** Whether a web address is one of this app's pages, be there such a page or not. */
const isOfApp = (link: string) => link.startsWith(location.origin) && /#\/|\/pages\//.test(link)

export const $tools = {
  /** Opens a page of the app, with `relaunch` in place of all others. */
  routerTo(page: PageRoute, relaunch = false) {
    void (relaunch ? router.replaceAll(page) : router.push(page))
  },

  /**
   * Follows a link from outside, such as one of the back end: to a page of the app, above one of its own kind, too, or
   * to a web address. Only now can it be seen whether there is such a page; if not, the 404 page opens.
   */
  openLink(link: string) {
    const page = ownPage(link)
    if (page) void pushPage(page)
    else if (/http|www/.test(link) && !isOfApp(link))
      void router.push({ path: '/norvane-df/pages/webview', query: { webviewPath: link } })
    else void router.push({ name: '404' })
  },

  /** Shows pictures full-screen. */
  previewImage(addresses: string[] = [], current = 0) {
    void previewImages(addresses, current)
  },

  /** Cuts a list into chunks of `size` items. */
  splitData<Item>(list: Item[] = [], size = 1): Item[][] {
    return Array.from({ length: Math.ceil(list.length / size) }, (_, index) =>
      list.slice(index * size, (index + 1) * size),
    )
  },

  /** Splits seconds into days, hours, minutes and seconds of at least two digits. */
  format(seconds: number) {
    const left = Math.max(0, seconds)
    return {
      d: twoDigits(left / 86400),
      h: twoDigits((left / 3600) % 24),
      m: twoDigits((left / 60) % 60),
      s: twoDigits(left % 60),
    }
  },

  async callPhone(number: string | number = '') {
    if (await new Permission('phone').check()) dial(String(number))
  },

  checkMPUrl: (address: string) => address,

  /** Never holds a copy: the browser keeps pictures by itself, so whoever asks shows the address. */
  getImageCache(_address: string, _imageId: string | number): string | undefined {
    return undefined
  },

  /**
   * Runs an operation once the calls have paused. One timer serves the whole app, so a second caller
   * cancels the first one's run. With `immediate` the first call runs at once.
   */
  debounce(operation: () => void, wait: number, immediate = false) {
    const runsNow = immediate && debounceTimer === undefined
    clearTimeout(debounceTimer)
    debounceTimer = setTimeout(() => {
      debounceTimer = undefined
      if (!runsNow) operation()
    }, wait)
    if (runsNow) operation()
  },

  /** An operation that runs only when more than `interval` has passed since its last run, or since now. */
  throttle(operation: () => void, interval: number) {
    let last = Date.now()
    return () => {
      if (Date.now() - last <= interval) return
      last = Date.now()
      operation()
    }
  },
}
