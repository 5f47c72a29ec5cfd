/*
 * Opens the buyer's own pages: activities, help, messages, Kelbo, signing in, the real name and
 * addresses. Most ids are read from the seeds while the module loads, so a seed list that becomes
 * empty breaks the import and not just one stop. The activity's detail page gets a whole activity,
 * worked out from a new world rather than from the running sandbox.
 */
import { firstMessages } from '../../../sandbox/account/messages'
import { seededAddresses } from '../../../sandbox/seed/addresses'
import { helpTypes } from '../../../sandbox/seed/help'
import { purchaseProgress } from '../../../sandbox/seed/purchaseActivities'
import { buyerOf, newWorld } from '../../../sandbox/testing'
import { runningActivities } from '../../../sandbox/trade/purchaseActivities'
import { fillTiers } from '../../../src/pages/module/me/activeprocess/tierFills'
import type { Stop } from '../stops'

export const stops: Stop[] = [
  {
    path: '/pages/module/me/activeprocess/activeprocess',
    showing: 'no activities',
    // Makes this one call find nothing, which brings up the notice that `show` waits for.
    prepare: sandbox => sandbox.fail({ key: 'bill.getActivityProcess', how: 'nothing found' }),
    show: page => page.getByText('还没有活动哦').waitFor(),
  },
  {
    path: '/pages/module/me/activeprocess/activeProcessdDetail',
    query: { activity: fillTiers(runningActivities(buyerOf(newWorld()))[0]) },
  },
  { path: '/pages/module/me/activeprocess/activityrule', query: { id: purchaseProgress.id } },
  { path: '/pages/module/me/bill/help-list', query: { id: helpTypes[0].id } },
  { path: '/pages/module/me/bill/help-details', query: { id: helpTypes[0].articles[0].id } },
  {
    path: '/pages/module/me/me',
    showing: 'the phone numbers of the customer service',
    show: page => page.getByLabel('联系客服').tap(),
  },
  { path: '/pages/module/me/message/service-detail', query: { id: firstMessages.service } },
  { path: '/pages/module/me/message/system-detail', query: { id: firstMessages.system } },
  { path: '/pages/module/me/message/consult-detail', query: { id: firstMessages.guestbook } },
  {
    path: '/pages/module/me/bill/beans',
    showing: 'the purchase of Kelbo',
    // The text can occur more than once, so the first is taken.
    show: page => page.getByText('兑换Kelbo').first().tap(),
  },
  {
    path: '/pages/module/me/sign-in',
    showing: 'the rules',
    // The first look of a day shows its reward.
    prepare: sandbox => sandbox.moveTime({ days: 1 }),
    // The day that `prepare` moves ahead brings the reward, which has to be accepted before the
    // rules are opened.
    async show(page) {
      await page.getByText('开心收下').tap()
      await page.getByText('活动规则').tap()
    },
  },
  { path: '/pages/module/me/real-name', query: { realName: '王建国', mobile: '13800000001' } },
  {
    path: '/pages/module/me/real-name',
    showing: 'the proof by a code',
    query: { realName: '王建国', mobile: '13800000001' },
    // Found by its role, so that only a button of this name counts, not a heading or other text.
    show: page => page.getByRole('button', { name: '修改真实姓名' }).tap(),
  },
  { path: '/pages/module/me/QRCode', query: { name: '王建国', mobile: '13800000001' } },
  { path: '/pages/module/me/address/edit', query: { type: seededAddresses[1001][1] } },
]
