/*
 * Plays the lottery page against a sandbox whose next prizes are set beforehand, with requests
 * that fail in different ways. The main concern is a draw whose outcome is unknown: the page has
 * to find out whether it counted before it draws again. The remaining draws on the page and the
 * recorded calls show whether one was spent twice.
 */
import { screen } from '@testing-library/dom'
import { expect, test } from 'vitest'
import { currentPath, openPage, see, seeNot, tap } from '@/testing'
import { pressBackKey } from '@/shell/pages'

const path = '/pages/module/lotteryDraw/lottery-draw'
const mobile = '13800000001'

test('a buyer draws again and again, also after a failure', async () => {
  const sandbox = await openPage(path)
  await sandbox.nextPrize({ mobile, place: 1 })
  await sandbox.nextPrize({ mobile, place: 2 })
  // The refused draw uses up neither a chance nor a prize: the next tap still gets place 1, and
  // the count falls from 3 to 2 only then.
  await sandbox.fail({ key: 'system.lottery', how: 'code -1', msg: '系统繁忙', times: 1 })
  await see('剩余次数：3')
  await tap('开始抽奖')
  await see('系统繁忙')

  await tap('开始抽奖')
  await see('10个')
  await see('剩余次数：2')
  await tap('再玩一次')
  await see('很遗憾')
  await see('剩余次数：1')
  await tap('确 定')
  await seeNot('很遗憾')

  await tap('我的记录')
  await see('我的中奖记录')
  await pressBackKey()
  await seeNot('我的中奖记录')
  expect(currentPath()).toBe(path)
})

test.each([
  ['its prize stands in the records', 1, '我的中奖记录'],
  ['nobody takes an earlier prize for it', 2, '很遗憾'],
])('a draw whose answer got lost counts, and %s', async (_, place, shown) => {
  const sandbox = await openPage(path)
  await sandbox.nextPrize({ mobile, place })
  await see('剩余次数：3')
  await sandbox.fail({ key: 'system.lottery', how: 'lost answer', times: 1 })
  // The network is gone for a moment.
  await sandbox.fail({ key: 'system.raffleList', how: 'no answer', times: 1 })
  await tap('开始抽奖')
  await see('无法连接到服务器！')
  // It looks for the draw before it takes another tap.
  const start = await see('开始抽奖')
  // A click returns undefined, so the poll taps again until the outcome is there.
  await expect.poll(() => screen.queryByText(shown) ?? start.click()).toBeTruthy()
  await see('剩余次数：2')
  // However often the button was tapped meanwhile, no second draw has gone out.
  expect(await sandbox.calls({ key: 'system.lottery' })).toHaveLength(1)
})

test('a draw that was never sent is not taken for one without a prize, though the board is old', async () => {
  const sandbox = await openPage(path)
  await sandbox.nextPrize({ mobile, place: 2 })
  await see('剩余次数：3')
  // The draw itself succeeds, but the request for the board fails after it, so what the page knows
  // of earlier draws is out of date when the next one fails.
  await sandbox.fail({ key: 'system.raffleList', how: 'no answer', times: 1 })
  await tap('开始抽奖')
  await tap('确 定')
  await see('剩余次数：2')

  await sandbox.nextPrize({ mobile, place: 1 })
  await sandbox.fail({ key: 'system.lottery', how: 'no answer', times: 1 })
  await tap('开始抽奖')
  await see('无法连接到服务器！')
  const start = await see('开始抽奖')
  await expect
    .poll(() => screen.queryByText(/^(恭喜抽到|很遗憾)$/)?.textContent ?? start.click())
    .toBe('恭喜抽到')
})

test('a prize that the board does not show stands in the records', async () => {
  const sandbox = await openPage(path)
  // The board has eight prize fields, so wayTo finds no way to number 9 and the records have to
  // show the prize.
  await sandbox.nextPrize({ mobile, place: 9 })
  await tap('开始抽奖')
  await see('我的中奖记录')
})

test('whoever has no draw left is told so by every field, and goes shopping', async () => {
  await openPage(path, { as: '13800000003' })
  await tap('谢谢参与')
  await see('您的抽奖次数用完啦')
  await tap('继续购物')
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})
