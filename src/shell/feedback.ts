import { shallowReactive } from 'vue'

export type ToastIcon = 'success' | 'error' | 'none'

interface Notice {
  kind: 'toast' | 'loading'
  title: string
  icon: ToastIcon
  /** Blocks touches while it shows. */
  mask: boolean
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

let noticeTimer: ReturnType<typeof setTimeout> | undefined

function showNotice(notice: Notice, duration?: number) {
  clearTimeout(noticeTimer)
  feedback.notice = notice
  if (duration !== undefined) noticeTimer = setTimeout(() => (feedback.notice = undefined), duration)
}

/** A short message; a long one stays longer. It takes the place of a loading indicator. */
export function showToast(
  title: string,
  {
    icon = 'none' as ToastIcon,
    duration = title.length > 12 ? 2500 : 1500,
    mask = false,
  }: { icon?: ToastIcon; duration?: number; mask?: boolean } = {},
) {
  showNotice({ kind: 'toast', title, icon, mask }, duration)
}

/** Stays until `hideLoading`, whoever calls that, or until a toast takes its place. */
export function showLoading(title = '', { mask = true } = {}) {
  showNotice({ kind: 'loading', title, icon: 'none', mask })
}

export function hideLoading() {
  if (feedback.notice?.kind === 'loading') feedback.notice = undefined
}

/** Asks the user; answers true when the user confirmed. */
export function showModal(options: {
  title?: string
  content: string
  showCancel?: boolean
  cancelText?: string
  confirmText?: string
}): Promise<boolean> {
  feedback.modal?.answer(false)
  return new Promise(resolve => {
    feedback.modal = {
      title: '',
      showCancel: true,
      cancelText: '取消',
      confirmText: '确定',
      ...options,
      answer(confirmed) {
        feedback.modal = undefined
        resolve(confirmed)
      },
    }
  })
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
