import type { CollectionHead } from '@/api/records/campaign'
import { $http } from '@/norvane-df/request'
import type { Query } from '@/shell'

/** The picture of an activity, and its name. Which call knows them depends on where the link to it was placed. */
export async function activityHead(link: Query): Promise<Partial<CollectionHead>> {
  const { activityId, sourceType, id, itemId } = link
  if (sourceType === 'kingKongDistrict')
    return { bannerImage: (await $http('index.kingKongDistrictBannerImg', { objectId: activityId })).msg }

  const found = { activityId: id, sourceType }
  const replies = await Promise.allSettled(
    sourceType === 'hotSearch'
      ? [$http('index.hotSearchImg', found), $http('index.bannerImg', found)]
      : [$http('index.bannerImg', { activityId: itemId })],
  )
  const known = replies
    .flatMap(reply => (reply.status === 'fulfilled' ? (reply.value.rows ?? []) : []))
    .at(-1)
  return { bannerImage: known?.bannerImage, collectionName: known?.activityName }
}
