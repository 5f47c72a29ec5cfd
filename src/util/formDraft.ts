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
 * Writes down what is changed in a form for as long as the page is open: small phones end the app while its user takes a
 * photo. Whoever opens the form again finds it there, above what the record holds by then. Secrets would harm their owner
 * in other hands, so they are never written down on the phone: those that he has changed are empty then. `resumed` tells
 * that the form begins with what a login has interrupted. The answer tells whether it begins with what has been filled in,
 * in either way.
 */
export function useFormDraft<Form extends object>(
  key: string,
  form: Form,
  { secrets = [], resumed = false }: DraftOptions<Form> = {},
): boolean {
  const storage = buyerStorage<Draft<Form>>(key, { untilLogOut: true })
  const values = () => Object.entries(form) as [keyof Form, unknown][]
  const known = new Map(resumed ? [] : values().map(([name, value]) => [name, JSON.stringify(value)]))
  const draft = storage.get()
  Object.assign(form, draft?.fields)

  const emptied = (value: unknown) => (typeof value === 'string' ? '' : null)
  const write = () => {
    const changed = values().filter(([name, value]) => JSON.stringify(value) !== known.get(name))
    const kept = changed.map(([name, value]) => [name, secrets.includes(name) ? emptied(value) : value])
    storage.set({ fields: Object.fromEntries(kept) })
  }
  watch(form, write, { immediate: resumed })
  onScopeDispose(storage.remove)
  return resumed || draft !== undefined
}
