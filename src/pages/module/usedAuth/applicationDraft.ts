import { onScopeDispose, watch } from 'vue'
import { useUserStore } from '@/norvane-df/store'
import { storage } from '@/shell'
import { obstacleOf } from '@/util/form'
import type { ApplicationFields } from './applicationForm'
import { stepRules } from './applicationRules'

const key = 'usedApplication'

/** These would harm their owner in other hands, so they are never written down on the phone. */
const secrets: (keyof ApplicationFields)[] = [
  'idCardCopyData',
  'idCardNationalData',
  'idCardNumber',
  'accountNumber',
]

/**
 * Writes down what is filled in for as long as the page is open: small phones end the app while its user takes a photo.
 * Whoever opens the form again finds it at the first step that lacks something. `resume` hears of that.
 */
export function useApplicationDraft(form: ApplicationFields, resume: () => void) {
  const owner = useUserStore().buyer.id
  const draft = storage.get<{ owner?: number; fields: Partial<ApplicationFields> }>(key)
  if (draft && draft.owner === owner) {
    Object.assign(form, draft.fields)
    const lacking = stepRules.findIndex(rules => obstacleOf(form, rules)) + 1
    if (lacking) form.step = Math.min(form.step, lacking)
    resume()
  }

  watch(form, () => {
    const fields = Object.entries(form).filter(([name]) => !secrets.includes(name as keyof ApplicationFields))
    storage.set(key, { owner, fields: Object.fromEntries(fields) })
  })
  onScopeDispose(() => storage.remove(key))
}
