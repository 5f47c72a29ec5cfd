import type { DynamicLink } from '../../src/api/records/link'
import { SellerType } from '../../src/api/records/seller'
import { shops } from './shops'

/** A link into the app. */
export const linkTo = (
  classify: string,
  objectId?: DynamicLink['objectId'],
  title?: string,
): DynamicLink => ({
  classify,
  target: 'app',
  objectId,
  title,
})

const localWarehouse = shops.find(({ sellerType }) => sellerType === SellerType.local)!

/** The home page's channel of the buyer's local warehouse. */
export const localChannel = linkTo('local', localWarehouse.id, '同城配送')
