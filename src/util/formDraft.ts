import { onScopeDispose, reactive, watch } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import type { Doubts } from './onlyOnce'

interface Draft<Form> {
  fields: Partial<Form>
  doubts?: Doubts
}

interface DraftOptions<Form> {
  secrets?: (keyof Form)[]
  resumed?: boolean
  doubts?: Doubts
}

/**
 * Writes down what is filled in for as long as the page is open: small phones end the app while its user takes a photo.
 * Whoever opens the form again finds it there, and true tells so. Secrets would harm their owner in other hands, so
 * they are never written down on the phone. `resumed` tells that the form begins with what a login has interrupted.
 * With its `doubts` it is also known then whether it may have been sent already.
 */
export function useFormDraft<Form extends object>(
  key: string,
  form: Form,
  { secrets = [], resumed = false, doubts = reactive({}) }: DraftOptions<Form> = {},
): boolean {
  const storage = buyerStorage<Draft<Form>>(key, { untilLogOut: true })
  const draft = storage.get()
  Object.assign(form, draft?.fields)
  Object.assign(doubts, draft?.doubts)

  const write = () => {
    const fields = Object.entries(form).filter(([name]) => !secrets.includes(name as keyof Form))
    storage.set({ fields: Object.fromEntries(fields) as Partial<Form>, doubts })
  }
  watch([form, doubts], write, { immediate: resumed })
  onScopeDispose(storage.remove)
  return draft !== undefined
}
