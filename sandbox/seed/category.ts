import type { GoodsCategoryItem } from '../../src/api/records/category'

/** A category of the sandbox, which counts them. */
export interface Category extends GoodsCategoryItem {
  goodsCategoryId: number
  children?: Category[]
}
