import { defineStore } from 'pinia'
import type { Flag } from '@/api/codes'
import type { DynamicLink } from '@/api/records/link'
import type { LiveForecastQuery } from '@/api/records/live'
import { SearchMode, type FoundGoods } from '@/api/records/search'
import { storage } from '@/shell'

/** The live room to open. Some ways there know only which show it is. */
export interface LiveSellerInfo extends Partial<LiveForecastQuery> {
  activityId: string | number
  sellerImageUrl?: string
  sellerName?: string
  foretellFlag?: Flag | ''
}

/** The float window that keeps a live show playing above the home page. */
export interface FloatWinInfo {
  /** Id of the overlay window while it is open. */
  subId: string | null
  show: boolean
  activityId: string | number | null
}

/** Where a search looks: everywhere, or inside the market (and street). */
export interface ComprehensiveSearchContext {
  comprehensiveId: string | number
  streetId: string | number
  searchMode: SearchMode.everywhere | SearchMode.inMarket
}

/** Names a line of the purchase list that is ticked. */
export type CartCheckedKey = string

/** Small pieces of state that pages share. */
export const useExtStore = defineStore('storeExt', {
  state: () => ({
    tabInfo: { value: 0, currentPath: '', imageData: [] as unknown[] },
    /** The home channel to switch to. */
    navigator: null as DynamicLink | null,
    /** Where a search starts from: the whole platform, or the local warehouse. */
    searchLocal: 'index' as 'index' | 'local',
    theme: 'primary' as 'primary' | 'big',
    /** What is ticked in the purchase list. */
    checkedList: [] as CartCheckedKey[],
    liveSellerInfo: {
      sellerImageUrl: '',
      sellerName: '',
      activityId: '',
      activityBeginDate: '',
      foretellFlag: '',
    } as LiveSellerInfo,
    floatWinInfo: {} as Partial<FloatWinInfo>,
    /** The purchase list reloads when it next shows. */
    purchaseRefresh: true,
    /** All that can be ordered from the purchase list is ticked. */
    goodsTotal: false,
    comprehensive: {
      comprehensiveId: '',
      streetId: '',
      searchMode: SearchMode.inMarket,
    } as ComprehensiveSearchContext,
    loadIndexPageSuccess: false,
    /** True for a moment after an outside link has opened a page above the home page. */
    schemeIndexCloseVozuved: false,
    /** Goods that the last image search found. */
    imageData: undefined as FoundGoods[] | undefined,
  }),

  getters: {
    tabsIndex: ({ tabInfo }) => tabInfo.value,
  },

  actions: {
    SWITCH_TAB(index: number) {
      this.tabInfo.value = index
    },
    SET_INDEX_NAVIGATION(link: DynamicLink) {
      this.navigator = link
    },
    SET_IMGAGEDATA(goods: FoundGoods[]) {
      this.imageData = goods
    },
    SET_SEARCHLOCAL(from: 'index' | 'local') {
      this.searchLocal = from
    },
    SET_THEME(theme: 'primary' | 'big') {
      this.theme = theme
    },
    /** Takes up the text size that was last chosen on this phone. */
    restoreTheme() {
      const theme = storage.get('df-theme')
      if (theme === 'big' || theme === 'primary') this.SET_THEME(theme)
    },
    STE_CHECKEDLIST(keys: CartCheckedKey[]) {
      this.checkedList = keys
    },
    STE_LIVE_SELLERINFO(info: LiveSellerInfo) {
      this.liveSellerInfo = info
    },
    SET_FLOATWININFO(info: Partial<FloatWinInfo>) {
      Object.assign(this.floatWinInfo, info)
    },
    STE_REFRESH(refresh: boolean) {
      this.purchaseRefresh = refresh
    },
    STE_GOODSTOTAL(all: boolean) {
      this.goodsTotal = all
    },
    /** The next buyer finds nothing ticked. */
    forgetPurchaseList() {
      this.STE_CHECKEDLIST([])
      this.STE_GOODSTOTAL(false)
      this.STE_REFRESH(true)
    },
    STE_COMPREHENSIVE({ comprehensiveId, streetId, searchMode }: ComprehensiveSearchContext) {
      this.comprehensive = { comprehensiveId, streetId, searchMode }
    },
    SET_LOAD_INDEX_PAGE_SUCCESS(loaded: boolean) {
      this.loadIndexPageSuccess = loaded
    },
    SCHEME_INDEX_CLOSEVOZUVED(close: boolean) {
      this.schemeIndexCloseVozuved = close
    },
    async changeIndexNavigition(link: DynamicLink) {
      this.SET_INDEX_NAVIGATION(link)
    },
  },
})
