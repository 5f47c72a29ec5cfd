import { refuse, type Answers } from '../answer'
import { fansOf, follow, followedBy, unfollow } from '../secondhand/follows'
import { keptGoods, seenGoods } from '../secondhand/keptGoods'
import { allListings } from '../secondhand/listings'
import { findPerson } from '../secondhand/people'

/** What a buyer has and does in the second-hand market. */
export const usedMineAnswers = {
  'mineCounts.getFavoriteGoodsCounts': ({ buyer }) => ({ data: keptGoods(buyer).size }),
  'mineCounts.getBrowseGoodsCounts': ({ buyer }) => ({ data: seenGoods(buyer).length }),
  'mineCounts.getFollowCounts': ({ world, buyer }) => ({ data: followedBy(world, buyer.id).length }),
  'mineCounts.getFansCounts': ({ world, buyer }) => ({ data: fansOf(world, buyer.id).length }),
  'mineCounts.getReleaseGoodsCounts': ({ world, buyer }) => ({
    data: allListings(world).filter(({ sellerId }) => sellerId === buyer.id).length,
  }),
  'mineCounts.getSalesOrderCounts': ({ world, buyer }) => ({
    data: allListings(world).filter(({ sellerId, soldTo }) => soldTo && sellerId === buyer.id).length,
  }),
  'mineCounts.getBuyOrderCounts': ({ world, buyer }) => ({
    data: allListings(world).filter(({ soldTo }) => soldTo === buyer.id).length,
  }),
  'mineCounts.getFinAccount': ({ world, buyer }) => {
    const sold = allListings(world).filter(({ sellerId, soldTo }) => soldTo && sellerId === buyer.id)
    return { data: { totalIncome: sold.reduce((sum, { salePrice }) => sum + salePrice, 0) } }
  },

  'usedMine.follow': ({ world, buyer, path: [id] }) => {
    const person = findPerson(world, id) ?? refuse('该用户不存在')
    if (person.id === buyer.id) refuse('不能关注自己')
    follow(world, buyer.id, person.id)
    return {}
  },
  'usedMine.cancelFollow': ({ world, buyer, path: [id] }) => {
    if (!unfollow(world, buyer.id, Number(id))) refuse('尚未关注该用户')
    return {}
  },
} satisfies Answers
