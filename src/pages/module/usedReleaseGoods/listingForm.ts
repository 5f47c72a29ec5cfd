import type { Id } from '@/api'
import { is, isVideo } from '@/api/codes'
import type { UploadedAnnex } from '@/api/records/annex'
import type { EditedListing, SecondhandGoodsForm, SecondhandGoodsMedia } from '@/api/records/listing'
import { SendGoodsWay } from '@/api/records/order'
import { FreightPaymentWay } from '@/api/records/secondhand'
import { choose, clearFrom, isChosen, type RegionSelection } from '@/components/df-data-picker/selection'
import { isFilled, required, type Rules } from '@/util/form'

type Freight = Pick<ListingFields, 'sendGoodsWay' | 'freightPaymentWay' | 'freightPaymentPrice'>

/** What the user has chosen of how the goods is sent: "物流(运费:12.5)". */
export function freightChoice({ sendGoodsWay, freightPaymentWay, freightPaymentPrice }: Freight) {
  const way = sendGoodsWay && (is(sendGoodsWay, SendGoodsWay.logistics) ? '物流' : '快递')
  const payment =
    freightPaymentWay &&
    (is(freightPaymentWay, FreightPaymentWay.free) ? '(包邮)' : `(运费:${freightPaymentPrice})`)
  return `${way || ''}${payment || ''}`
}

/** An uploaded file; one of an older listing keeps its place there until the pictures change. */
export type FormFile = UploadedAnnex & { sort?: number }

/** A category of the third rank with those that it lies in, the first rank first. */
export interface ChosenCategory {
  ids: Id[]
  names: string
}

/** What the user fills in. Texts are empty where he hasn't. */
export interface ListingFields {
  title: string
  videos: FormFile[]
  pictures: FormFile[]
  area: Partial<RegionSelection>
  category?: ChosenCategory
  finenessId?: SecondhandGoodsForm['finenessId']
  saleUnit: string
  stock: string
  /** It stays with the stock that was filled in, also when a login ends and the listing is loaded anew. */
  loadedStock?: EditedListing['loadedStock']
  produceTime: string
  produceArea: string
  brand: string
  quality: string
  weight: string
  salePrice: string
  oriSalePrice: string
  sendGoodsWay?: SecondhandGoodsForm['sendGoodsWay']
  freightPaymentWay?: SecondhandGoodsForm['freightPaymentWay']
  freightPaymentPrice: string
}

const texts = [
  'title',
  'saleUnit',
  'stock',
  'produceTime',
  'produceArea',
  'brand',
  'quality',
  'weight',
  'salePrice',
  'oriSalePrice',
] as const

/** A loaded number 0 stands for nothing. */
const textOf = (value: unknown) => (isFilled(value) ? String(value) : '')

/** Before what a listing is offered for, its seller is told what it lacks, in this order. */
export const listingRules: Rules<ListingFields> = {
  title: [required('请填写商品标题！')],
  area: [{ passes: area => isChosen(area.district), message: '请请将发货地选择完整！', required: true }],
  category: [required('请将分类选择完整！')],
  finenessId: [required('请选择成色！')],
  saleUnit: [required('请填写销售单位！')],
  stock: [required('请填写库存！'), { passes: stock => /^\d+$/.test(stock), message: '库存数量须为整数' }],
  produceTime: [required('请填写生产日期！')],
  salePrice: [required('请填写销售价格！')],
  freightPaymentPrice: [
    {
      passes: (price, { freightPaymentWay }) =>
        !is(freightPaymentWay, FreightPaymentWay.buyer) || price !== '',
      message: '请填写运费金额！',
    },
  ],
  pictures: [
    {
      passes: (pictures, { videos }) => pictures.length + videos.length > 0,
      message: '请上传商品图片！',
      required: true,
    },
  ],
  sendGoodsWay: [
    {
      passes: (way, { freightPaymentWay }) => isFilled(way) && isFilled(freightPaymentWay),
      message: '请将发货方式选择填写完整！',
      required: true,
    },
  ],
}

/** What the form begins with: nothing, or a listing that is to be changed. */
export function fieldsOf(listing?: EditedListing): ListingFields {
  const files = (listing?.goodsImgList ?? []).map((file, sort): FormFile => ({ ...file, sort }))
  const { goodsCategoryNames, goodsCategoryRank1Id, goodsCategoryRank2Id, goodsCategoryId } = listing ?? {}
  const ids = [goodsCategoryRank1Id, goodsCategoryRank2Id, goodsCategoryId].flatMap(id => id || [])
  return {
    ...(Object.fromEntries(texts.map(name => [name, textOf(listing?.[name])])) as Record<
      (typeof texts)[number],
      string
    >),
    videos: files.filter(isVideo),
    pictures: files.filter(file => !isVideo(file)),
    area: areaOf(listing),
    category: ids.length === 3 ? { ids, names: goodsCategoryNames ?? '' } : undefined,
    loadedStock: listing?.loadedStock,
    finenessId: listing?.finenessId,
    sendGoodsWay: listing?.sendGoodsWay,
    freightPaymentWay: listing?.freightPaymentWay,
    freightPaymentPrice: String(listing?.freightPaymentPrice ?? ''),
  }
}

function areaOf(listing?: EditedListing): Partial<RegionSelection> {
  if (!listing?.provinceId || !listing.cityId || !listing.countyId) return {}
  const { provinceId, provinceName, cityId, cityName, countyId, countyName } = listing
  const regions = [
    { id: provinceId, name: provinceName ?? '' },
    { id: cityId, name: cityName ?? '' },
    { id: countyId, name: countyName ?? '' },
  ]
  return regions.reduce((area, region, index) => choose(index + 1, region, area), clearFrom(1, {}))
}

const entryOf =
  (type: SecondhandGoodsMedia['type']) =>
  ({ id, accessUrl, url, sort }: FormFile, place: number): SecondhandGoodsMedia => ({
    annexId: id,
    sort: sort ?? place,
    imageUrl: accessUrl,
    type,
    url,
  })

/** What is sent: a listing that is changed travels back whole, and what the user has left alone as it came. */
export function listingBody(form: ListingFields, listing?: EditedListing): SecondhandGoodsForm {
  const { area, category, videos, pictures } = form
  const [rank1, rank2, rank3] = category?.ids ?? []
  const idOf = (level?: { id: number | '' }) => level?.id || null
  const isFree = is(form.freightPaymentWay, FreightPaymentWay.free)
  const isSameFreight = form.freightPaymentPrice === String(listing?.freightPaymentPrice ?? '')
  return {
    id: null,
    ...listing,
    ...(Object.fromEntries(
      texts.map(name => [
        name,
        listing && form[name] === textOf(listing[name]) ? listing[name] : form[name] || null,
      ]),
    ) as Pick<SecondhandGoodsForm, (typeof texts)[number]>),
    provinceId: idOf(area.province),
    provinceName: (idOf(area.province) && area.province?.name) || null,
    cityId: idOf(area.city),
    cityName: (idOf(area.city) && area.city?.name) || null,
    countyId: idOf(area.district),
    countyName: (idOf(area.district) && area.district?.name) || null,
    goodsCategoryRank1Id: rank1 ?? null,
    goodsCategoryRank2Id: rank2 ?? null,
    goodsCategoryId: rank3 ?? null,
    goodsCategoryIds: category?.ids.join(',') ?? null,
    loadedStock: form.loadedStock,
    finenessId: form.finenessId ?? null,
    sendGoodsWay: form.sendGoodsWay ?? null,
    freightPaymentWay: form.freightPaymentWay ?? null,
    freightPaymentPrice:
      isFree || !form.freightPaymentPrice
        ? null
        : isSameFreight
          ? listing!.freightPaymentPrice
          : Number(form.freightPaymentPrice),
    goodsMainImages: [...videos.map(entryOf('video')), ...pictures.map(entryOf('image'))],
  }
}

/** Something has been filled in that is worth a draft. */
export const isWorthDraft = (body: SecondhandGoodsForm) => Object.values(body).some(isFilled)
