/*
 * Looks at what a buyer has won and at a finished draw.
 */
import type { Stop } from '../stops'

export const stops: Stop[] = [
  {
    path: '/pages/module/lotteryDraw/lottery-draw',
    showing: 'what the buyer has won',
    show: page => page.getByText('我的记录').tap(),
  },
  {
    path: '/pages/module/lotteryDraw/lottery-draw',
    showing: 'a prize',
    // Told to the sandbox before the page opens, thus before the draw starts.
    prepare: sandbox => sandbox.nextPrize({ mobile: '13800000001', place: 1 }),
    show: async page => {
      await page.getByText('开始抽奖').tap()
      await page.getByText('再玩一次').waitFor()
    },
  },
]
