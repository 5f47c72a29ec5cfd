import type { Id } from '@/api'
import { is, isSet, isVideo } from '@/api/codes'
import { SendGoodsWay } from '@/api/records/order'
import {
  FreightPaymentWay,
  GoodsTempStatus,
  GoodsTempSubStatus,
  type SecondhandGoodsItem,
} from '@/api/records/secondhand'
import type { SecondhandGoodsDetail, UsedGoodsFacts, UsedMedia } from '@/api/records/secondhandDetail'
import type { SecondhandSellerInfo } from '@/api/records/secondhandMarket'
import type { Slide } from '@/components/goods/media'
import { stillOf } from '@/components/goods/picture'
import { shareSummary, type MiniProgramShareCard } from '@/util/share'
import { finenessOf } from '../used/fineness'

type Gone = Pick<SecondhandGoodsItem, 'goodsTempStatus' | 'goodsTempSubStatus'>

export const isGone = ({ goodsTempStatus }: Gone) => is(goodsTempStatus, GoodsTempStatus.invalid)

/** Says why a goods can't be had any more: at length, and in a word. */
export const goneTexts = ({ goodsTempSubStatus }: Gone) =>
  is(goodsTempSubStatus, GoodsTempSubStatus.offShelf)
    ? { headline: '啊哦，宝贝被卖家下架了～', tag: '下架了' }
    : { headline: '来晚了，宝贝被卖掉了～', tag: '卖掉了' }

/** What a goods costs now. Records of some lists and orders only know `goodsPrice`. */
export const priceOf = ({ salePrice, goodsPrice }: Pick<SecondhandGoodsItem, 'salePrice' | 'goodsPrice'>) =>
  Number(salePrice) ? salePrice : goodsPrice

export const sellerOf = (goods?: SecondhandGoodsDetail): Partial<SecondhandSellerInfo> =>
  goods?.goodsInfoDetailSellerInfoDto?.sellerInfoDto ?? {}

/** Whether he is there, or when he last was, and where he lives. */
export const whereabouts = ({
  onlineFlag,
  offlineFlag,
  cityName,
  countyName,
}: Partial<SecondhandSellerInfo>) =>
  [isSet(onlineFlag) ? '当前在线' : offlineFlag, [cityName, countyName].join('')].filter(Boolean).join(' | ')

/** How the goods comes to its buyer, and what he pays for that. */
export function freightText({
  freightPaymentWay,
  sendGoodsWay,
  freightPaymentPrice,
}: Pick<SecondhandGoodsDetail, 'freightPaymentWay' | 'sendGoodsWay' | 'freightPaymentPrice'>) {
  if (is(freightPaymentWay, FreightPaymentWay.free)) return '包邮'
  const way = sendGoodsWay ? (is(sendGoodsWay, SendGoodsWay.logistics) ? '物流' : '快递') : ''
  return way + (Number(freightPaymentPrice) ? `(运费:${freightPaymentPrice})` : '')
}

export const finenessText = (finenessId: UsedGoodsFacts['finenessId']) => finenessOf(finenessId)?.name

export interface Chip {
  label: string
  value: string | number
  standsOut?: true
}

/** What the seller has said of the goods, in short. */
export function chipsOf(known?: UsedGoodsFacts | null): Chip[] {
  const facts = known ?? {}
  const chips: (Omit<Chip, 'value'> & { value?: string | number | null })[] = [
    { label: '品牌', value: facts.brand },
    { label: '成色', value: finenessText(facts.finenessId) },
    { label: '产地', value: facts.produceArea },
    { label: '保质期', value: facts.quality },
    { label: '生产日期', value: facts.produceTime },
    { label: '重量(kg)', value: facts.weight },
    { label: '已生产', value: facts.producedTime, standsOut: true },
    { label: '库存', value: facts.stock },
  ]
  return chips.filter((chip): chip is Chip => chip.value != null)
}

export const slidesOf = (media: UsedMedia[] = []): Slide[] =>
  media.map(file =>
    isVideo(file)
      ? { picture: file.url, shown: stillOf(file.url), video: file.accessUrl }
      : { picture: file.url, shown: file.accessUrl },
  )

/** `from` says whether a buyer shares the goods or its seller. The first file may be a video, the last one isn't. */
export const shareCardOf = (
  { goodsId, goodsImageList }: { goodsId: Id; goodsImageList?: UsedMedia[] | null },
  from: 'secondhandGoodsDetail' | 'secondhandReleaseGoodsDetail',
): MiniProgramShareCard => ({
  title: 'Quellan二手好物分享',
  summary: shareSummary,
  imageUrl: goodsImageList?.filter(file => !isVideo(file)).at(-1)?.url,
  path: `/shareSecondhand.html?id=${goodsId}&pathidentification=${from}`,
})
