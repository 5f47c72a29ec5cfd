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
 * down on the phone: those that he has changed are empty then, as what the form begins with no longer holds. `resumed`
 * tells that the form begins with what a login has interrupted. The answer tells whether it begins with what has been
 * filled in, in either way.
 */
export function useFormDraft<Form extends object>(
  key: string,
  form: Form,
  { secrets = [], resumed = false }: DraftOptions<Form> = {},
): boolean {
  const storage = buyerStorage<Draft<Form>>(key, { untilLogOut: true })
  const known: Partial<Form> = resumed ? {} : { ...form }
  const draft = storage.get()
  Object.assign(form, draft?.fields)

  const write = () => {
    const fields: Partial<Form> = { ...form }
    for (const name of secrets) {
      if (form[name] === known[name]) delete fields[name]
      else Object.assign(fields, { [name]: typeof form[name] === 'string' ? '' : null })
    }
    storage.set({ fields })
  }
  watch(form, write, { immediate: resumed })
  onScopeDispose(storage.remove)
  return resumed || draft !== undefined
}
