/*
 * Opens raffles by fixed ids, and one draw on the index page.
 */
import type { Stop } from '../stops'

export const stops: Stop[] = [
  { path: '/pages/module/raffle/instructions', query: { id: 701 } },
  { path: '/pages/module/raffle/prizePool', query: { id: 703 } },
  { path: '/pages/module/raffle/drawRecord', query: { id: 701 } },
  { path: '/pages/module/raffle/details', query: { id: 720 } },
  {
    path: '/pages/module/raffle/index',
    showing: 'a prize',
    // Sets the prize before the page opens; the wait for the 已中奖 picture then fails if nothing is
    // won.
    prepare: sandbox => sandbox.nextPrize({ mobile: '13800000001', place: 1 }),
    show: async page => {
      await page.locator('.draw-button').first().tap()
      await page.locator('.draw-button img[alt=已中奖]').waitFor()
    },
  },
]
