/*
 * Taps a question and looks at the goods in its answer.
 */
import type { Stop } from '../stops'

export const stops: Stop[] = [
  {
    path: '/pages/module/deepSeek/index',
    showing: 'goods in an answer',
    show: page => page.getByText('帮我推荐几个热卖的安全帽').tap(),
  },
]
