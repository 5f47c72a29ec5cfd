import type { CollectionHead } from '@/api/records/campaign'
import { $http } from '@/norvane-df/request'
import type { Query } from '@/shell'

/** The picture of an activity, and its name. Which call knows them depends on where the link to it was placed. */
export async function activityHead(
  link: Query<'/pages/module/systemactivity/activity'>,
): Promise<Partial<CollectionHead>> {
  const { activityId, sourceType = '', id, itemId } = link
  if (sourceType === 'kingKongDistrict')
    return { bannerImage: (await $http('index.kingKongDistrictBannerImg', { objectId: activityId })).msg }

  const found = { activityId: id, sourceType }
  const calls =
    sourceType === 'hotSearch'
      ? [$http('index.hotSearchImg', found), $http('index.bannerImg', found)]
      : [$http('index.bannerImg', { activityId: itemId })]
  const replies = await Promise.allSettled(calls)
  // With one answer the page does. Without any it asks again.
  if (replies.every(({ status }) => status === 'rejected')) await calls[0]
  const known = replies.flatMap(reply => (reply.status === 'fulfilled' ? reply.value.rows : [])).at(-1)
  return { bannerImage: known?.bannerImage, collectionName: known?.activityName }
}
