import type { Stop } from '../stops'

/**
 * Lists the single visit to the vip page, with id 3.
 */
export const stops: Stop[] = [{ path: '/pages/module/vip/index', query: { id: 3 } }]
