/*
 * Copies a saved address into the order's own fields for its destination, and joins an order's
 * region names into one text for showing or comparing.
 */
import type { AddressRecord } from '@/api/records/address'
import type { ConfirmOrderData } from '@/api/records/confirmation'

/** Where an order goes, as the order names it. */
export const deliveryTo = (address: AddressRecord): Partial<ConfirmOrderData> => ({
  addressId: address.id,
  storeProvinceId: address.addressProvinceId,
  storeProvinceName: address.addressProvinceName,
  storeCityId: address.addressCityId,
  storeCityName: address.addressCityName,
  storeCountyId: address.addressCountyId,
  storeCountyName: address.addressCountyName,
  storeStreetId: address.addressStreetId,
  storeStreetName: address.addressStreetName,
  storeAddress: address.address,
  receiveName: address.receiveName,
  receiveMobile: address.receiveMobile,
})

/**
 * The names stand without a separator, and a missing level adds nothing, because join turns null
 * and undefined into empty text.
 */
export const regionText = (order: ConfirmOrderData) =>
  [order.storeProvinceName, order.storeCityName, order.storeCountyName, order.storeStreetName].join('')
