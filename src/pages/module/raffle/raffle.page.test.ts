/*
 * Plays the raffle pages against a sandbox that closes raffles, names the next prize, moves the
 * time and makes requests fail. Where a test draws, the prize and any failure are set before the
 * tap, since the draw is answered from them. The checks read the words on the screen and the query
 * that the next page is opened with.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import type { Failure } from '../../../../sandbox/failures'
import { $http } from '@/norvane-df/request'
import { expectRefusal, openedWith, openPage, pullDown, see, seeNot, tap } from '@/testing'

const mobile = '13800000001'

/** Leaves one raffle open. */
async function openRaffle(id: number) {
  const sandbox = await openPage('/pages/module/raffle/index')
  for (let other = 701; other <= 707; other++) if (other !== id) await sandbox.closeRaffle({ id: other })
  // The page was loaded before the other raffles closed, so it loads again. Until a single article
  // is left, a tap could meet the button of another raffle.
  pullDown()
  await expect.poll(() => document.querySelectorAll('article').length).toBe(1)
  return sandbox
}

test.each([
  ['one of four prizes', 701, 2, '200个Kelbo'],
  ['one of two', 704, 1, '劳保手套10双'],
  ['a prize that the raffle does not show', 701, 9, '神秘大奖'],
  ['nothing', 701, 0, '祝您下次中奖!'],
])('a buyer draws %s', async (_what, id, place, result) => {
  // Who wants to see nothing move has the result at once.
  vi.stubGlobal('matchMedia', () => ({ matches: true }))
  onTestFinished(() => void vi.unstubAllGlobals())
  const sandbox = await openRaffle(id)
  await sandbox.nextPrize({ mobile, place })
  await tap('立即抽奖')
  await see(result)
  // Place 0 means no prize; place 9 is still a win, though the raffle doesn't show that prize.
  await see(place ? '已中奖' : '未中奖')
  await tap('中奖记录')
  expect(await openedWith('/pages/module/raffle/drawRecord')).toEqual({ id: String(id) })
})

test.each<[Failure, string]>([
  [{ how: 'code -1', msg: '系统繁忙' }, '系统繁忙'],
  [{ how: 'no answer' }, '无法连接到服务器！'],
])('a draw that has failed (%o) can be tried again', async (failure, told) => {
  const sandbox = await openRaffle(704)
  await sandbox.nextPrize({ mobile, place: 1 })
  // Only the first draw fails, so the second tap gets through.
  await sandbox.fail({ key: 'raffle.prizeDraw', times: 1, ...failure })
  await tap('立即抽奖')
  await see(told)
  // It looks for the draw before it takes another tap.
  await see('立即抽奖', 'button:enabled > img')
  await tap('立即抽奖')
  await see('已中奖')
})

test.each([0, 1])(
  'a draw whose answer got lost shows its result, after %s lost looks, and nothing above it',
  async times => {
    const sandbox = await openRaffle(704)
    await sandbox.nextPrize({ mobile, place: 1 })
    // The draw is made but its answer never comes, so the win can only be learnt by looking the
    // raffle up; with `times` 1 the first look fails as well.
    await sandbox.fail({ key: 'raffle.prizeDraw', how: 'lost answer', times: 1 })
    if (times) await sandbox.fail({ key: 'raffle.getClientRaffleDetail', how: 'no answer', times })
    await tap('立即抽奖')
    await see('已中奖')
    await seeNot('无法连接到服务器！')
  },
)

test('a draw on another phone shows its result', async () => {
  const sandbox = await openRaffle(704)
  await see('立即抽奖')
  await sandbox.nextPrize({ mobile, place: 1 })
  // Drawn past the page, which therefore still offers its button. Its own draw is then refused,
  // yet the win has to show.
  await $http('raffle.prizeDraw', { clientRaffleId: 704 })
  expectRefusal('raffle.prizeDraw')
  await tap('立即抽奖')
  await see('已中奖')
})

test('a raffle opens when its time has come', async () => {
  const sandbox = await openRaffle(702)
  await see(/^倒计时：00时00分\d\d秒/)
  // Less than a minute is left, and 0.97 minutes are 58.2 seconds, so under two seconds remain.
  await sandbox.moveTime({ minutes: 0.97 })
  pullDown()
  await see('立即抽奖')
})

test('the records of a month lead to what a raffle has come to', async () => {
  await openPage('/pages/module/raffle/record')
  await see('您未获得抽奖资格')
  // The rules without their markup.
  await see(/^每位老板每场活动可以抽奖一次。/)
  await tap(/^已抽中/)
  const { id } = await openedWith('/pages/module/raffle/details')
  await see('已中奖')
  await tap('抽奖记录')
  expect(await openedWith('/pages/module/raffle/drawRecord')).toEqual({ id })
  await see('中奖账号')
})
