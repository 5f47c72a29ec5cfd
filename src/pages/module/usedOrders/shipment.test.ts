/*
 * Checks how a filled-in shipment is judged and turned into a request, without any page. Each case
 * starts from emptyShipment and lays some fields over it; gapOf then names the first one missing,
 * and shipmentOf builds what is sent.
 */
import { expect, test } from 'vitest'
import type { UploadedAnnex } from '@/api/records/annex'
import { SendGoodsWay } from '@/api/records/order'
import { emptyShipment, gapOf, shipmentOf, type FilledShipment } from './shipment'

const { logistics, express } = SendGoodsWay
const typed = { logisticsCompanyNo: 'DB1', logisticsCompany: '德邦' }

// The order of the checks counts: the way comes first, since it decides whether the later texts
// say 快递 or 物流. A number of blanks is as good as none, and only 物流 needs a phone number.
test.each<[Partial<FilledShipment>, string | undefined]>([
  [{}, '请选择邮寄方式'],
  [{ sendGoodsWay: express }, '请输入快递单号'],
  [{ sendGoodsWay: logistics, logisticsCompanyNo: ' ' }, '请输入物流单号'],
  [{ sendGoodsWay: express, logisticsCompanyNo: 'SF1' }, '请输入快递公司'],
  [{ sendGoodsWay: logistics, ...typed }, '请输入联系电话'],
  [{ sendGoodsWay: logistics, ...typed, logisticsCompanyMobile: '057987110888' }, undefined],
  [{ sendGoodsWay: express, ...typed }, undefined],
])('a seller who has filled in %o is told: %s', (filled, gap) => {
  expect(gapOf({ ...emptyShipment(), ...filled })).toBe(gap)
})

test('only a carrier has a phone number, and photos go as their ids', () => {
  const photos = [5, 6].map(id => ({ id }) as UploadedAnnex)
  const filled = { ...emptyShipment(), ...typed, logisticsCompanyMobile: '057987110888', goods: photos }
  // The phone number is filled in here too, yet toEqual would fail if it came along with express.
  expect(shipmentOf(7, { ...filled, sendGoodsWay: express })).toEqual({
    orderId: 7,
    sendGoodsWay: 2,
    ...typed,
    logisticsImgId: '',
    logisticsGoodsImgIds: [5, 6],
  })
  expect(shipmentOf(7, { ...filled, sendGoodsWay: logistics })).toMatchObject({
    sendGoodsWay: 1,
    logisticsCompanyMobile: '057987110888',
  })
})
