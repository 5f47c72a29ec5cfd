/*
 * Answers with the two agreements from the seed, the same for every buyer.
 */
import type { Answers } from '../answer'
import { privacyAgreement, userAgreement } from '../seed/agreements'

export const answers = {
  'system.getUserAgreement': () => ({ data: userAgreement }),
  'system.getPrivacyAgreement': () => ({ data: privacyAgreement }),
} satisfies Answers
