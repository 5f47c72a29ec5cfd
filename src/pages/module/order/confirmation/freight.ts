import { is } from '@/api/codes'
import type {
  ConfirmGoodsLine,
  ConfirmOrderData,
  ConfirmShopGroup,
  FreightQuery,
} from '@/api/records/confirmation'
import { SendGoodsWay } from '@/api/records/order'
import { SellerType } from '@/api/records/seller'
import { money, total } from '@/util/money'

const isExpress = ({ selectSendMethod }: ConfirmGoodsLine) => is(selectSendMethod, SendGoodsWay.express)

export const isFactory = ({ sellerType }: Pick<ConfirmShopGroup, 'sellerType'>) =>
  is(sellerType, SellerType.factory)

/** Asks what it costs to send a shop's express lines to the address of the order. */
export const freightQuery = (order: ConfirmOrderData, group: ConfirmShopGroup): FreightQuery => ({
  sellerId: group.sellerId,
  weight: total(
    group.goodsInfoDTOList.filter(isExpress).map(line => money(line.weight).times(line.goodsCount)),
  ).toNumber(),
  provinceId: order.storeProvinceId ?? 0,
  cityId: order.storeCityId ?? 0,
  countryId: order.storeCountyId ?? 0,
})

/** What a shop's part costs to send. A factory is paid for its express lines only. */
export const freightOf = (group: ConfirmShopGroup): number =>
  isFactory(group)
    ? total(group.goodsInfoDTOList.filter(isExpress).map(line => line.expressFee)).toNumber()
    : (group.expressFee ?? 0)

/** Gives every line its share of a shop's freight, and the shop what is to be paid of it. */
export function spreadFreight(group: ConfirmShopGroup, fee: number) {
  const { length } = group.goodsInfoDTOList.filter(isExpress)
  if (length) for (const line of group.goodsInfoDTOList) line.expressFee = money(fee).div(length).toNumber()
  group.expressFee = fee
  group.expressFee = freightOf(group)
}
