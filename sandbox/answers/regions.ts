/*
 * Answers the four region calls from one tree: each lists what lies directly under the given id,
 * and provinces lie under 0.
 */
import type { Answers } from '../answer'
import { regionsWithin } from '../seed/regions'

export const answers = {
  'common.getProvince': () => ({ data: regionsWithin(0) }),
  'common.getCity': ({ query }) => ({ data: regionsWithin(query.provinceId) }),
  'common.getDistrict': ({ query }) => ({ data: regionsWithin(query.cityId) }),
  'common.getStreet': ({ query }) => ({ data: regionsWithin(query.countyId) }),
} satisfies Answers
