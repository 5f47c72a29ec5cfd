import { timeToSee, type Measure } from './results'

export const measure: Measure = async ({ openPhone, tell }) =>
  tell(
    'The log-in page of a first start, less the answers',
    1000,
    await timeToSee(openPhone, '[placeholder*="手机号码"]', { signedIn: false }),
  )
