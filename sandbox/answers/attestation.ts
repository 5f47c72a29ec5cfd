/*
 * Shows and takes the details by which a buyer's shop is attested. A submission is checked in
 * full, then kept as the submitted shop, and a part of it is copied to the profile, whose status
 * becomes submitted.
 */
import { is } from '../../src/api/codes'
import { AttestationStatus } from '../../src/api/records/account'
import { checkShop, submittedShop } from '../account/shop'
import { refuse, type Answers } from '../answer'

export const answers = {
  'attestation.actBuyerByAuthenticationInfo': ({ buyer }) => {
    const { mobile, authenticationStatus } = buyer.profile
    return { data: { ...submittedShop(buyer), mobile, authenticationStatus } }
  },

  'attestation.authenticationByActBuyer': ({ buyer, body }) => {
    const { profile } = buyer
    // A submission that isn't approved yet may be replaced by another.
    if (is(profile.authenticationStatus, AttestationStatus.approved))
      refuse('您的门店已通过认证，无需重复提交')
    // Comes before any assignment, so a refused shop leaves both records unchanged.
    const shop = checkShop(buyer, body)
    Object.assign(submittedShop(buyer), shop)
    const { name, storeName, storeCityId, storeCityName, storeCountyName } = shop
    Object.assign(profile, { name, storeName, storeCityId, storeCityName, storeCountyName })
    profile.authenticationStatus = `${AttestationStatus.submitted}`
    return { data: profile.authenticationStatus }
  },
} satisfies Answers
