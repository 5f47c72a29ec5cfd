/*
 * Tests when the values of the filter drawer reach the list's filter: at once, on the confirm
 * button, or not at all. `openDrawer` plays the list, holding the filter and the brands on offer,
 * and takes over each update that the drawer sends. The tests differ by form, as goods, single
 * brand and text filters each commit in their own way. The last one calls `choose` and
 * `chooseDates` without a drawer.
 */
import { h, reactive, ref, type Component } from 'vue'
import { expect, test, vi } from 'vitest'
import { pressBackKey } from '@/shell/pages'
import { openSample, see, seeNot, tap, type } from '@/testing'
import FilterDrawer from './FilterDrawer.vue'
import {
  brandFilter,
  choose,
  chooseDates,
  goodsFilter,
  textFilter,
  textGroup,
  type FilterForm,
  type FilterGroup,
} from './filters'

/** Opens a drawer from a button, and gives what the list is filtered by. */
async function openDrawer<Filter extends object>(form: FilterForm<Filter>) {
  // The filter is a copy, so that `form.empty` stays unchanged for comparison. `host` is reactive,
  // so that changing `brands` later redraws the choices.
  const host = reactive({ filter: { ...form.empty }, brands: ['得力', '世达'] })
  const confirm = vi.fn<() => void>()
  await openSample(() => {
    const show = ref(false)
    return () => [
      h('button', { onClick: () => (show.value = true) }, '打开'),
      h(FilterDrawer as Component, {
        form,
        show: show.value,
        'onUpdate:show': (open: boolean) => (show.value = open),
        modelValue: host.filter,
        'onUpdate:modelValue': (filter: Filter) => Object.assign(host, { filter }),
        options: { brandList: host.brands.map(name => ({ id: name, name })) },
        onConfirm: confirm,
      }),
    ]
  })
  await tap('打开')
  return { host, confirm }
}

/**
 * Leaves the drawer without confirming, and waits until it is gone so that the next opening starts
 * anew.
 */
const close = async () => {
  await pressBackKey()
  await seeNot('全部筛选')
}

test('typed values count at once, ticks wait for the button and for their choices', async () => {
  const { host, confirm } = await openDrawer(goodsFilter)
  await type('最低价', '10')
  await tap('得力')
  await close()
  // The price was passed on while typing, but the ticked brand was not.
  expect(host.filter).toMatchObject({ minSalePrice: '10', brandList: [] })

  await tap('打开')
  await tap('世达')
  await type('最高价', '9.5')
  await tap('确定')
  await see('最低价不能高于最高价')
  await close()
  // 10 is above 9.5, so the button refuses, and closing then drops both prices instead of keeping
  // an impossible range.
  expect(host.filter).toMatchObject({ minSalePrice: null, maxSalePrice: null })

  await tap('打开')
  await type('最低价', '10')
  await tap('确定')
  // Both ticks, made in two earlier openings, survived the closing. `confirm` was called once, as
  // the refused attempt did not count.
  expect(host.filter).toMatchObject({ minSalePrice: '10', brandList: ['得力', '世达'] })
  expect(confirm).toHaveBeenCalledOnce()

  host.brands = ['得力', '史丹利']
  await tap('打开')
  await tap('史丹利')
  await tap('确定')
  // New brands on offer discard the old ticks, even that of 得力, which is still among them.
  expect(host.filter.brandList).toEqual(['史丹利'])

  await tap('打开')
  await tap('重置')
  // Resetting clears the price at once, while the brands wait for the button like other ticks.
  expect(host.filter).toMatchObject({ minSalePrice: null, brandList: ['史丹利'] })
  await tap('确定')
  expect(host.filter).toEqual(goodsFilter.empty)
})

test('one brand counts at once, until all is reset', async () => {
  const { host } = await openDrawer(brandFilter)
  await tap('得力')
  await tap('得力')
  // Here the field holds one value instead of a list, and a second tap keeps it.
  expect(host.filter.brandList).toBe('得力')
  await tap('重置')
  expect(host.filter.brandList).toBeNull()
})

const time: FilterGroup<'time' | 'from' | 'to'> = {
  label: '时间',
  choices: { field: 'time', taps: 'keeps', options: [{ id: '7', name: '近7天' }] },
  dates: ['from', 'to'],
}

test('a filter of texts starts again from the one in use', async () => {
  const form = textFilter([time, textGroup<'time' | 'from' | 'to' | 'title'>('商品名称', 'title')])
  const { host } = await openDrawer(form)
  await type('请输入商品名称', ' 冲击钻 ')
  await tap('近7天')
  await tap('确定')
  // The spaces around the typed text are trimmed on confirming.
  const inUse = { ...form.empty, title: '冲击钻', time: '7' }
  expect(host.filter).toEqual(inUse)

  await tap('打开')
  await tap('重置')
  await close()
  // A reset that is not confirmed changes nothing, and the next opening shows the values in use
  // again.
  expect(host.filter).toEqual(inUse)
  await tap('打开')
  expect(await see('请输入商品名称')).toHaveProperty('value', '冲击钻')
})

test('choices of a time and dates exclude each other, and a second tap clears or keeps', () => {
  const kind: FilterGroup = { label: '类型', choices: { field: 'kind', taps: 'clears' } }
  // The result also empties the dates of the group, so that merging it into a filter leaves one
  // kind of time set.
  expect(choose(time, { time: '7' }, '7')).toEqual({ time: '7', from: '', to: '' })
  expect(chooseDates(time, ['2024-03-01', ''])).toEqual({ time: '', from: '2024-03-01', to: '' })
  expect(choose(kind, { kind: '' }, '2')).toEqual({ kind: '2' })
  expect(choose(kind, { kind: '2' }, '2')).toEqual({ kind: '' })
})
