/*
 * Checks an after-sales application from the picked goods to the request that goes out. The goods
 * are claimed first, which works out the most money and Kelbo for each line, and only then are the
 * other fields filled in or overridden. From that form the tests read the sums, the complaint
 * about a typed amount, the first rule that fails, and the request.
 */
import { expect, test } from 'vitest'
import { obstacleOf } from '@/util/form'
import {
  amountProblem,
  applicationRules,
  changeType,
  claim,
  emptyApplication,
  requestOf,
  returnsOf,
  type Application,
} from './application'
import type { PickedGoods } from './picking'

/**
 * By default 2 of 3 pieces at 10 give 20.00, under the cap of 30. The Kelbo are rounded up for
 * each piece, ceil(10 / 3) = 4, so 2 pieces bring 8.
 */
const picked = (change: Partial<PickedGoods> = {}) =>
  ({
    goodsId: 5,
    goodsSkuId: 7,
    isAllowApply: true,
    iss: true,
    $applyCount: '2',
    goodsCount: 3,
    buyerRealPrice: 10,
    buyerMaxRefundableAmount: 30,
    useBeanCountAverage: 10,
    buyerMaxReturnBeanCount: 10,
    ...change,
  }) as PickedGoods

/**
 * The change is assigned after the claim, so that it can replace the lines and amounts that were
 * calculated.
 */
function application(change: Partial<Application> = {}, ...goods: PickedGoods[]) {
  const form = emptyApplication()
  claim(form, goods.length ? goods : [picked()])
  const photos = [{ id: 9 }] as Application['photos']
  const filled = { aftersalesType: '1', aftersalesApplyReason: '2', applyRemark: '裂了', photos }
  return Object.assign(form, filled, change)
}

// All 3 pieces would bring 3 × 4 = 12 Kelbo, but buyerMaxReturnBeanCount holds them at 10. Money
// is capped likewise, 30 to 25, and 0.285 is rounded up to 0.29.
test.each<[Partial<PickedGoods>, amount: string, kelbo: number]>([
  [{}, '20.00', 8],
  [{ $applyCount: 3 }, '30.00', 10],
  [{ $applyCount: 3, buyerMaxRefundableAmount: 25 }, '25.00', 10],
  [{ buyerRealPrice: 0.285, $applyCount: 1 }, '0.29', 4],
  [{ $applyCount: 0 }, '0.00', 0],
  [{ useBeanCountAverage: undefined }, '20.00', 0],
])('of a goods with %o ¥%s and %i Kelbo come back', (change, amount, kelbo) => {
  expect(returnsOf(application({}, picked(change)))).toMatchObject({ amount, allKelbo: kelbo })
})

test('who asks for less than all gets no Kelbo for that line', () => {
  const form = application({}, picked(), picked({ goodsSkuId: 8 }))
  // The amount is compared as text, so '20.0' counts as less than '20.00' and loses the 8 Kelbo of
  // its line, though the sum stays 40.00.
  form.amounts[0] = '20.0'
  expect(returnsOf(form)).toMatchObject({ amount: '40.00', kelbo: [0, 8], allKelbo: 8 })
  form.amounts[0] = '20.00'
  expect(returnsOf(form).allKelbo).toBe(16)
})

test.each([
  ['', undefined],
  ['0', undefined],
  ['12.', undefined],
  ['12.5', undefined],
  ['20.01', { problem: '申请金额不能为超过:20.00', most: '20.00' }],
  ['12.345', { problem: '申请金额必须为数字，最大两位小数' }],
  ['-', { problem: '申请金额必须为数字，最大两位小数' }],
])('an amount of "%s" out of 20.00 is told: %o', (text, problem) => {
  expect(amountProblem(text, application().lines[0])).toEqual(problem)
})

// Several cases break two rules at once, to pin which one is told first.
test.each<[Partial<Application>, string | undefined]>([
  [{}, undefined],
  [{ aftersalesType: '', photos: [] }, '请选择售后类型'],
  [{ aftersalesApplyReason: '', lines: [] }, '请选择售后原因'],
  [{ lines: [], amounts: [] }, '请选择售后商品'],
  [{ applyRemark: ' ', photos: [] }, '请填写申请说明'],
  [{ photos: [], amounts: ['x'] }, '请上传照片'],
  [{ amounts: ['x'] }, '申请金额只能输入数字,最大两位小数'],
  [{ amounts: ['20.01'] }, '申请金额不能超过最大可退金额'],
  [{ aftersalesType: '7', amounts: ['x'] }, undefined],
])('an application with %o is told: %s', (change, message) => {
  expect(obstacleOf(application(change), applicationRules)?.message).toBe(message)
})

test('a goods without a count is named by its place', () => {
  // The photos are missing too, but the lines are checked before them.
  const form = application({ photos: [] }, picked(), picked({ $applyCount: 0 }))
  expect(obstacleOf(form, applicationRules)?.message).toBe('选择的第2件商品售后数量错误!')
})

test('only another kind of case is told about anew', () => {
  const form = application({ aftersalesType: '', aftersalesApplyReason: '' })
  const told = { applyRemark: '裂了', photos: [{ id: 9 }] }
  // Nothing was chosen before, so this first choice keeps the remark and the photos.
  changeType(form, '1')
  expect(form).toMatchObject({ aftersalesType: '1', ...told })
  changeType(form, '1')
  expect(form).toMatchObject(told)
  changeType(form, '2')
  expect(form).toMatchObject({ aftersalesType: '2', applyRemark: '', photos: [] })
})

test('what was calculated goes out where no amount can be typed', () => {
  const form = application({ amounts: ['x'] })
  // Going from '1' to '3' clears the reason, remark and photos, and the typed 'x' gives way to the
  // calculated 20.00.
  changeType(form, '3')
  expect(requestOf({ orderId: '1', orderNo: 'A' }, form)).toEqual({
    orderId: '1',
    orderNo: 'A',
    aftersalesType: '3',
    aftersalesApplyReason: '',
    applyRemark: '',
    applyAmount: '20.00',
    returnBeanCount: 8,
    aftersalesGoodsList: [{ goodsId: 5, goodsSkuId: 7, goodsCount: 2, applyAmount: '20.00' }],
    annexIdList: [],
  })
})
