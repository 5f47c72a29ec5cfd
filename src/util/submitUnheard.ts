import { isLost } from '@/norvane-df/request'
import { showModal } from '@/shell'

const askAgain = () =>
  showModal({ content: '上次提交没有收到回复，内容可能已经送达。', confirmText: '再次提交' })

/**
 * Submits a form whose content no list tells of. When the answer gets lost, the user says whether it is to go once more;
 * `isDoubted` belongs to the form, whose draft keeps it.
 */
export async function submitUnheard(
  form: { isDoubted: boolean },
  submit: (step: () => Promise<unknown>) => Promise<unknown>,
  send: () => Promise<unknown>,
) {
  // Who thinks better of it keeps what he has written.
  if (form.isDoubted && !(await askAgain())) return
  await submit(async () => {
    const { isDoubted } = form
    // The phone may end the app before anything comes back.
    form.isDoubted = true
    try {
      await send()
      form.isDoubted = false
    } catch (failure) {
      form.isDoubted = isDoubted || isLost(failure)
      throw failure
    }
  })
}
