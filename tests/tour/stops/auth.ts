/*
 * Opens the page for a mobile's code with a fixed number.
 */
import type { Stop } from '../stops'

export const stops: Stop[] = [
  { path: '/pages/module/auth/mobile-verifycode', query: { phone: '13800000001' } },
]
