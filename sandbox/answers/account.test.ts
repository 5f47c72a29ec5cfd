/*
 * Plays through the account rules by calls, as the app makes them: proof by SMS code, cancelling,
 * registering again and choosing a password. Each test starts a new world, so that none sees what
 * another has changed. Where a call needs a code, sendCode solves the captcha by reading its
 * solution from the world's state.
 */
import { expect, test } from 'vitest'
import type { Buyer } from '../buyer'
import { moveTime, minute } from '../clock'
import { ask, buyerOf, newWorld } from '../testing'
import { familyOf } from '../account/family'
import { puzzles } from '../account/codes'
import { allListings } from '../secondhand/listings'
import type { UsedOrder } from '../secondhand/order'
import { salesOf, usedOrdersOf } from '../secondhand/orders'

/** Has a code sent, for which a calculation has to be solved. */
async function sendCode(buyer: Buyer, phoneNumber: string, type: string) {
  // Each code needs its own captcha, as sendSmsCode deletes the puzzle once it is solved.
  const { uuid } = (await ask(buyer, 'common.getCaptcha')).data
  const checkCode = String(puzzles(buyer.world).get(uuid)!.solution)
  await ask(buyer, 'common.smsCode', { query: { phoneNumber, type, uuid, checkCode } })
}

const code = '123456'

test('a name is changed only by who has just proven to hold the own number', async () => {
  const buyer = buyerOf(newWorld())
  const type = 'update_buyer_name'
  const rename = () => ask(buyer, 'me.updateName', { body: { name: '王建军' } })
  const prove = async (phoneNumber: string) => {
    await sendCode(buyer, phoneNumber, type)
    await ask(buyer, 'common.verifyCode', { body: { phoneNumber, code, type } })
  }
  // Proofs are kept by number and purpose, so one for another number doesn't help this buyer.
  await prove('13900000000')
  await expect(rename()).rejects.toThrow('请先完成短信验证')
  await prove('13800000001')
  // takeProof accepts a proof for 10 minutes; 11 are just too many.
  await moveTime(buyer.world, 11 * minute)
  await expect(rename()).rejects.toThrow('请先完成短信验证')
  await prove('13800000001')
  await rename()
  expect(buyer.profile.name).toBe('王建军')
  // The renaming has just happened, and mayRename wants more than six months since the last.
  expect((await ask(buyer, 'me.updateNameValid')).data).toBe(false)
})

test('a cancelled account leaves its family, and its number can register again', async () => {
  const world = newWorld()
  // Taken before the cancellation on purpose: leaveFamilies empties and refills this same array,
  // so the change shows in it below.
  const family = familyOf(buyerOf(world))
  const mobile = '13800000004'
  const buyer = buyerOf(world, mobile)
  await sendCode(buyer, mobile, 'cancellation')
  await ask(buyer, 'logout.accountCancellation', { body: { smsCode: code } })
  expect(family.map(({ member }) => member.profile.mobile)).toEqual(['13800000005'])

  // The earlier code was sent for cancelling and doesn't count for registering, so another is
  // needed.
  await sendCode(buyer, mobile, 'buyer_register')
  await ask(buyer, 'login.register', { body: { mobile, smsVerificationCode: code } })
  expect(buyerOf(world, mobile).profile.authenticationStatus).toBe('0')
})

test('a cancelled account leaves the market with its goods, and nobody waits for its shipments', async () => {
  const world = newWorld()
  const [other, buyer] = [buyerOf(world), buyerOf(world, '13800000002')]
  const isOpen = ({ status, sellerId }: UsedOrder) => sellerId === buyer.id && /^wait_(pay|del)/.test(status)
  // Makes sure that there are open orders to begin with, or the empty list expected later would
  // prove nothing.
  expect(usedOrdersOf(other, 'bought').filter(isOpen)).toHaveLength(2)
  const sales = salesOf(world, buyer.id)
  // Filtered into a list of its own before cancelling, so its length still tells how many sales
  // have to be taken off.
  const paidBack = usedOrdersOf(buyer, 'sold').filter(({ status }) => status === 'wait_delivery')
  expect(paidBack.length).toBeGreaterThan(0)
  await sendCode(buyer, buyer.profile.mobile, 'cancellation')
  await ask(buyer, 'logout.accountCancellation', { body: { smsCode: code } })
  expect(usedOrdersOf(other, 'bought').filter(isOpen)).toEqual([])
  expect(salesOf(world, buyer.id)).toBe(sales - paidBack.length)
  expect(allListings(world).some(({ sellerId }) => sellerId === buyer.id)).toBe(false)
  // Asks for 50 rows, so that the seller isn't missing merely because the page was short.
  const { rows } = await ask(other, 'usedMine.getFollowList', { body: {}, query: { pageSize: '50' } })
  expect(rows.map(({ userId }) => userId)).not.toContain(buyer.id)
})

// Each row holds the password, its repetition and the refusal; an empty refusal means that the
// change succeeds. The empty pair passes the comparison and fails only at the pattern.
test.each([
  ['abc12345', 'abc12345', ''],
  ['abc123', 'abc124', '两次输入密码不一致'],
  ['', '', '请设置6~16位字母和数字组合的密码'],
  ['12345678', '12345678', '请设置6~16位字母和数字组合的密码'],
  ['abc-12345', 'abc-12345', '请设置6~16位字母和数字组合的密码'],
])('the new password "%s", repeated as "%s": %s', async (password, rePassword, refusal) => {
  const change = ask(buyerOf(newWorld()), 'system.updatePwd', { body: { password, rePassword } })
  // Turns both outcomes into a text, so that one comparison serves accepted and refused passwords
  // alike.
  const answer = await change.then(
    () => '',
    ({ message }: Error) => message,
  )
  expect(answer).toBe(refusal)
})
