/** A stored code and the label that pages show for it. */
export interface DictItem {
  dictValue: string
  dictLabel: string
}

/** One data dictionary, such as "buyer_order_status". */
export interface DictGroup {
  dictType: string
  dictItemList: DictItem[]
}
