import { shallowReactive } from 'vue'

export type ToastIcon = 'success' | 'error' | 'none'

interface Notice {
  kind: 'toast' | 'loading'
  title: string
  icon: ToastIcon
  /** Blocks touches while it shows. */
  mask: boolean
  /** Where on the screen it stands. */
  place: 'upper' | 'middle' | 'lower'
}

interface Modal {
  title: string
  content: string
  showCancel: boolean
  cancelText: string
  confirmText: string
  answer: (confirmed: boolean) => void
}

interface ActionSheet {
  items: string[]
  description: string
  cancelText: string
  answer: (index: number) => void
}

/** What lies above all pages. Toast and loading indicator share one place. */
export const feedback = shallowReactive<{ notice?: Notice; modal?: Modal; sheet?: ActionSheet }>({})

/** Milliseconds that a text takes to be read by somebody who isn't quick at it. */
const readingTime = (text: string) => 600 + 110 * text.length

/** Shows once the present message has been read. */
let next: (() => void) | undefined

/** Takes the place of what shows there, and goes after a while if a duration is given. */
function showNotice(notice: Notice, duration = Infinity) {
  feedback.notice = notice
  next = undefined
  if (duration < Infinity) setTimeout(() => endNotice(notice), duration)
}

function endNotice(notice: Notice) {
  if (feedback.notice !== notice) return
  feedback.notice = undefined
  next?.()
}

/**
 * A short message in place of a loading indicator. It stays for its duration, or as long as it takes to
 * be read; a mask blocks touches for the duration only. What nobody has asked for may be `patient`: it lets another
 * message be read first.
 */
export function showToast(
  title: string,
  {
    icon = 'none' as ToastIcon,
    duration = 1500,
    mask = false,
    patient = false,
    /** What the message speaks about: it stands above or below that, so that both can be seen. */
    beside = undefined as Element | null | undefined,
  } = {},
) {
  const present = feedback.notice
  if (patient && present?.kind === 'toast' && present.title !== title) {
    next = () => showToast(title, { icon, duration, mask, beside })
    return
  }
  const place = beside ? placeBeside(beside) : 'middle'
  const notice: Notice = shallowReactive({ kind: 'toast', title, icon, mask, place })
  showNotice(notice, Math.max(duration, readingTime(title)))
  if (mask) setTimeout(() => (notice.mask = false), duration)
}

function placeBeside(element: Element) {
  const { top, bottom } = element.getBoundingClientRect()
  return top + bottom > window.innerHeight ? 'upper' : 'lower'
}

/** Stays until `hideLoading`, whoever calls that, or until a toast takes its place. */
export function showLoading(title = '', { mask = true } = {}) {
  showNotice({ kind: 'loading', title, icon: 'none', mask, place: 'middle' })
}

/** Takes back a message that no longer holds. */
export function hideToast() {
  if (feedback.notice?.kind === 'toast') feedback.notice = undefined
}

export function hideLoading() {
  if (feedback.notice?.kind === 'loading') feedback.notice = undefined
}

/**
 * Asks the user; answers true when the user confirmed. With a `step` the question stays until that has succeeded: after
 * a failure the user can confirm again. Who closes it meanwhile by the back key still gets the answer that comes of it.
 */
export function showModal({
  step,
  ...options
}: {
  title?: string
  content: string
  showCancel?: boolean
  cancelText?: string
  confirmText?: string
  step?: () => unknown
}): Promise<boolean> {
  feedback.modal?.answer(false)
  return new Promise(resolve => {
    let succeeds = Promise.resolve(false)
    const modal: Modal = {
      title: '',
      showCancel: true,
      cancelText: '取消',
      confirmText: '确定',
      ...options,
      async answer(confirmed) {
        if (confirmed && step) {
          const end = coverWhile(step)
          succeeds = end.then(
            () => true,
            () => false,
          )
          await end
        }
        if (feedback.modal === modal) feedback.modal = undefined
        resolve(confirmed || succeeds)
      },
    }
    feedback.modal = modal
  })
}

/** Keeps touches away until a step has ended. */
async function coverWhile(step: () => unknown) {
  showLoading('请求中...')
  try {
    await step()
  } finally {
    hideLoading()
  }
}

/** Offers a list; answers the chosen index, or -1. */
export function showActionSheet(
  items: string[],
  { description = '', cancelText = '取消' } = {},
): Promise<number> {
  feedback.sheet?.answer(-1)
  return new Promise(resolve => {
    feedback.sheet = {
      items,
      description,
      cancelText,
      answer(index) {
        feedback.sheet = undefined
        resolve(index)
      },
    }
  })
}

/** The back key closes what lies on top first. Tells whether there was something. */
export function dismissDialog(): boolean {
  if (feedback.sheet) feedback.sheet.answer(-1)
  else if (feedback.modal) feedback.modal.answer(false)
  else return false
  return true
}
