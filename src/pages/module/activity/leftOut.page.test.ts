/*
 * Opens pages whose main call finds nothing and expects their text for an empty result instead of
 * a load error. The sandbox is set up from an unrelated page, because the page under test makes
 * its call as soon as it is pushed.
 */
import { expect, test } from 'vitest'
import type { CallKey } from '../../../../sandbox/answer'
import { pushPage, type PagePath } from '@/shell'
import { openPage, see, seeNot } from '@/testing'

test.each<[PagePath, CallKey, string]>([
  ['/pages/module/newuser/exclusive', 'index.getNewBuyerCoupon', '没有优惠券可领取哦'],
  ['/pages/module/vip/index', 'vip.interestsList', '暂无其它权益~'],
  ['/pages/module/me/choiceness', 'index.getBeanClassifies', '立即抢购'],
  ['/pages/module/me/bill/record', 'bill.getKelboMonthDetail', '这个月没有记录'],
  ['/pages/module/me/bill/roles', 'bill.getBuyerKelboRule', '暂无内容'],
  ['/pages/module/raffle/index', 'raffle.getClientRaffleUnClosedList', '暂时没有抽奖活动哦～'],
])('%s is there when %s has nothing to tell', async (path, key, text) => {
  const sandbox = await openPage('/pages/system/clear-cache')
  await sandbox.speak({ habits: ['nulls'] })
  await sandbox.fail({ key, how: 'nothing found' })
  await pushPage(path as never)
  await see(text)
  await seeNot(/^加载失败/)
  // An empty result is an answer like others, so it must not be asked for a second time.
  expect(await sandbox.calls({ key })).toHaveLength(1)
})
