/*
 * Translates the app's after-sales requests into calls on the cases, and the cases back into the
 * records that the app reads. Reading goes through findCase, which also gives the bond between
 * buyer and case; acting goes through findOwnCase, which is stricter about whose case it is.
 * Changes of state pass through takeStep or askPlatform, which refuse what doesn't fit the present
 * state.
 */
import { AftersalesType } from '../../src/api/records/aftersales'
import { paged, refuse, Refusal, type Answers } from '../answer'
import { caseEntries, caseGoods, caseRecord, caseRow, claimableGoods } from '../records/caseRecord'
import { serviceCentres } from '../seed/serviceCentres'
import { takeStep } from '../trade/caseLife'
import { askPlatform, claimableOf, findCase, findOwnCase } from '../trade/cases'
import { searchCases } from '../trade/caseSearch'
import { checkPhotos, openCases } from '../trade/caseClaims'
import { ordersNamed } from '../trade/orderBook'

/** The buyer's after-sales cases, from the application to the end. */
export const answers = {
  'order.allowApplyAftersalesGoods': ({ buyer, path: [orderId] }) => ({
    data: ordersNamed(buyer, orderId).flatMap(claimableOf).map(claimableGoods),
  }),

  'order.getActServiceProviderInfo': ({ path: [centreId] }) => ({
    msg: (serviceCentres.find(({ id }) => id === Number(centreId)) ?? refuse('服务中心不存在')).mobile,
  }),

  // What speaks against a case is told within a reply that has itself succeeded.
  'order.create': ({ buyer, body }) => {
    try {
      openCases(buyer, body)
      return { data: { code: '1', msg: '申请成功' } }
    } catch (refusal) {
      // Only a Refusal becomes a reply with code 0; any other error is thrown on, so that a fault
      // in the program isn't shown as a rejected application.
      if (refusal instanceof Refusal) return { data: { code: '0', msg: refusal.message } }
      throw refusal
    }
  },

  'order.aftersales': ({ buyer, body, query }) => {
    const page = paged(searchCases(buyer, body), query)
    // Rows are built after the page is cut, so only the cases shown are converted.
    return { ...page, rows: page.rows.map(({ item, bond }) => caseRow(item, bond)) }
  },

  'order.aftersalesdetail': ({ buyer, path: [id] }) => {
    const { item, bond } = findCase(buyer, id)
    return { data: caseRecord(item, bond) }
  },
  'order.aftersalesgoods': ({ buyer, path: [id] }) => ({ data: caseGoods(findCase(buyer, id).item) }),
  'order.getAfterSalesRecord': ({ buyer, path: [id] }) => ({ data: caseEntries(findCase(buyer, id).item) }),

  'order.aftersalescancel': ({ buyer, body }) => {
    takeStep(findOwnCase(buyer, body.orderAftersalesId), 'cancel', '买家取消售后')
    return {}
  },
  'order.addPlatformIntervention': ({ buyer, body }) => {
    askPlatform(findOwnCase(buyer, body.orderAfterSalesId), body.remark)
    return {}
  },

  'aftersales.buyerDeliveryReturnGoods': ({ buyer, body }) => {
    const item = findOwnCase(buyer, body.orderAftersalesId)
    const parcels = body.directDeliveryLogistics
    if (!parcels.length) refuse('请填写邮寄信息')
    // Every parcel is checked before the step is taken. If the second of two lacks a photo, the
    // case stays where it was and nothing is stored.
    for (const parcel of parcels) {
      if (!parcel.logisticsCompanyNo || !parcel.logisticsCompany) refuse('请填写快递单号和快递公司')
      checkPhotos(buyer, parcel.annexIdForLogisticsList, '请上传邮寄面单照片')
      checkPhotos(buyer, parcel.annexIdForGoodsList, '请上传邮寄宝贝照片')
    }
    takeStep(item, 'sendBack')
    // Kept only after takeStep has accepted the step, so a refused repeat can't overwrite the
    // earlier parcels.
    item.returned = parcels
    return {}
  },
  'aftersales.buyerAftersaleExchangeSign': ({ buyer, body }) => {
    // This request names the case by its number where the others use the id; findOwnCase takes
    // either.
    const item = findOwnCase(buyer, body.orderAftersalesNo)
    // Without this check a case of another type could be finished by a receipt.
    if (item.type !== AftersalesType.exchange) refuse('售后单状态已变化，请刷新后重试')
    takeStep(item, 'finish')
    return {}
  },
} satisfies Answers
