import type { SecondhandReleaseGoods } from '@/api/records/listing'
import { ListingStatus } from '@/api/records/secondhand'
import type { SecondhandGoodsDetail } from '@/api/records/secondhandDetail'
import { tablesBy } from '@/util/controls'
import { isGone } from '../usedGoodsDetail/goodsTexts'

/** What a seller can do with a listing of his own. */
export type ListingAction = 'edit' | 'cutPrice' | 'share' | 'takeOffSale' | 'sellAgain' | 'remove'

const { draft, onSale, offShelf } = ListingStatus
const table = tablesBy('goodsStatus')<ListingAction, SecondhandReleaseGoods>

/** Beside a listing in the seller's own lists. */
export const rowControls = table([
  { action: 'remove', text: '删除', states: [draft, offShelf] },
  { action: 'cutPrice', text: '降价', states: [onSale] },
  { action: 'sellAgain', text: '重新上架', states: [offShelf], isMain: true },
  { action: 'edit', text: '编辑', states: [onSale, draft], isMain: true },
])

/** There, behind "更多". */
export const moreControls = table([
  { action: 'share', text: '分享', states: [onSale] },
  { action: 'takeOffSale', text: '下架', states: [onSale] },
])

const isThere = (goods: SecondhandGoodsDetail) => !isGone(goods)

/** On the page of the goods, behind "管理". */
export const pageControls = tablesBy('goodsTempStatus')<ListingAction, SecondhandGoodsDetail>([
  { action: 'edit', text: '编辑', if: [isThere] },
  { action: 'takeOffSale', text: '下架', if: [isThere] },
  { action: 'remove', text: '删除', if: [isThere] },
])
