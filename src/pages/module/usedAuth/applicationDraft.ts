import { buyerStorage } from '@/norvane-df/buyerStorage'
import { obstacleOf } from '@/util/form'
import { endDoubts } from '@/util/keptDoubts'
import type { ApplicationFields } from './applicationForm'
import { stepRules } from './applicationRules'

/** Where the phone keeps what is filled in, and that it may have been sent. */
export const draft = 'usedApplication'
export const doubts = 'applicationDoubts'

/** It has arrived: whoever has to apply once more begins with what he sent. */
export function forgetApplication() {
  buyerStorage(draft).remove()
  endDoubts(doubts)
}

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
