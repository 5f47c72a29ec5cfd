import type { Answers } from '../answer'
import { privacyAgreement, userAgreement } from '../seed/agreements'

export const settings = {
  'system.getUserAgreement': () => ({ data: userAgreement }),
  'system.getPrivacyAgreement': () => ({ data: privacyAgreement }),
} satisfies Answers
