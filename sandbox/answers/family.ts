/*
 * Lists, shows, binds and unbinds the accounts of a buyer's family. Binding and unbinding first
 * take the code of the other number, then change the array from familyOf in place. No step saves
 * it afterwards, so that array has to be the one kept for the buyer.
 */
import { is } from '../../src/api/codes'
import { AttestationStatus } from '../../src/api/records/account'
import type { FamilyBinding } from '../../src/api/records/family'
import { findByMobile } from '../account/accounts'
import { takeSmsCode } from '../account/codes'
import { familyOf } from '../account/family'
import { submittedShop } from '../account/shop'
import { paged, refuse, type Answers } from '../answer'
import { shopPicture } from '../pictures'
import type { World } from '../world'

export const answers = {
  'familyAccount.getBuyerFamilyBindList': ({ buyer, query }) => {
    const bonds = familyOf(buyer).map(({ id, sort, member: { profile } }) => ({
      buyerFamilyId: id,
      buyerFamilyMobile: profile.mobile,
      buyerFamilyName: profile.name,
      sort,
    }))
    return paged(bonds, query)
  },

  'familyAccount.getBuyerArchiveInfo': ({ buyer, path: [id] }) => {
    // The id is sought among the buyer's own bonds only, so a bond of somebody else is refused
    // like an unknown one.
    const { member } = familyOf(buyer).find(bond => bond.id === Number(id)) ?? refuse('该亲情账号已解除绑定')
    const { annexDTOList, ...shop } = submittedShop(member)
    // Without photos the answer falls back on two pictures made from the shop's name.
    const photos = annexDTOList?.map(({ url }) => url) ?? []
    return {
      data: {
        ...shop,
        mobile: member.profile.mobile,
        storeImgList: photos.length ? photos : [0, 1].map(number => shopPicture(shop.storeName, number)),
      },
    }
  },

  'familyAccount.bindFamilyBuyerAccount': ({ world, buyer, body }) => {
    // Comes before the lookup, so the refusals below, which tell about the other account, are
    // reached only with an accepted code.
    takeCode(world, body, 'buyer_bind_family_mobile')
    const member = findByMobile(world, body.buyerFamilyMobile) ?? refuse('该手机号尚未注册')
    const bonds = familyOf(buyer)
    if (member === buyer) refuse('不能绑定自己的账号')
    if (!is(member.profile.authenticationStatus, AttestationStatus.approved))
      refuse('该账号的门店尚未通过认证')
    if (bonds.some(bond => bond.member === member)) refuse('该账号已经绑定')
    // One above the highest number: 1 for the first bond, 4 after 1 and 3. Counting the bonds
    // would give 3 there and repeat a number.
    bonds.push({ id: world.nextId(), sort: 1 + Math.max(0, ...bonds.map(({ sort }) => sort)), member })
    return {}
  },

  'familyAccount.unBindFamilyBuyerAccount': ({ world, buyer, body }) => {
    takeCode(world, body, 'buyer_unbind_family_mobile')
    const bonds = familyOf(buyer)
    const place = bonds.findIndex(({ member }) => member.profile.mobile === body.buyerFamilyMobile)
    // Has to come before splice, which would take -1 as the last bond and remove that one.
    if (place < 0) refuse('该账号没有绑定')
    bonds.splice(place, 1)
    return {}
  },
} satisfies Answers

/** The holder of the other number agrees by the code that he has received. */
const takeCode = (
  world: World,
  { buyerFamilyMobile, smsVerificationCode }: FamilyBinding,
  type: FamilyBinding['codeType'],
) => takeSmsCode(world, buyerFamilyMobile, type, smsVerificationCode)
