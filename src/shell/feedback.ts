import { shallowReactive, watch } from 'vue'

export type ToastIcon = 'success' | 'error' | 'none'

interface Notice {
  kind: 'toast' | 'loading'
  title: string
  icon: ToastIcon
  /** Blocks touches while it shows. */
  mask: boolean
  /** Where on the screen it stands. */
  place: 'upper' | 'middle' | 'lower'
  /** When it goes by itself. */
  end?: number
  /** It goes only after the next touch. */
  stays?: boolean
  /** The touches before it: whoever listens hears the same message once for each step of his. */
  step: number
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

let touches = 0

/** Takes the place of what shows there, and goes after a while if a duration is given. */
function showNotice(notice: Notice, duration = Infinity) {
  notice.end = Date.now() + duration
  feedback.notice = notice
  if (duration < Infinity) endLater(notice)
}

const endLater = (notice: Notice) =>
  setTimeout(() => {
    if (feedback.notice === notice && !notice.stays) feedback.notice = undefined
  }, notice.end! - Date.now())

interface ToastOptions {
  icon?: ToastIcon
  duration?: number
  mask?: boolean
  /** What the message speaks about: it stands above or below that, so that both can be seen. */
  beside?: Element | null
  place?: Notice['place']
  /** It also stays until the user touches the phone, as one that tells that his step has failed. */
  stays?: boolean
}

/**
 * A short message in place of a loading indicator. It stays for its duration, or as long as it takes to
 * be read; a mask blocks touches for the duration only.
 */
export function showToast(
  title: string,
  {
    icon = 'none',
    duration = 1500,
    mask = false,
    beside,
    place = beside ? placeBeside(beside) : feedback.modal ? 'upper' : 'middle',
    stays,
  }: ToastOptions = {},
) {
  const notice: Notice = shallowReactive({ kind: 'toast', title, icon, mask, place, stays, step: touches })
  latest = notice
  showNotice(notice, Math.max(duration, readingTime(title)))
  if (mask) setTimeout(() => (notice.mask = false), duration)
}

/**
 * Shows a message once the one before it has been read. Whoever has just been told that a thing is done mustn't see in
 * its place that a call in the background has failed. A loading indicator stays in its place, too: it may cover the page
 * for a step, which nobody is to take twice. A message that has waited blocks no touches.
 */
export function showToastNext(title: string, options: ToastOptions = {}) {
  const message = { ...options, title }
  latest = message
  showInTurn(message)
}

type Message = ToastOptions & { title: string }

/** Those whose turn is still to come. */
const waiting = new Set<Message>()

function showInTurn(message: Message) {
  const { notice } = feedback
  const isToast = notice?.kind === 'toast'
  if (!notice || (isToast && notice.title === message.title)) {
    const { stays = notice?.stays, place = notice?.place } = message
    return showToast(message.title, { ...message, stays, place })
  }
  message.mask = false
  waiting.add(message)
  const wait = isToast && !notice.stays ? notice.end! - Date.now() : 50
  setTimeout(() => waiting.delete(message) && showInTurn(message), wait)
}

/** What the user has been told last. It may still wait for its turn. */
let latest: Pick<ToastOptions, 'stays' | 'place'> = {}

/** A step of the user has failed: what he has just been told of it stays until he touches the phone. */
export const keepToast = () => void (latest.stays = true)

/** What the user has just been told speaks about this, and must not cover it. */
export const placeToast = (beside: Element) => void (latest.place = placeBeside(beside))

/** The user has touched the phone. He still has the time that it takes to read. */
export function releaseToast() {
  touches++
  const { notice } = feedback
  if (!notice?.stays) return
  notice.stays = false
  endLater(notice)
}

function placeBeside(element: Element) {
  const { top, bottom } = element.getBoundingClientRect()
  return top + bottom > window.innerHeight ? 'upper' : 'lower'
}

/** Stays until `hideLoading`, whoever calls that, or until a toast takes its place. */
export function showLoading(title = '', { mask = true } = {}) {
  showNotice({ kind: 'loading', title, icon: 'none', mask, place: 'middle', step: touches })
}

/** Takes back a message that no longer holds: whichever shows, or only these, also before their turn has come. */
export function hideToast(titles?: string[]) {
  for (const message of waiting) if (titles?.includes(message.title)) waiting.delete(message)
  const { notice } = feedback
  if (notice?.kind === 'toast' && (!titles || titles.includes(notice.title))) feedback.notice = undefined
}

export function hideLoading() {
  if (feedback.notice?.kind === 'loading') feedback.notice = undefined
}

/**
 * Asks the user; answers true when the user confirmed. With a `step` the question stays until that has succeeded: after
 * a failure the user can confirm again. Who closes it meanwhile by the back key still gets the answer that comes of it.
 * The question closes by itself as soon as `until` holds.
 */
export function showModal({
  step,
  until,
  ...options
}: {
  title?: string
  content: string
  showCancel?: boolean
  cancelText?: string
  confirmText?: string
  step?: () => unknown
  until?: () => boolean
}): Promise<boolean> {
  feedback.modal?.answer(false)
  return new Promise(resolve => {
    let succeeds = Promise.resolve(false)
    let isRunning = false
    const modal: Modal = {
      title: '',
      showCancel: true,
      cancelText: '取消',
      confirmText: '确定',
      ...options,
      async answer(confirmed) {
        if (confirmed && step) {
          // A message can have taken the place of what covers the question.
          if (isRunning) return
          isRunning = true
          const end = coverWhile(step).finally(() => (isRunning = false))
          succeeds = end.then(
            () => true,
            () => false,
          )
          await end
        }
        if (feedback.modal === modal) feedback.modal = undefined
        stop()
        resolve(confirmed || succeeds)
      },
    }
    const stop = watch(
      () => until?.(),
      holds => void (holds && modal.answer(false)),
    )
    feedback.modal = modal
    // Whoever is asked has to see the buttons.
    if (feedback.notice?.kind === 'toast') feedback.notice.place = 'upper'
  })
}

/** Keeps touches away until a step has ended. */
export async function coverWhile<Answer>(step: () => Answer | Promise<Answer>): Promise<Answer> {
  showLoading('请求中...')
  try {
    return await step()
  } catch (failure) {
    keepToast()
    throw failure
  } finally {
    hideLoading()
  }
}

/** Offers a list; answers the chosen index, or -1. The list closes by itself as soon as `until` holds. */
export function showActionSheet(
  items: string[],
  {
    description = '',
    cancelText = '取消',
    until,
  }: { description?: string; cancelText?: string; until?: () => boolean } = {},
): Promise<number> {
  feedback.sheet?.answer(-1)
  return new Promise(resolve => {
    const sheet: ActionSheet = {
      items,
      description,
      cancelText,
      answer(index) {
        if (feedback.sheet === sheet) feedback.sheet = undefined
        stop()
        resolve(index)
      },
    }
    const stop = watch(
      () => until?.(),
      holds => void (holds && sheet.answer(-1)),
    )
    feedback.sheet = sheet
  })
}

/** The back key closes what lies on top first. Tells whether there was something. */
export function dismissDialog(): boolean {
  if (feedback.sheet) feedback.sheet.answer(-1)
  else if (feedback.modal) feedback.modal.answer(false)
  else return false
  return true
}
