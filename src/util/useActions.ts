import { onScopeDispose, ref, shallowRef, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { isLost, RefusedCall, refusalOf } from '@/norvane-df/request'
import { takeBackLoss } from '@/norvane-df/request/failures'
import type { Load } from '@/norvane-df/useLoad'
import { currentPage, hideToast, showModal, showToast, usePage } from '@/shell'

/**
 * Gives the answer to a call. Without one, `renew` shows how things stand: they may have gone on meanwhile, or the
 * answer has got lost and the step has been taken all the same. If it gives true, the user sees that.
 */
export async function orRenew<Answer>(call: Promise<Answer>, renew: () => unknown): Promise<Answer> {
  try {
    return await call
  } catch (failure) {
    void takeBackOnce(renew())
    throw failure
  }
}

const takeBackOnce = async (isDone: unknown) => void ((await isDone) === true && takeBackLoss())

/**
 * Loads the record of a page anew, after something is `done` with it or has failed. What the back end gives no more
 * leaves the page: it may be deleted, and only the answer to that have got lost. So does what is done and can't be
 * looked at, as nobody is to be offered the same step again.
 */
export async function lookAgain<Content>(load: Load<Content>, done?: string) {
  try {
    await load.reload()
  } catch (failure) {
    if (!done && !(failure instanceof RefusedCall)) throw failure
    load.content = undefined
  }
}

/**
 * Waits until a record is deleted. After a failure `find` tells whether there is one left: the answer may have got lost,
 * or another phone have been first.
 */
export async function orGone(deletion: Promise<unknown>, find: () => Promise<{ rows?: unknown[] | null }>) {
  try {
    await deletion
  } catch (failure) {
    const { rows } = await find()
    if (rows?.length) throw failure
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

/** Asks the user before an action does its work, and tells whether it is done. */
export type Ask = (question: Question) => Promise<boolean>

/** What the controls of a record do. `About` is what else a control tells of itself. */
export type Actions<Action extends string, About extends unknown[] = []> = Record<
  Action,
  (ask: Ask, ...about: About) => unknown
>

/**
 * Gives the function that does what a control of a record says:
 *
 *     const act = useActions(controls, renew, {
 *       receive: ask => ask({ content: '是否确认收货?', step: () => $http(…), done: '操作成功' }),
 *       details: () => router.push(…),
 *     })
 *
 * They are done one at a time. A question stays until its step has succeeded. It closes by itself once the record, brought
 * up to date, no longer has that control: the answer had got lost, or things have gone on by themselves.
 */
export function useActions<Action extends string, About extends unknown[] = []>(
  /** Those that the record has now. */
  controls: MaybeRefOrGetter<{ action: Action }[]>,
  /** Brings the record up to date: after a step that is done, or without one after a failure. */
  renew: (done?: Action) => unknown,
  actions: MaybeRefOrGetter<Actions<Action, About>>,
) {
  const page = usePage()
  const isGone = ref(false)
  onScopeDispose(() => {
    isGone.value = true
    // Its record has left the list before his eyes.
    if (tapped.value && currentPage() === page) takeBack()
  })

  /** Steps that were tried without an answer. */
  const unsure = new Set<Action>()
  /** Why one of them was refused since: the first try may have taken it. */
  let needless: string | undefined
  function takeBack() {
    takeBackLoss()
    if (needless) hideToast([needless])
  }

  const isOffered = (action?: Action) => toValue(controls).some(control => control.action === action)
  /** Once the record no longer has that control, the user sees that its step is taken, whatever has come back. */
  const tapped = shallowRef<Action>()
  watch(
    () => tapped.value && !isOffered(tapped.value),
    isPast => isPast && takeBack(),
  )

  async function ask(action: Action, { step, done, ...question }: Question) {
    function noteFailure(failure: unknown) {
      needless = unsure.has(action) ? refusalOf(failure) : undefined
      if (isLost(failure)) unsure.add(action)
      throw failure
    }
    const isDone = await showModal({
      confirmText: '确认',
      ...question,
      step: () => orRenew(step().catch(noteFailure), renew),
      until: () => isGone.value || !isOffered(action),
    })
    if (isDone) {
      showToast(done, { icon: 'success' })
      renew(action)
    }
    return isDone
  }

  async function act(action: Action, about: About) {
    tapped.value = action
    return toValue(actions)[action](question => ask(action, question), ...about)
  }
  let underWay: Promise<unknown> | undefined
  return (action: Action, ...about: About) =>
    (underWay ??= act(action, about).finally(() => (underWay = undefined)))
}
