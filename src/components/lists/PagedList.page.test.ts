/*
 * Checks the life of a `PagedList` on a page: the first request, further pages near the end,
 * retries, reloads, empty lists and what is announced to listeners. Most tests draw lists of the
 * sandbox's goods in pages of five, where every row is the same text, so counting that text tells
 * how many pages have arrived. The sandbox's record of calls shows what was asked for, also where
 * nothing should have been.
 */
import { screen } from '@testing-library/dom'
import { expect, onTestFinished, test, vi } from 'vitest'
import { h, ref, type Component } from 'vue'
import { $http } from '@/norvane-df/request'
import { useList, type List } from '@/norvane-df/useList'
import { back, onShow, pushPage } from '@/shell'
import { openSample, pullDown, scrollToEnd, see, tap } from '@/testing'
import { tellDrawn } from './drawing'
import PagedList from './PagedList.vue'

/**
 * `slots` comes last, so a test can replace the default row as well as add to it.
 */
const draw = <Row>(list: List<Row>, slots = {}) =>
  h(PagedList as Component, { list, empty: '没有商品' }, { default: () => h('p', '商品'), ...slots })

const newGoods = () => useList(page => $http('newGoods.getListByCondition', page), { pageSize: 5 })
const cheaperGoods = () => useList(page => $http('depreciate.getListByCondition', page), { pageSize: 5 })

/**
 * Counts rows in hidden elements too, since the query goes by text and not by visibility.
 */
const expectRows = (count: number) => expect.poll(() => screen.queryAllByText('商品').length).toBe(count)

test('goes on near the end of the page, and after a failure when the user wants it', async () => {
  const sandbox = await openSample(() => {
    const list = newGoods()
    return () => [draw(list)]
  })
  await expectRows(5)
  scrollToEnd()
  await expectRows(10)

  await sandbox.fail({ key: 'newGoods.getListByCondition', how: 'code -1', times: 1 })
  scrollToEnd()
  await see('加载失败，点击重试')
  scrollToEnd()
  // Pages 1 and 2 and the failed page 3 make three calls; the scroll after the failure must not
  // add a fourth.
  expect(await sandbox.calls({ key: 'newGoods.getListByCondition' })).toHaveLength(3)
  await tap('加载失败，点击重试')
  await expectRows(15)
})

test('asks for no further page before the last one is drawn, and then by itself', async () => {
  const isDrawn = ref(false)
  const Columns = {
    setup() {
      // Has to run in setup, where `inject` finds the set that the list above provides.
      tellDrawn(() => isDrawn.value)
      return () => h('p', '商品')
    },
  }
  const sandbox = await openSample(() => {
    const list = newGoods()
    return () => [draw(list, { all: () => h(Columns) })]
  })
  const pages = async () =>
    (await sandbox.calls({ key: 'newGoods.getListByCondition' })).map(({ query }) => Number(query.pageNum))
  await see('点击加载更多')
  scrollToEnd()
  // Whatever the list has asked for has arrived before this.
  await $http('newGoods.getListByCondition', { pageNum: 9, pageSize: 5 })
  // Page 9 is the test's own call. Since page 2 isn't among the calls, the scroll has asked for
  // nothing.
  expect(await pages()).toEqual([1, 9])
  isDrawn.value = true
  // No scroll comes before this: the drawn rows alone must set off page 2.
  await expect.poll(pages).toEqual([1, 9, 2])
})

test('asks for the first page once, also where the page reloads it on every show', async () => {
  const sandbox = await openSample(() => {
    const [kept, renewed] = [newGoods(), cheaperGoods()]
    onShow(renewed.reload)
    return () => [draw(kept), draw(renewed)]
  })
  const calls = async () => [
    (await sandbox.calls({ key: 'newGoods.getListByCondition' })).length,
    (await sandbox.calls({ key: 'depreciate.getListByCondition' })).length,
  ]
  await expectRows(10)
  // The first show and the list's own first request must not add up to two for `renewed`.
  expect(await calls()).toEqual([1, 1])
  await pushPage('/pages/system/system')
  await back()
  await expect.poll(calls).toEqual([1, 2])
})

test('fills the page, also where the first rows are there before', async () => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      private timer?: ReturnType<typeof setTimeout>
      constructor(private readonly tell: (entries: { isIntersecting: boolean }[]) => void) {}
      /**
       * Reports once for each `observe`, always as in sight, and later than the call itself, as a
       * browser does.
       */
      observe = () => void (this.timer = setTimeout(() => this.tell([{ isIntersecting: true }])))
      disconnect = () => clearTimeout(this.timer)
    },
  )
  onTestFinished(() => void vi.unstubAllGlobals())
  const shown = ref(false)
  await openSample(() => {
    const list = newGoods()
    // The list is drawn only after its first rows have come, so it can't count on their arrival to
    // get going.
    void list.reload().then(() => (shown.value = true))
    return () => (shown.value ? [draw(list)] : [])
  })
  // More than ten rows of five a page means that at least a third page was fetched without any
  // scrolling.
  await vi.waitFor(() => expect(screen.queryAllByText('商品').length).toBeGreaterThan(10))
})

test('rests in a tab that is not chosen', async () => {
  const tab = ref(0)
  const sandbox = await openSample(() => {
    const lists = [newGoods(), cheaperGoods()]
    return () =>
      lists.map((list, index) =>
        h('div', { style: { display: index === tab.value ? '' : 'none' } }, [draw(list)]),
      )
  })
  // Both lists load their first page, the hidden one as well: 5 + 5.
  await expectRows(10)
  tab.value = 1
  await see('商品')
  scrollToEnd()
  // Only the chosen list goes on, 5 + 10, and the pull below takes it back to its first page, 5 +
  // 5.
  await expectRows(15)
  pullDown()
  await expectRows(10)
  expect(await sandbox.calls({ key: 'newGoods.getListByCondition' })).toHaveLength(1)
})

test('says that there is nothing, and what to do about it', async () => {
  const shop = vi.fn<() => void>()
  await openSample(() => {
    const list = useList(async () => ({ rows: [], lastPage: true }))
    return () => [draw(list, { empty: () => h('button', { onClick: shop }, '去逛逛') })]
  })
  await see('没有商品')
  await tap('去逛逛')
  expect(shop).toHaveBeenCalledOnce()
})

test('a reload that has failed is made up for when the page shows again, or when the user wants it', async () => {
  let list!: ReturnType<typeof newGoods>
  const sandbox = await openSample(() => {
    list = newGoods()
    return () => [draw(list)]
  })
  await expectRows(5)
  await pushPage('/pages/system/system')
  await sandbox.fail({ key: 'newGoods.getListByCondition', how: 'code -1', times: 1 })
  // The reload rejects for its caller, while the rows already there stay and `outdated` remembers
  // that they need renewing.
  await expect(list.reload()).rejects.toThrow()
  await expectRows(5)
  await back()
  await expect.poll(() => list.outdated).toBe(false)

  // Only one failure is set, so the pull uses it up and the tap succeeds.
  await sandbox.fail({ key: 'newGoods.getListByCondition', how: 'code -1', times: 1 })
  pullDown()
  await tap('加载失败，点击重试')
  await expect.poll(() => list.outdated).toBe(false)
  await expectRows(5)
})

test('whoever listens is told when other rows are found, but not of the first', async () => {
  const words = ref('')
  await openSample(() => {
    const list = useList((page, query) => $http('index.getGoodsByRank2', { ...page, ...query }), {
      key: 'goodsId',
      // A function, so that the words can be read anew for each request instead of once in setup.
      query: () => ({ words: words.value }),
    })
    return () => [draw(list), h('button', { onClick: () => list.reload() }, '搜索')]
  })
  await see('商品')
  const told = () => screen.getAllByRole('status').map(({ textContent }) => textContent)
  await tap('搜索')
  expect(told().join('')).toBe('')
  words.value = '螺丝'
  await tap('搜索')
  await expect.poll(told).toContain('列表已更新')
  // With no rows found, the text for an empty list is announced instead of the one for an update.
  words.value = '这个词什么也找不到'
  await tap('搜索')
  await expect.poll(told).toContain('没有商品')
})
