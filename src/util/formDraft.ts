import { onScopeDispose, watch } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'

interface Draft<Form> {
  fields: Partial<Form>
}

interface DraftOptions<Form> {
  secrets?: (keyof Form)[]
  resumed?: boolean
}

/**
 * Writes down what is filled in for as long as the page is open: small phones end the app while its user takes a photo.
 * Whoever opens the form again finds it there. Secrets would harm their owner in other hands, so they are never written
 * down on the phone. `resumed` tells that the form begins with what a login has interrupted. The answer tells whether it
 * begins with what has been filled in, in either way.
 */
export function useFormDraft<Form extends object>(
  key: string,
  form: Form,
  { secrets = [], resumed = false }: DraftOptions<Form> = {},
): boolean {
  const storage = buyerStorage<Draft<Form>>(key, { untilLogOut: true })
  const draft = storage.get()
  Object.assign(form, draft?.fields)

  const write = () => {
    const fields = Object.entries(form).filter(([name]) => !secrets.includes(name as keyof Form))
    storage.set({ fields: Object.fromEntries(fields) as Partial<Form> })
  }
  watch(form, write, { immediate: resumed })
  onScopeDispose(storage.remove)
  return resumed || draft !== undefined
}
