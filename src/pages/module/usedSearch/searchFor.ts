import type { SecondhandSearchQuery } from '@/api/records/secondhandMarket'
import type { Query } from '@/shell'
import { marketCity } from '../used/marketCity'
import { wholeMarket } from '../used/marketFeed'

interface Search {
  wanted: SecondhandSearchQuery
  /** What the bar says was searched for. */
  tab: string
  category: string
  /** The one among whose goods it looks. */
  sellerId: string
}

/** The search that the page of its results is opened with. */
export function searchFor(query: Partial<Query<'/pages/module/usedSearch/usedSearchRulse'>>): Search {
  const {
    words = '',
    sellerId = '',
    goodsStatusTemp,
    goodsCategoryId,
    rank1Id,
    rank2Id,
    name = '',
  } = query as Partial<Record<string, string>>
  const wanted: SecondhandSearchQuery = {
    ...wholeMarket,
    words: '',
    // The city that the buyer has kept the market's home to.
    cityId: marketCity.get() ?? null,
    goodsCategoryId: '',
    goodsCategoryRank1Id: '',
    goodsCategoryRank2Id: '',
    brandList: [],
    finenessIdList: [],
    minSalePrice: '',
    maxSalePrice: '',
    newlyDateStr: '',
    appointSellerIdList: [],
  }
  if (goodsCategoryId) {
    const ids = { goodsCategoryId, goodsCategoryRank1Id: rank1Id, goodsCategoryRank2Id: rank2Id }
    return { wanted: { ...wanted, ...ids }, tab: name, category: name, sellerId: '' }
  }
  const search = { tab: words, category: '', sellerId: '' }
  if (!(Number(sellerId) > 0)) return { ...search, wanted: { ...wanted, words } }
  // Wherever they are sent from: he may live in another city.
  const ofSeller = { cityId: null, appointSellerIdList: [sellerId], goodsStatusTemp: goodsStatusTemp ?? null }
  return { ...search, wanted: { ...wanted, words, ...ofSeller }, sellerId }
}
