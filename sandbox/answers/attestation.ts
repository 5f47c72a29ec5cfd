import type { Answers } from '../answer'
import { buyerState } from '../buyer'
import { attestedShops, type Shop } from '../seed/attestedShops'

const noShop: Shop = {
  name: '',
  storeName: '',
  storeAddress: '',
  invitationCode: '',
  annexDTOList: null,
  storeProvinceId: null,
  storeProvinceName: null,
  storeCityId: null,
  storeCityName: null,
  storeCountyId: null,
  storeCountyName: null,
  storeStreetId: null,
  storeStreetName: null,
}

/** The shop as the buyer last submitted it. */
export const submittedShop = buyerState(({ id }) => ({ ...(attestedShops[id] ?? noShop) }))

export const attestation = {
  'attestation.actBuyerByAuthenticationInfo': ({ buyer }) => {
    const { mobile, authenticationStatus } = buyer.profile
    return { data: { ...submittedShop(buyer), mobile, authenticationStatus } }
  },
} satisfies Answers
