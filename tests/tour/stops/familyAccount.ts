/*
 * Opens one family account by its id, another by its mobile.
 */
import type { Stop } from '../stops'

export const stops: Stop[] = [
  { path: '/pages/module/familyAccount/detail', query: { id: 1004 } },
  { path: '/pages/module/familyAccount/untie', query: { mobile: '13800000004' } },
]
