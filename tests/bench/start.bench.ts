import { milliseconds, timeToSee, type Measure } from './results'

export const measure: Measure = async openPhone => [
  {
    what: 'Time to the log-in page of a first start',
    measured: milliseconds(await timeToSee(openPhone, '[placeholder*="手机号码"]', { signedIn: false })),
    goal: '',
  },
]
