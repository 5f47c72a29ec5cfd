import { onScopeDispose, watch } from 'vue'
import { useUserStore } from '@/norvane-df/store'
import { storage } from '@/shell'

/**
 * Writes down what is filled in for as long as the page is open: small phones end the app while its user takes a photo.
 * Whoever opens the form again finds it there, and true tells so. Secrets would harm their owner in other hands, so
 * they are never written down on the phone.
 */
export function useFormDraft<Form extends object>(
  key: string,
  form: Form,
  secrets: (keyof Form)[] = [],
): boolean {
  const owner = useUserStore().buyer.id
  const draft = storage.get<{ owner?: number; fields: Partial<Form> }>(key)
  const isMine = draft !== undefined && draft.owner === owner
  if (isMine) Object.assign(form, draft.fields)

  watch(form, () => {
    const fields = Object.entries(form).filter(([name]) => !secrets.includes(name as keyof Form))
    storage.set(key, { owner, fields: Object.fromEntries(fields) })
  })
  onScopeDispose(() => storage.remove(key))
  return isMine
}
