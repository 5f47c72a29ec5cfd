/*
 * Shows the home page with the windows that can open on it. `prepare` turns the sandbox's switches
 * before the page opens, then `show` closes windows or waits for the one to be seen.
 */
import type { RunningSandbox } from '../../../sandbox'
import type { Screen } from '../screen'
import type { Stop } from '../stops'

const home = '/pages/module/index/index'

/**
 * The button is looked for inside the named window, as others have a 关闭 too.
 */
const close = (page: Screen, window: string) =>
  page.locator(`[aria-label="${window}"] [aria-label="关闭"]`).tap()

async function giveGifts(sandbox: RunningSandbox) {
  await sandbox.homePopups({ gifts: true })
  await sandbox.welcome({ mobile: '13800000001' })
}

export const stops: Stop[] = [
  {
    path: home,
    showing: 'Kelbo for a new buyer',
    prepare: giveGifts,
    show: page => page.getByText('奖励').waitFor(),
  },
  {
    path: home,
    showing: 'coupons for a new buyer',
    prepare: giveGifts,
    show: page => close(page, '新人大礼'),
  },
  {
    path: home,
    showing: 'offered coupons',
    prepare: giveGifts,
    // The order matters: 新人红包 is closed only after 新人大礼, which leaves the offered coupons to be
    // seen.
    async show(page) {
      await close(page, '新人大礼')
      await close(page, '新人红包')
    },
  },
  {
    path: home,
    showing: 'an advert',
    prepare: sandbox => sandbox.homePopups({ advert: true }),
    show: page => page.locator('[aria-label="广告"] img').waitFor(),
  },
  {
    path: home,
    showing: 'the purchase progress',
    prepare: sandbox => sandbox.homePopups({ progress: true }),
    show: page => page.locator('[aria-label="活动进度"] .title').waitFor(),
  },
  { path: home, showing: 'the live shows', show: page => page.getByText('直播').first().tap() },
]
