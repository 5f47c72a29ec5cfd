import type { Id } from '@/api'
import { isNewer } from '@/api/codes'
import type { SecondhandGoodsForm } from '@/api/records/listing'
import { ListingStatus } from '@/api/records/secondhand'
import { $http } from '@/norvane-df/request'
import { money } from '@/util/money'
import { onlyOnce, type Doubts } from '@/util/onlyOnce'

/** What becomes of what is filled in: it is offered, or kept as a draft. */
export type Release = { listing: SecondhandGoodsForm; as: 'onSale' | 'draft' }

const calls = { onSale: 'release.createRelease', draft: 'release.createGraft' } as const

/** Of a listing that is there already it can be repeated. */
export async function saveListing({ listing, as }: Release): Promise<true> {
  await $http(calls[as], listing, {}, [], '请求中...')
  return true
}

async function ownListings(as: Release['as'], goodsTitle = '') {
  const wanted = { goodsTitle, goodsStatus: ListingStatus[as] }
  return (await $http('releaseList.getSecGoodsInfoList', wanted, { pageNum: 1, pageSize: 50 })).rows
}

async function newestListing(): Promise<Id> {
  const rows = await Promise.all([ownListings('onSale'), ownListings('draft')])
  return rows.flat().reduce<Id>((newest, { goodsId }) => (isNewer(goodsId, newest) ? goodsId : newest), 0)
}

/** Gives the step that saves a new listing. Its seller may have offered such a goods before. */
export function newListing(doubts: Doubts) {
  const newest = newestListing().catch(() => undefined)
  return onlyOnce(
    {
      send: saveListing,
      mark: async () => (await newest) ?? newestListing(),
      async find({ listing: { title, salePrice }, as }, before) {
        const rows = await ownListings(as, title ?? '')
        const isThere = rows.some(
          row =>
            isNewer(row.goodsId, before) &&
            (row.goodsTitle ?? '') === (title ?? '') &&
            money(row.salePrice).eq(money(salePrice)),
        )
        return isThere || undefined
      },
    },
    doubts,
  )
}
