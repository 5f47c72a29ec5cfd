import { obstacleOf } from '@/util/form'
import type { ApplicationFields } from './applicationForm'
import { stepRules } from './applicationRules'

export const secrets: (keyof ApplicationFields)[] = [
  'idCardCopyData',
  'idCardNationalData',
  'idCardNumber',
  'accountNumber',
]

/** Goes back to the first step that lacks something, as a draft does without its secrets. */
export function showGap(form: ApplicationFields) {
  const lacking = stepRules.findIndex(rules => obstacleOf(form, rules)) + 1
  if (lacking) form.step = Math.min(form.step, lacking)
}
