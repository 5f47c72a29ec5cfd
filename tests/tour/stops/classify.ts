/*
 * Opens the list of one category twice, untouched and after a tap on 店铺, matched as a whole text.
 */
import type { Stop } from '../stops'

const screwdrivers = { item: { goodsCategoryId: 10101 } }

export const stops: Stop[] = [
  { path: '/pages/module/classify/classList', query: screwdrivers },
  {
    path: '/pages/module/classify/classList',
    showing: 'the shops',
    query: screwdrivers,
    show: page => page.getByText('店铺', { exact: true }).tap(),
  },
]
