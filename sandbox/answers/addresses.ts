/*
 * Answers requests about a buyer's address book: listing, reading, adding and changing addresses,
 * and asking for a change of the registered one. The list that addressesOf gives is the shared
 * state, and the handlers change its records in place. A registered address can't be edited
 * directly; a request for it is kept beside it instead.
 */
import type { AddressRecord } from '../../src/api/records/address'
import {
  addAddress,
  addressesOf,
  checked,
  findAddress,
  isRegistered,
  keepOneDefault,
  requestedAddress,
} from '../account/addresses'
import { paged, refuse, type Answers } from '../answer'

const ordinary = { registerAddress: 0, storeName: '', postalCode: '' } as const

/** The shop's own address comes first, then the default one. */
const rank = ({ registerAddress, defaultFlag }: AddressRecord) =>
  2 * Number(registerAddress) + Number(defaultFlag)

export const answers = {
  'bill.address': ({ buyer, query }) => {
    // Sorting a copy leaves the book's own order alone. A registered address ranks 2, or 3 if it
    // is also the default, and so precedes an ordinary default with 1.
    return paged(
      addressesOf(buyer).toSorted((a, b) => rank(b) - rank(a)),
      query,
    )
  },

  'bill.addressId': ({ buyer, path: [id] }) => ({ data: findAddress(buyer, id) }),

  'bill.insertAddress': ({ world, buyer, body }) => {
    addAddress(addressesOf(buyer), { ...checked(body), ...ordinary, id: world.nextId() })
    return { msg: '新增成功' }
  },

  'bill.updateAddress': ({ buyer, body }) => {
    const address = findAddress(buyer, body.id)
    if (isRegistered(address)) refuse('注册地址需提交修改申请')
    // Object.assign returns the stored record itself, so keepOneDefault is given the very object
    // that is in the list.
    keepOneDefault(addressesOf(buyer), Object.assign(address, checked(body), ordinary))
    return { msg: '修改成功' }
  },

  'bill.registerAddress': ({ buyer, body }) => {
    if (!isRegistered(findAddress(buyer, body.addressId))) refuse('该地址不是注册地址')
    if (!body.reason?.trim()) refuse('请填写修改原因')
    if (!body.storeName?.trim()) refuse('请填写五金店名称')
    // The address itself stays as it is; the wanted values wait here as a change.
    requestedAddress(buyer).change = checked(body)
    return { msg: '申请已提交，请等待服务中心审核' }
  },
} satisfies Answers
