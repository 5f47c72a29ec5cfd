/*
 * Shows that the list depends on customParameterList in getList: without it nothing is listed,
 * though parList is the same both times.
 */
import { h } from 'vue'
import { test } from 'vitest'
import { openSample, see, seeNot } from '@/testing'
import DfGoodsparameter from './df-goodsparameter.vue'

const parList = [{ key: '材质', value: '铬钒钢' }]

test('the parameters of a goods are listed, unless it has none', async () => {
  await openSample(() => () => [h(DfGoodsparameter, { parList, getList: { customParameterList: parList } })])
  await see('铬钒钢')
  await openSample(() => () => [h(DfGoodsparameter, { parList, getList: {} })])
  await see('参数')
  await seeNot('铬钒钢')
})
