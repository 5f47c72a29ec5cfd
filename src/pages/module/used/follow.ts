import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { events, showToast } from '@/shell'
import { turnOnce } from '@/util/turnOnce'

const follow = turnOnce(
  (userId, follows) =>
    $http(follows ? 'usedMine.follow' : 'usedMine.cancelFollow', {}, {}, [userId], '请求中...'),
  async userId => {
    const { rows } = await $http('usedMine.getFollowList', { userId }, { pageNum: 1, pageSize: 1 })
    return rows.some(row => isSameId(row.userId, userId))
  },
)

/** Has the user follow somebody of the market, or cease to. All pages that show it hear of it. */
export async function turnFollow(userId: Id, isFollowed: boolean) {
  await follow(userId, !isFollowed)
  showToast('操作成功', { icon: 'success' })
  events.emit('usedSellerFollowed', userId, !isFollowed)
}
