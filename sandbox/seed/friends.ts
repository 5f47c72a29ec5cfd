import { personPicture } from '../pictures'

/** Somebody who runs a shop of his own, too, and came to the market by a buyer's recommendation. */
interface Friend {
  name: string
  mobile: string
  avatar: string
  /** How many days ago he registered, and ordered for the first time. */
  registered: number
  ordered?: number
}

const names =
  '陈志强 林美珍 胡国平 应晓燕 徐建华 吕秋香 程大伟 周玉兰 俞海滨 舒桂英 王海峰 方丽娟 章永康 施文斌 ' +
  '李红梅 何建军 池小芬 黄德明 朱爱珠 楼卫东 金彩霞 叶志明 杨春花 夏有根 古丽娜尔·阿不都热西提 ' +
  '郑小英 陶建平'

const friends = names.split(' ').map((name, index): Friend => {
  const registered = 6 + 14 * index
  return {
    name,
    mobile: `13${index % 10}****${String((7919 * (index + 3)) % 10000).padStart(4, '0')}`,
    avatar: index % 4 === 1 ? '' : personPicture(index),
    registered,
    ordered: name === '陶建平' ? undefined : registered - 4,
  }
})

/** Whom each buyer has recommended the market to. */
const recommended: Record<number, Friend[]> = { 1001: friends.slice(0, 25), 1002: friends.slice(25) }

export const friendsOf = (buyerId: number) => recommended[buyerId] ?? []
