/*
 * Plays the windows for coupons, Kelbo and the raffle on the real page of a live room, against the
 * sandbox. Each test enters the room anew, opens a window by its picture, and makes calls fail,
 * lag or lose their answer to see what the buyer is shown. The calls that the sandbox has recorded
 * prove how often a claim was really sent.
 */
import '@/norvane-df/utils/im/testWorker'
import { expect, onTestFinished, test } from 'vitest'
import type { Id } from '@/api'
import type { CouponDto } from '@/api/records/coupon'
import { $http } from '@/norvane-df/request'
import { events, isWindowShown } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { expectRefusal, openPage, see, seeNot, tap } from '@/testing'

const enter = () => openPage({ path: '/pages/module/live/live', query: { activityId: 901 } })

test('a coupon is claimed once, also when the first try fails, and leads to the goods', async () => {
  const sandbox = await enter()
  await tap('领优惠券')
  await sandbox.fail({ key: 'live.coupon', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('立即领取')
  await see('系统繁忙')
  // The delay keeps the claim under way while the second click falls.
  await sandbox.fail({ key: 'live.coupon', how: 'slow', ms: 300, times: 1 })
  const claim = await see('立即领取', 'button:enabled')
  claim.click()
  claim.click()
  await see('领取成功')
  // One call is the refused try, the other stands for both clicks.
  expect(await sandbox.calls({ key: 'live.coupon' })).toHaveLength(2)
  await tap('立即使用')
  // Using the coupon closes its window and opens the list of goods.
  expect([isWindowShown('couponModal'), isWindowShown('goodsList')]).toEqual([false, true])
})

test('Kelbo show their number once they are claimed, and others can have taken them', async () => {
  const sandbox = await enter()
  await tap('领Kelbo')
  // The number stays hidden until the Kelbo is claimed.
  await see('? ? ?')
  await tap('立即领取')
  await see('您已经成功领取')
  await see('20')
  await pressBackKey()

  const [, last] = document.querySelectorAll<HTMLElement>('img[alt=领Kelbo]')
  last.click()
  await tap('立即领取')
  await see('Kelbo已抢光')
  await tap('我知道了')
  await seeNot('Kelbo已抢光')
  // That nothing is left is an answer like any other, so it isn't asked for again: one call for
  // each Kelbo.
  expect(await sandbox.calls({ key: 'live.kelbo' })).toHaveLength(2)
})

test('an answer that comes late leaves the next benefit alone', async () => {
  const sandbox = await enter()
  await tap('领Kelbo')
  await sandbox.fail({ key: 'live.kelbo', how: 'slow', ms: 500, times: 1 })
  await tap('立即领取')
  // Puts another Kelbo into the open window while the first claim still waits for its answer.
  events.emit('kelboFlag', { canGetFlag: 1, count: 0, id: 1 })
  await expect.poll(() => sandbox.calls({ key: 'live.kelbo' })).toMatchObject([{ status: 200 }])
  // The call being answered isn't enough: only when the button is free again has the window dealt
  // with the result, and the hidden number below means something.
  await expect.poll(() => document.querySelector<HTMLButtonElement>('.claim')!.disabled).toBe(false)
  await see('? ? ?')
})

test('a buyer draws once the raffle is open, also when the first try fails', async () => {
  const sandbox = await enter()
  await tap('抽奖')
  await see(/^倒计时：00时\d分\d\d秒/)
  // Before the raffle opens, the button merely closes the window.
  await tap('敬请期待')
  await seeNot('敬请期待')
  await sandbox.moveTime({ minutes: 1 })
  await tap('抽奖')
  await sandbox.fail({ key: 'live.raffle', how: 'no answer', times: 1 })
  await tap('开始抽奖')
  await see('无法连接到服务器！')
  // Once the drawing state is gone, the buyer can try again.
  await seeNot('抽奖中')
  await tap('开始抽奖')
  await see('恭喜中奖')
  await pressBackKey()
  await seeNot('恭喜中奖')
})

test('what was claimed or drawn shows, though the answer got lost', async () => {
  const sandbox = await enter()
  await tap('领优惠券')
  // The claim itself goes through and only its answer is lost, so the window has to look again to
  // learn of it.
  await sandbox.fail({ key: 'live.coupon', how: 'lost answer', times: 1 })
  await tap('立即领取')
  await see('立即使用')
  await pressBackKey()

  await tap('领Kelbo')
  await sandbox.fail({ key: 'live.kelbo', how: 'lost answer', times: 1 })
  await tap('立即领取')
  await see('您已经成功领取')
  await see('20')
  await pressBackKey()

  await sandbox.moveTime({ minutes: 1 })
  await tap('抽奖')
  await sandbox.fail({ key: 'live.raffle', how: 'lost answer', times: 1 })
  await tap('开始抽奖')
  await see('恭喜中奖')
})

test.each([
  ['领优惠券', 'couponFlag', 'live.coupon', '立即领取', '立即使用'],
  ['领Kelbo', 'kelboFlag', 'live.kelbo', '立即领取', '您已经成功领取'],
  ['抽奖', 'raffleFlag', 'live.raffle', '开始抽奖', '恭喜中奖'],
] as const)(
  'behind %s shows what the buyer has got on another phone',
  async (open, event, call, take, got) => {
    const sandbox = await enter()
    // Kept from the event that opens the window, so that the call below claims the very benefit on
    // offer.
    let offered: Id = 0
    // A coupon is known by its own id.
    const hear = ({ id, data }: { id: Id; data?: object }) =>
      void (offered = (data as Partial<CouponDto> | undefined)?.id ?? id)
    onTestFinished(events.on(event, hear))
    await see(open)
    // The raffle opens only after a while; the other two can still be claimed then.
    await sandbox.moveTime({ minutes: 1 })
    await tap(open)
    await see(take)
    // Claims past the window, which goes on offering the benefit as if nothing had happened.
    await $http(call, {}, {}, [offered])
    expectRefusal(call)
    await tap(take)
    await see(got)
  },
)
