/*
 * Lists, adds, changes and removes a buyer's addresses for used goods. Changes go straight into
 * the list from marketAddresses; find refuses an unknown id, and kept checks and trims a full form
 * before it is stored.
 */
import { isSet } from '../../src/api/codes'
import type { SecondhandAddress, SecondhandAddressForm } from '../../src/api/records/address'
import { addAddress, checked, keepOneDefault } from '../account/addresses'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { findMarketAddress, marketAddresses } from '../secondhand/addresses'

/** Where a buyer has used goods delivered. */
export const answers = {
  'usedAddress.receiveAddressList': ({ buyer, query }) =>
    paged(
      marketAddresses(buyer).toSorted((a, b) => Number(b.defaultFlag) - Number(a.defaultFlag)),
      query,
    ),
  'usedAddress.getAddressInfo': ({ buyer, path: [id] }) => ({ data: find(buyer, id) }),

  'usedAddress.insertAddressInfo': ({ world, buyer, body }) => {
    addAddress(marketAddresses(buyer), { ...kept(body), id: world.nextId() })
    return { msg: '新增成功' }
  },
  'usedAddress.updateAddressInfo': ({ buyer, body }) => {
    const address = find(buyer, body.id)
    // A body without an address only switches the default flag, and the other fields stay as they
    // are.
    Object.assign(address, 'address' in body ? kept(body) : { defaultFlag: body.defaultFlag })
    keepOneDefault(marketAddresses(buyer), address)
    return { msg: isSet(address.defaultFlag) ? '已设为默认地址' : '修改成功' }
  },
  'usedAddress.secondhandOrder': ({ buyer, path: [id] }) => {
    // find refuses before anything is cut out. With an index of -1, splice would remove the last
    // address instead.
    marketAddresses(buyer).splice(marketAddresses(buyer).indexOf(find(buyer, id)), 1)
    return {}
  },
} satisfies Answers

const find = (buyer: Buyer, id: unknown) => findMarketAddress(buyer, id) ?? refuse('地址不存在')

function kept(form: SecondhandAddressForm): Omit<SecondhandAddress, 'id'> {
  if (!form.addressStreetId) refuse('请选择完整省市区街道')
  // The id is dropped so that an update cannot overwrite the stored one.
  const { id: _id, identityType: _type, ...address } = checked(form)
  return address
}
