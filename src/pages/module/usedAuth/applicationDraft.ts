import { obstacleOf } from '@/util/form'
import { useFormDraft } from '@/util/formDraft'
import type { ApplicationFields } from './applicationForm'
import { stepRules } from './applicationRules'

const secrets: (keyof ApplicationFields)[] = [
  'idCardCopyData',
  'idCardNationalData',
  'idCardNumber',
  'accountNumber',
]

/** Opens a draft of the application at the first step that lacks something. `resume` hears of that. */
export function useApplicationDraft(form: ApplicationFields, resumed: boolean, resume: () => void) {
  if (!useFormDraft('usedApplication', form, { secrets, resumed })) return
  const lacking = stepRules.findIndex(rules => obstacleOf(form, rules)) + 1
  if (lacking) form.step = Math.min(form.step, lacking)
  resume()
}
