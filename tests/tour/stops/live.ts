/*
 * Looks at live shows before, during and after they run, and at what opens on them. The activity's
 * id chooses the show: 901 for most stops, 903 for one whose anchor is away. The list of shows is
 * marked as empty, so no text is expected there.
 */
import { personPicture } from '../../../sandbox/pictures'
import type { Screen } from '../screen'
import type { Stop } from '../stops'

/** A show that is about to begin. */
const announced = {
  activityId: 902,
  avatar: personPicture(4),
  activityBeginDate: '2099-01-01 20:00:00',
  countDownSeconds: 0,
  activityDescription: '新款无刷电钻、角磨机第一次开播，前五十单送钻头',
}

/**
 * Shared by two stops. It ends only when the first goods can be bought, so that a tap may follow.
 */
async function openLiveGoods(page: Screen) {
  await page.getByText('商品', { exact: true }).tap()
  await page.getByText('立即抢购').first().waitFor()
}

export const stops: Stop[] = [
  { path: '/pages/module/live/live', query: { activityId: 901 } },
  {
    path: '/pages/module/live/live',
    showing: 'what the buyer says',
    query: { activityId: 901 },
    show: page => page.getByText('说点什么...').tap(),
  },
  {
    path: '/pages/module/live/live',
    showing: 'that the anchor is away',
    query: { activityId: 903 },
    show: page => page.getByText('离开', { exact: true }).waitFor(),
  },
  {
    path: '/pages/module/live/live',
    showing: 'the goods',
    query: { activityId: 901 },
    show: openLiveGoods,
  },
  {
    path: '/pages/module/live/live',
    showing: 'quantities',
    query: { activityId: 901 },
    show: async page => {
      await openLiveGoods(page)
      await page.getByText('立即抢购').first().tap()
    },
  },
  ...['领优惠券', '领Kelbo', '抽奖'].map((benefit): Stop => ({
    path: '/pages/module/live/live',
    showing: benefit,
    query: { activityId: 901 },
    // The benefit is both the name of the stop and the alt text of the picture to tap. It stands
    // in the selector without quotes, which works while it is a plain CSS identifier; a name with
    // a space would need them.
    show: page => page.locator(`img[alt=${benefit}]`).first().tap(),
  })),
  { path: '/pages/module/live/forecast', query: announced },
  {
    path: '/pages/module/live/forecast',
    showing: 'the goods',
    query: announced,
    show: page => page.getByText('直播商品预告').tap(),
  },
  { path: '/pages/module/live/end', query: { avatar: personPicture(4) } },
  {
    path: '/pages/module/live/endGoods',
    query: {
      activityId: 906,
      imgUrl: personPicture(9),
      name: '台州玉环沛涟水暖阀门制造有限公司',
      activityDescription: '带您看一只铜球阀怎么做出来，再用出厂价拿货，老师傅现场讲怎么分辨好铜和杂铜',
    },
  },
  { path: '/pages/module/live/liveList', empty: true },
]
