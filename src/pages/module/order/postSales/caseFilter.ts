import type { AftersalesFilter } from '@/api/records/aftersales'
import { textFilter, textGroup } from '@/components/browse/filters'

/** What the list of after-sales cases can be narrowed down by, beside their states. */
export const caseFilter = textFilter<keyof AftersalesFilter>([
  { label: '时间范围', dates: ['createTimeStart', 'createTimeEnd'] },
  { label: '售后类型', choices: { field: 'aftersalesType', taps: 'clears' } },
  textGroup('商品名称', 'goodsTitle'),
  textGroup('货号', 'goodsSpuCode', '商品货号'),
  textGroup('订单编号', 'orderNo'),
  textGroup('售后单号', 'orderAftersalesNo'),
  textGroup('服务中心', 'serviceProviderName', '服务中心名称'),
])
