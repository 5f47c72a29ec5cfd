import { onScopeDispose, ref } from 'vue'
import { showModal, showToast } from '@/shell'

/**
 * Gives the answer to a call. Without one, `renew` shows how things stand: they may have gone on meanwhile, or the
 * answer has got lost and the step has been taken all the same.
 */
export async function orRenew<Answer>(call: Promise<Answer>, renew: () => unknown): Promise<Answer> {
  try {
    return await call
  } catch (failure) {
    renew()
    throw failure
  }
}

interface Question {
  title?: string
  content: string
  confirmText?: string
  step: () => Promise<unknown>
  /** What the user is told then. */
  done: string
}

/** Does something with a record once the user has said so, and tells whether it is done. */
export type Ask<Action extends string> = (action: Action, question: Question) => Promise<boolean>

/**
 * Gives the function that asks the user before a control of a record does its work:
 *
 *     const ask = useAsk(() => controlsOf(boughtControls, order), renew)
 *     const receive = () => ask('receive', { content: '是否确认收货?', step: () => $http(…), done: '操作成功' })
 *
 * The question stays until its step has succeeded. It closes by itself once the record, brought up to date, no longer
 * has that control: the answer had got lost, or things have gone on by themselves.
 */
export function useAsk<Action extends string>(
  controls: () => { action: Action }[],
  /** Brings the record up to date: after a step that is done, or without one after a failure. */
  renew: (done?: Action) => unknown,
): Ask<Action> {
  const isGone = ref(false)
  onScopeDispose(() => (isGone.value = true))

  return async (action, { step, done, ...question }) => {
    const isDone = await showModal({
      confirmText: '确认',
      ...question,
      step: () => orRenew(step(), renew),
      until: () => isGone.value || !controls().some(control => control.action === action),
    })
    if (isDone) {
      showToast(done, { icon: 'success' })
      renew(action)
    }
    return isDone
  }
}
