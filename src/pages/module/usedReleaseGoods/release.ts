import type { Id } from '@/api'
import { isNewer } from '@/api/codes'
import type { SecondhandGoodsForm } from '@/api/records/listing'
import { ListingStatus } from '@/api/records/secondhand'
import { $http } from '@/norvane-df/request'
import { addRecord, type ResumedForm } from '@/util/addRecord'
import { askedAhead } from '@/util/inTime'
import { keptDoubts } from '@/util/keptDoubts'
import { money } from '@/util/money'

/** What becomes of what is filled in: it is offered, or kept as a draft. */
export type Release = { listing: SecondhandGoodsForm; as: 'onSale' | 'draft' }

const calls = { onSale: 'release.createRelease', draft: 'release.createGraft' } as const

/** Of a listing that is there already it can be repeated. */
export const saveListing = async ({ listing, as }: Release) =>
  (await $http(calls[as], listing, {}, [], '请求中...')).msg

async function ownListings(as: Release['as'], goodsTitle = '', tells?: 'never') {
  const wanted = { goodsTitle, goodsStatus: ListingStatus[as] }
  const page = { pageNum: 1, pageSize: 50 }
  return (await $http('releaseList.getSecGoodsInfoList', wanted, page, [], '', tells)).rows
}

async function newestListing(): Promise<Id> {
  const rows = await Promise.all([ownListings('onSale', '', 'never'), ownListings('draft', '', 'never')])
  return rows.flat().reduce<Id>((newest, { goodsId }) => (isNewer(goodsId, newest) ? goodsId : newest), 0)
}

/**
 * Gives the step that saves a new listing. Its seller may have offered such a goods before. `goesOn` is the form
 * when it does, with what was filled in before.
 */
export function newListing(goesOn: false | ResumedForm<Release> = false) {
  const newest = askedAhead(newestListing)
  return addRecord(
    {
      add: saveListing,
      before: newest,
      async find({ listing: { title, salePrice }, as }, before) {
        // Back ends may trim what they keep.
        const name = title?.trim() ?? ''
        const found = (await ownListings(as, name)).find(
          row =>
            (before === undefined || isNewer(row.goodsId, before)) &&
            (row.goodsTitle?.trim() ?? '') === name &&
            money(row.salePrice).eq(money(salePrice)),
        )
        return found?.goodsId
      },
      take: (id, { listing, as }, isCurrent) =>
        isCurrent ? '' : saveListing({ listing: { ...listing, id }, as }),
      goesOn,
    },
    keptDoubts('listingDoubts', { anew: !goesOn }),
  )
}
