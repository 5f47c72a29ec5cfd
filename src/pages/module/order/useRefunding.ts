import { computed, ref, toValue, type MaybeRefOrGetter } from 'vue'

/** Whether the refund of an order is being asked for. It ends once the order no longer has that control. */
export function useRefunding(controls: MaybeRefOrGetter<{ action: string }[]>, atOnce = false) {
  const asked = ref(atOnce)
  return computed({
    get: () => asked.value && toValue(controls).some(({ action }) => action === 'applyRefund'),
    set: asks => (asked.value = asks),
  })
}
