import type { ApplymentState } from '../../src/api/records/secondhand'
import { buyers } from '../account/accounts'
import { submittedShop } from '../account/shop'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { personPicture } from '../pictures'
import { friendsOf } from '../seed/friends'
import type { World } from '../world'
import { placeOf, type Place } from './places'

/** Somebody in the second-hand market, as the others there see him. */
export interface Person {
  id: number
  name: string
  avatar: string
  mobile: string
  place: Place
  /** How far his application for a payment account has got. Only who has finished it can sell. */
  applied: ApplymentState | ''
}

const finished = 'APPLYMENT_STATE_FINISHED'

const stranger = (id: number, name: string, countyId: number, applied: Person['applied'] = ''): Person => ({
  id,
  name,
  avatar: id % 4 === 3 ? '' : personPicture(id % 40),
  mobile: `139${String((id * 7919) % 100_000_000).padStart(8, '0')}`,
  place: placeOf(countyId),
  applied,
})

/** Those who sell beside the sandbox's own buyers. */
export const otherSellers: Person[] = [
  stranger(7001, '老徐旧货', 330782, finished),
  stranger(7002, '清仓小能手', 330110, finished),
  stranger(7003, '慈溪阿芬', 330282, finished),
  stranger(7004, '温岭老林五金仓库转让', 331081, finished),
  stranger(7005, '乐清电工老陈', 330382, finished),
  stranger(7006, '昆山小周', 320583, finished),
  stranger(7007, '兰山批发城库存处理中心', 371302, finished),
  stranger(7008, '大沥张师傅', 440605, finished),
  stranger(7009, '象珠阿强', 330784, finished),
]

const fanCounties = [330784, 330723, 330782, 330110, 331081, 320583, 652901]
const fanStates: Person['applied'][] = ['', '', finished, '', 'APPLYMENT_STATE_AUDITING']

/** Those who only look and buy: friends of the first buyer, who all follow him. */
export const fans: Person[] = friendsOf(1001).map(({ name, avatar }, index) => ({
  ...stranger(7101 + index, name, fanCounties[index % 7], fanStates[index % 5]),
  avatar,
}))

const strangers = new Map([...otherSellers, ...fans].map(person => [person.id, person]))

/** A buyer of the sandbox, as his profile stands now. */
export const personOf = (buyer: Buyer): Person => {
  const { id, profile } = buyer
  return {
    id,
    name: profile.secUserNick || profile.storeName,
    avatar: profile.secAvatarUrl,
    mobile: profile.secUserMobile || profile.mobile,
    place: placeOf(submittedShop(buyer).storeCountyId ?? 330784),
    applied: profile.secWechatApplyStatus,
  }
}

/** Refuses who may only look, if that. */
export function checkMember({ roles }: Buyer) {
  if (!roles.includes('secondhand')) refuse('二手市场权限已停用')
}

export function findPerson(world: World, id: unknown): Person | undefined {
  const buyer = buyers(world).get(Number(id))
  return buyer?.roles.includes('secondhand') ? personOf(buyer) : strangers.get(Number(id))
}
