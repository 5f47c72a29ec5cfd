import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { events, showToast } from '@/shell'
import { onlyOnce } from '@/util/onlyOnce'

interface Following {
  userId: Id
  follows: boolean
}

const follow = onlyOnce({
  async send({ userId, follows }: Following) {
    await $http(follows ? 'usedMine.follow' : 'usedMine.cancelFollow', {}, {}, [userId], '请求中...')
    return true
  },
  async find({ userId, follows }) {
    const { rows } = await $http('usedMine.getFollowList', { userId }, { pageNum: 1, pageSize: 1 })
    return rows.some(row => isSameId(row.userId, userId)) === follows || undefined
  },
  nameOf: ({ userId, follows }) => `${userId} ${follows}`,
})

/** Has the user follow somebody of the market, or cease to. All pages that show it hear of it. */
export async function turnFollow(userId: Id, isFollowed: boolean) {
  await follow({ userId, follows: !isFollowed })
  showToast('操作成功', { icon: 'success' })
  events.emit('usedSellerFollowed', userId, !isFollowed)
}
