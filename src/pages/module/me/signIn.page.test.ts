/*
 * Checks when the daily sign-in happens: on opening the page, on a retry after a failure, and on
 * returning to a page left open. The sandbox moves the date, so no test waits for midnight.
 */
import { expect, test } from 'vitest'
import { relaunch } from '@/shell'
import { updateShown } from '@/shell/pages'
import { openPage, see, seeNot, tap } from '@/testing'
import { allCallsEnded } from '@/testing/window'

const path = '/pages/module/me/sign-in'
const numberIn = async (text: RegExp) => Number((await see(text)).querySelector('b')!.textContent)
const daysInRow = () => numberIn(/^已连续签到/)

test('the first look at the page on a day brings Kelbo, at the second attempt if need be', async () => {
  const sandbox = await openPage(path)
  await see('签到成功')
  expect(await numberIn(/^恭喜你获得/)).toBeGreaterThan(0)
  const days = await daysInRow()
  await tap('开心收下')
  await seeNot('签到成功')

  await relaunch(path)
  // Opening the page again on the same day neither adds a day nor shows the reward again.
  await expect.poll(daysInRow).toBe(days)
  await seeNot('签到成功')
  await tap('活动规则')
  await see(/^每天可以签到一次/)
  await tap('关闭')

  await sandbox.moveTime({ days: 1 })
  await sandbox.fail({ key: 'me.addBuyerSign', how: 'HTTP 500', times: 1 })
  await relaunch(path)
  await tap('加载失败，点击重试')
  await see('签到成功')
  // The failed attempt costs nothing: the retry on the same day still continues the row.
  expect(await daysInRow()).toBe(days + 1)
})

test('whoever has left the page open over midnight is signed in for the new day, too', async () => {
  const sandbox = await openPage(path)
  await see('签到成功')
  const reward = await numberIn(/^恭喜你获得/)
  const days = await daysInRow()
  const signIns = () => sandbox.calls({ key: 'me.addBuyerSign' })
  const leaveAndReturn = () => [false, true].forEach(updateShown)
  leaveAndReturn()
  await expect.poll(signIns).toMatchObject([{ status: 200 }, { status: 200 }])
  // The second answer must have reached the page, or the next check would still read the reward of
  // the first.
  await allCallsEnded()
  expect(await numberIn(/^恭喜你获得/)).toBe(reward)
  await tap('开心收下')
  await seeNot('签到成功')
  await sandbox.moveTime({ days: 1 })
  leaveAndReturn()
  await see('签到成功')
  expect(await daysInRow()).toBe(days + 1)
})
