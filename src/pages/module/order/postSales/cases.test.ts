/*
 * Runs small made-up cases through the functions that decide what a case shows and offers: its
 * kinds, state, facts, controls, record texts and return parcels. No page is opened. The labels
 * come out of dictionaries, so a new Pinia store is filled before each test and the functions look
 * them up there. Most tables name a case by the codes that caseOf turns into a record, followed by
 * the texts expected for it.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import type { CodeOf, Flag } from '@/api/codes'
import type { AftersalesOrder, AftersalesRecordEntry } from '@/api/records/aftersales'
import type { SellerType } from '@/api/records/seller'
import { emptyParcel } from '@/components/order/filledParcel'
import { useDictStore } from '@/norvane-df/store'
import { controlsOf } from '@/util/controls'
import { barControls, helpControls, rowControls } from './caseControls'
import { caseFacts, isRefunded } from './caseFacts'
import { kindsFor, stateOf } from './caseKinds'
import { entryTexts, packagedAvatar } from './recordTexts'
import { gapOf, shipmentOf } from './returnParcels'

/**
 * Object.entries lists keys that are whole numbers in ascending order and as strings, so the items
 * come out sorted by code, with string values.
 */
const dict = (dictType: string, labels: Record<string, string>) => ({
  dictType,
  dictItemList: Object.entries(labels).map(([dictValue, dictLabel]) => ({ dictValue, dictLabel })),
})

/**
 * Code 9 has a label here but no entry in caseKinds, so it stands for a kind that the program
 * doesn't know. kindsFor has to drop it and stateOf has to give an empty text for it.
 */
const kinds = dict('aftersales_type', {
  1: '仅退款',
  2: '退货退款',
  3: '补货',
  4: '维修',
  7: '换货',
  9: '其他',
})

beforeEach(() => {
  // The store has to be active before useDictStore is called. A new one for each test keeps the
  // dictionaries of one from reaching the next.
  setActivePinia(createPinia())
  // Reason 2 has another label in each of the two dictionaries of reasons, so a text shows which
  // of them was asked.
  useDictStore().SET_DICT_DATA([
    kinds,
    dict('aftersales_apply_reason_refund', { 2: '商品破损' }),
    dict('aftersales_apply_reason_fast', { 2: '不想要了' }),
    dict('buyer_aftersales_refundgoods_order_status_detail', { 10: '待取货' }),
  ])
})

// A seller's code counts alike as a number or as a string. Type 2 can have kind 7 but neither 3
// nor 4; an unknown or absent type matches no kind, which leaves an empty list.
test.each<[CodeOf<SellerType> | undefined, string]>([
  [0, '1234'],
  ['1', '1234'],
  [2, '127'],
  [3 as never, ''],
  [undefined, ''],
])('orders of sellers of type %o can have the kinds %s', (sellerType, expected) => {
  // Joining the codes also checks that filtering keeps the order of the dictionary.
  expect(
    kindsFor(sellerType, kinds.dictItemList)
      .map(({ dictValue }) => dictValue)
      .join(''),
  ).toBe(expected)
})

/** A case by the codes of its type and seller, its state and its finer state. */
const caseOf = ([type, seller, status, detail]: number[], change: Partial<AftersalesOrder> = {}) =>
  ({
    aftersalesType: String(type),
    sellerType: seller,
    buyerAftersalesOrderStatus: String(status),
    buyerAftersalesOrderStatusDetail: detail,
    platformIntervention: 0,
    ...change,
  }) as AftersalesOrder

const texts = (controls: { text: string }[]) => controls.map(({ text }) => text).join(' ')
const family = { buyerFamilyFlag: true }
const asked = { platformIntervention: '1' } as const

// Neighbouring rows differ in little, to show what decides. With seller 2 a return in state 10
// offers 去返货, with seller 1 it doesn't. An exchange in finer state 14 can be signed for, a return
// in the same state can't. The family flag takes away the steps that change a case but leaves
// those that only show something.
test.each<[number[], Partial<AftersalesOrder>, row: string, help: string, bar: string]>([
  [[1, 0, 5, 5], {}, '取消售后 查看详情', '', '取消售后'],
  [[2, 2, 10, 10], {}, '去返货 查看详情', '联系商家', '去返货'],
  [[2, 1, 10, 10], {}, '查看详情', '', ''],
  [[7, 2, 10, 14], {}, '确认签收 查看详情', '联系商家', '确认签收'],
  [[2, 2, 10, 14], {}, '查看详情', '联系商家', ''],
  [[4, 0, 15, 7], {}, '平台介入 查看详情', '平台介入', ''],
  [[1, 2, 15, 7], asked, '查看详情', '联系商家', ''],
  [[3, 1, 15, 15], {}, '查看详情 售后补货', '', ''],
  [[3, 1, 15, 15], family, '查看详情 售后补货', '', ''],
  [[7, 2, 10, 14], family, '查看详情', '联系商家', ''],
  [[4, 0, 15, 7], family, '查看详情', '', ''],
  [[4, 0, 5, 5], family, '查看详情', '', ''],
])(
  'a case of %o with %o offers "%s" in the list, "%s" and "%s" on its page',
  (codes, change, ...expected) => {
    // The same record goes through the three sets of controls in the order of the expected
    // columns. Since their texts are joined, a changed order of controls fails too.
    const item = caseOf(codes, change)
    const controls = [
      controlsOf(rowControls, item),
      controlsOf(helpControls, item),
      controlsOf(barControls, item),
    ]
    expect(controls.map(texts)).toEqual(expected)
  },
)

// Kinds 1 and 2 tell an amount, 3 and 7 don't, even with a check date. For seller 2 the facts
// about goods sent back appear in finer state 14, while the same case of seller 0 has none. An
// exchange in state 12 tells one shipment, in state 15 both.
test.each<[number[], Partial<AftersalesOrder>, string]>([
  [[1, 0, 5, 5], {}, '申请金额 退回Kelbo'],
  [[3, 0, 15, 15], { platformCheckDate: '8:00' }, ''],
  [
    [1, 0, 15, 15],
    { platformCheckDate: '8:00', refundPayMode: 'wechat', aftersalesApplyUserType: 2 },
    '申请类型 申请金额 退回Kelbo 退款时间 退款方式',
  ],
  [
    [1, 0, 15, 15],
    { platformCheckDate: '8:00', refundPayMode: 'system_auto' },
    '申请金额 退回Kelbo 退款时间',
  ],
  [[7, 2, 20, 20], { cancelReason: '不用了' }, '取消原因'],
  [[2, 2, 10, 14], {}, '申请金额 退回Kelbo 返货时间 返货邮寄信息'],
  [[2, 0, 10, 14], {}, '申请金额 退回Kelbo'],
  [[7, 2, 10, 12], {}, '返货时间 返货邮寄信息'],
  [[7, 2, 15, 15], {}, '返货时间 返货邮寄信息 商家返货时间 商家返货邮寄信息'],
])('a case of %o with %o also tells "%s"', (codes, change, expected) => {
  // These four labels belong to whatever case there is, so they are taken out before comparing and
  // the rows name only what varies.
  const always = ['售后类型', '申请原因', '申请时间', '售后单号']
  const facts = caseFacts(caseOf(codes, { applyAmount: '12.50', ...change }), {
    returned() {},
    sentAgain() {},
  })
  const labels = facts.map(({ label }) => label)
  expect(labels.filter(label => !always.includes(label)).join(' ')).toBe(expected)
  // The comparison above would not notice if one of the four labels were gone; the total does.
  // Splitting an empty text gives one empty string, which filter(Boolean) removes: a row that
  // expects nothing counts 4 + 0, the first row 4 + 2.
  expect(labels).toHaveLength(always.length + expected.split(' ').filter(Boolean).length)
})

test('a factory waits for the goods, whatever its state is called', () => {
  // All three are in finer state 10. The return to a factory gets its fixed text before any
  // dictionary is asked, the same return to seller 0 gets the label of code 10, and kind 9 has no
  // dictionary of states at all.
  expect([caseOf([2, 2, 10, 10]), caseOf([2, 0, 10, 10]), caseOf([9, 0, 10, 10])].map(stateOf)).toEqual([
    '待返货',
    '待取货',
    '',
  ])
})

// An amount alone is not enough: 12.50 doesn't count in finer state 7, nor for an exchange in
// state 15.
test.each([
  [[1, 0, 15, 15], '12.50', true],
  [[1, 0, 10, 11], '0.00', false],
  [[1, 0, 15, 7], '12.50', false],
  [[7, 2, 15, 15], '12.50', false],
])('whether a case of %o has brought back ¥%s: %s', (codes, realRefundAmount, expected) => {
  expect(isRefunded(caseOf(codes, { realRefundAmount }))).toBe(expected)
})

// Process type 1 moves the reason of a refund to the other dictionary, so the same code 2 reads
// differently. CREATE_PLATFORM_APPROVE contains CREATE but must not be told as an application,
// which is why entryTexts compares that action as a whole. FINISH matches no branch and gives the
// bare remark.
test.each<[string, processType: Flag, texts: string[], picture: RegExp]>([
  ['CREATE', 0, ['申请原因：商品破损', '申请说明：备注'], /afterRecordAvatar/],
  ['CREATE', '1', ['申请原因：不想要了', '申请说明：备注'], /afterRecordAvatar/],
  ['BUYER_CANCEL', 0, ['取消原因：不用了'], /afterRecordAvatar/],
  ['SELLER_CHECK_REFUSE', 0, ['审核说明：备注'], /afterRecordAvatar/],
  ['PLATFORM_APPROVED', 0, ['审核说明：备注'], /customerService/],
  ['CREATE_PLATFORM_APPROVE', 0, ['介入原因：备注'], /customerService/],
  ['PLATFORM_CLOSE', 0, ['关闭原因：备注'], /customerService/],
  ['FINISH', 0, ['备注'], /afterRecordAvatar/],
])(
  '%s of a refund of process type %o is told as %o',
  (operationAction, aftersalesProcessType, expected, picture) => {
    // Reason, remark and cancel reason are all filled in for each action, so a text taken from the
    // wrong field shows.
    const entry = { operationAction, aftersalesApplyReason: '2', applyRemark: '备注', cancelReason: '不用了' }
    expect(
      entryTexts(entry as AftersalesRecordEntry, { aftersalesType: '1', aftersalesProcessType }),
    ).toEqual(expected)
    expect(packagedAvatar(entry as AftersalesRecordEntry)).toMatch(picture)
  },
)

test('what a back end leaves out of a case is told as nothing', () => {
  const refund = { aftersalesType: '1' } as const
  expect(stateOf({ ...refund, sellerType: 0, buyerAftersalesOrderStatusDetail: null as never })).toBe('')
  const entry = { operationAction: null, aftersalesApplyReason: null } as AftersalesRecordEntry
  // An action of null matches no branch, and the absent remark becomes an empty text. The result
  // is still one line, not an empty list.
  expect(entryTexts(entry, refund)).toEqual([''])
  expect(entryTexts({ ...entry, operationAction: 'CREATE' }, refund)).toEqual(['申请原因：', '申请说明：'])
  expect(packagedAvatar(entry)).toMatch(/afterRecordAvatar/)
})

test('parcels are sent when nothing is missing, by their order', () => {
  const photos = [{ id: 1 }] as never
  const whole = { logisticsCompanyNo: 'ZT1', logisticsCompany: '中通', waybill: photos, goods: photos }
  // Each gap sits in the second parcel, between a whole one and an empty one. The expected 2 shows
  // that places count from one and that the search stops before the third parcel, which lacks
  // everything.
  const gaps = [{ logisticsCompanyNo: '' }, { logisticsCompany: '' }, { waybill: [] }, { goods: [] }].map(
    gap => gapOf([whole, { ...whole, ...gap }, emptyParcel()]),
  )
  expect(gaps).toEqual([
    '请填写第2个包裹的快递单号',
    '请填写第2个包裹的快递公司',
    '请上传第2个包裹的邮寄面单照片',
    '请上传第2个包裹的邮寄宝贝照片',
  ])
  // Undefined is the sign that the parcels may be sent.
  expect(gapOf([whole])).toBeUndefined()
  // The same parcel is given twice, so the number 2 can only come from its place in the list.
  // Photos go out as their ids alone.
  expect(shipmentOf(5, [whole, whole]).directDeliveryLogistics[1]).toEqual({
    packageSort: 2,
    sendGoodsWay: '2',
    logisticsCompanyNo: 'ZT1',
    logisticsCompany: '中通',
    annexIdForLogisticsList: [1],
    annexIdForGoodsList: [1],
  })
})
