/*
 * Sends applications to become a second-hand seller and checks which are refused at once and how
 * accepted ones end. Each case starts in a new world with a rejected applicant, whose last
 * application serves as a complete form to alter.
 */
import { expect, test } from 'vitest'
import type { ApplymentForm } from '../../src/api/records/applyment'
import { moveTime } from '../clock'
import { moveApplication } from '../secondhand/applications'
import { ask, buyerOf, newWorld } from '../testing'

/** Somebody who has to apply again, and his last application. */
async function applicant() {
  const buyer = buyerOf(newWorld(), '13800000005')
  moveApplication(buyer, 'APPLYMENT_STATE_REJECTED')
  const { data } = await ask(buyer, 'usedAuth.getLastApplyInfo')
  return { buyer, body: data as ApplymentForm }
}

const send = (buyer: Parameters<typeof ask>[0], body: ApplymentForm) =>
  ask(buyer, 'usedAuth.wechatApplyment', { body })

// Each row spoils one field of the form, so the reason can come from that field alone.
test.each<[string, Partial<ApplymentForm>]>([
  ['照片已失效，请重新上传', { idCardCopy: undefined }],
  ['照片已失效，请重新上传', { licenseCopy: 'filed-7' }],
  ['身份证号码不正确', { idCardNumber: '33072219750612' }],
  ['开户银行不正确', { accountBank: '小金库' }],
  ['请选择开户银行支行', { accountBank: '其他银行' }],
  ['开户所在地不正确', { bankAddressCityCode: undefined }],
])('an application is refused: %s', async (reason, change) => {
  const { buyer, body } = await applicant()
  await expect(send(buyer, { ...body, ...change })).rejects.toThrow(reason)
  // A refused form must leave the earlier state as it was.
  expect(buyer.profile.secWechatApplyStatus).toBe('APPLYMENT_STATE_REJECTED')
})

test.each([
  ['周桂芳', 'APPLYMENT_STATE_FINISHED', ''],
  ['别人', 'APPLYMENT_STATE_REJECTED', '开户名称与经营者证件姓名不一致'],
])('with an account of %s it ends as %s', async (accountName, state, failReason) => {
  const { buyer, body } = await applicant()
  await send(buyer, { ...body, accountName })
  // The first application is still pending, so even the unchanged form is turned down as a repeat.
  await expect(send(buyer, body)).rejects.toThrow('您的申请已提交，无需重复提交')
  // 3 * 60 * 1000 is three minutes in milliseconds, enough for the verdict to fall.
  await moveTime(buyer.world, 3 * 60 * 1000)
  expect(buyer.profile.secWechatApplyStatus).toBe(state)
  expect((await ask(buyer, 'usedAuth.getLastApplyInfo')).data).toMatchObject({ failReason })
})
