import { onScopeDispose, watch } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'

interface Draft<Form> {
  fields: Partial<Form>
  /** The texts and numbers that the record held in their place, as JSON. */
  before?: Partial<Record<keyof Form, string>>
}

interface DraftOptions<Form> {
  secrets?: (keyof Form)[]
  resumed?: boolean
}

/**
 * Writes down what is changed in a form for as long as the page is open: small phones end the app while its user takes a
 * photo. Whoever opens the form again finds it there, but for texts and numbers that have changed in the record since: what
 * was sold meanwhile must not come back. Secrets would harm their owner in other hands, so they are never written down on
 * the phone: those that he has changed are empty then. `resumed` tells that the form begins with what a login has
 * interrupted. The answer tells whether it begins with what has been filled in, in either way.
 */
export function useFormDraft<Form extends object>(
  key: string,
  form: Form,
  { secrets = [], resumed = false }: DraftOptions<Form> = {},
): boolean {
  const storage = buyerStorage<Draft<Form>>(key, { untilLogOut: true })
  const values = () => Object.entries(form) as [keyof Form, unknown][]
  const known = new Map(resumed ? [] : values().map(([name, value]) => [name, JSON.stringify(value)]))
  /** What the record held. The address of a file in it may be another one whenever it is loaded. */
  const heldBefore = (name: keyof Form) =>
    secrets.includes(name) || /^[[{]/.test(known.get(name) ?? '') ? undefined : known.get(name)

  const draft = storage.get()
  for (const name of Object.keys(draft?.fields ?? {}) as (keyof Form)[])
    if ([undefined, known.get(name)].includes(draft!.before?.[name])) form[name] = draft!.fields[name]!

  const emptied = (value: unknown) => (typeof value === 'string' ? '' : null)
  const write = () => {
    const changed = values().filter(([name, value]) => JSON.stringify(value) !== known.get(name))
    const kept = changed.map(([name, value]) => [name, secrets.includes(name) ? emptied(value) : value])
    const before = changed.map(([name]) => [name, heldBefore(name)])
    storage.set({ fields: Object.fromEntries(kept), before: Object.fromEntries(before) } as Draft<Form>)
  }
  watch(form, write, { immediate: resumed })
  onScopeDispose(storage.remove)
  return resumed || draft !== undefined
}
