import { reactive, ref, shallowRef } from 'vue'
import type { Id } from '@/api'
import { is, type CodeOf } from '@/api/codes'
import { events, showToast, useWindow } from '@/shell'
import { onlyOnce } from '@/util/onlyOnce'
import { orRenew } from '@/util/useActions'
import { useBusy } from '@/util/useBusy'

/** What the back end has told of a benefit. */
interface Check {
  id: Id
  /** 1: the buyer can claim it. With anything else he has it. */
  canGetFlag: CodeOf<0 | 1>
}

/** What a claim has come to: what the buyer has got, if he has, and whether nothing is left. */
interface Claimed<Of> {
  got?: Partial<Of>
  none?: boolean
}

/**
 * Something that the watchers of a show can claim in a window, and then use for its goods. `look` asks for the check once
 * more.
 */
export function useBenefit<Of extends Check>(
  claim: (check: Of) => Promise<Claimed<Of>>,
  look: (check: Of) => Promise<Partial<Of>>,
) {
  const { hide } = useWindow()
  const { busy, run } = useBusy()
  const check = shallowRef<Of>()
  const none = ref(false)

  function offer(next: Of) {
    check.value = next
    none.value = false
  }

  async function find(claimed: Of): Promise<Claimed<Of> | undefined> {
    const known = await look(claimed)
    return is<CodeOf<0 | 1>>(known.canGetFlag, 1) ? undefined : { got: known }
  }
  const claimOnce = onlyOnce({ send: claim, find, nameOf: ({ id }) => String(id) })

  /** Tells whether the buyer sees that he has got it. By now the window may offer another one. */
  function show(claimed: Of, { got, none: isGone }: Claimed<Of> = {}) {
    if (claimed !== check.value) return false
    if (got) check.value = { ...claimed, ...got, canGetFlag: 0 }
    none.value ||= Boolean(isGone)
    return got !== undefined
  }

  const take = (claimed: Of) =>
    run(async () => {
      // He may have it from another phone.
      const result = await orRenew(claimOnce(claimed), async () => show(claimed, await find(claimed)))
      if (show(claimed, result)) showToast('领取成功', { icon: 'success' })
    })

  function act() {
    if (is<CodeOf<0 | 1>>(check.value?.canGetFlag, 1)) return take(check.value!)
    hide()
    events.emit('goGoods')
  }

  return reactive({ check, none, busy, offer, act })
}
