import type { Id } from '@/api'
import { $http } from '@/norvane-df/request'
import { events, showToast } from '@/shell'

/** Has the user follow somebody of the market, or cease to. All pages that show it hear of it. */
export async function turnFollow(userId: Id, isFollowed: boolean) {
  await $http(isFollowed ? 'usedMine.cancelFollow' : 'usedMine.follow', {}, {}, [userId], '请求中...')
  showToast('操作成功', { icon: 'success' })
  events.emit('usedSellerFollowed', userId, !isFollowed)
}
