/** What the page of a used goods for everybody and the one for its seller differ in. */
export interface GoodsView {
  /** Stands in the address that is shared. */
  sharedAs: 'secondhandGoodsDetail' | 'secondhandReleaseGoodsDetail'
  /** Leads to the seller and to his other goods. */
  leadsOn: boolean
  /** The goods can be kept and bought, and its seller be called. */
  sells: boolean
  /** The line of the price also shows without one, for the freight. */
  alwaysPriced: boolean
  /** A goods that has gone counts as sold where the back end gives no reason. */
  guessesReason: boolean
}

export const goodsViews: Record<'buyer' | 'seller', GoodsView> = {
  buyer: {
    sharedAs: 'secondhandGoodsDetail',
    leadsOn: true,
    sells: true,
    alwaysPriced: false,
    guessesReason: false,
  },
  seller: {
    sharedAs: 'secondhandReleaseGoodsDetail',
    leadsOn: false,
    sells: false,
    alwaysPriced: true,
    guessesReason: true,
  },
}
