/*
 * Follows a link from the launch arguments to its page above the home page. Each test starts with
 * an open home page, a signed-in and approved buyer and a waiting link to goods item 12, then
 * changes one of these. The handler runs unawaited while the faked clock is moved, and the page
 * stack tells what has opened.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { manifest } from '@/manifest'
import { getAuth } from '@/norvane-df/attestation'
import { useExtStore } from '@/norvane-df/store'
import { setToken } from '@/norvane-df/token'
import { dismissDialog, launch, pageStack, relaunch, showModal } from '@/shell'
import { setManifest } from '@/shell/table'
import { handlerSchema } from './handle-schema'

vi.mock('@/norvane-df/attestation', () => ({ getAuth: vi.fn<() => Promise<boolean>>() }))

const goodsLink = (id: number) => `dazurizorevaze://goods-detail?id=${id}&spuCode=AB`

const stack = () =>
  pageStack.map(({ row, query }) => row.path.split('/').at(-1) + ((query as { id?: string }).id ?? ''))

beforeEach(async () => {
  setActivePinia(createPinia())
  setManifest({ ...manifest, componentAt: async () => ({ default: {} }) })
  // Comes before the clock is faked, so the home page opens in real time.
  await relaunch('/pages/module/index/index', { force: true })
  setToken('token')
  vi.mocked(getAuth).mockResolvedValue(true)
  useExtStore().SET_LOAD_INDEX_PAGE_SUCCESS(true)
  Object.assign(launch, { source: 'scheme', arguments: goodsLink(12) })
  vi.useFakeTimers()
})

afterEach(() => {
  vi.useRealTimers()
  localStorage.clear()
})

test('a link opens its page above the home page, once', async () => {
  const ext = useExtStore()
  void handlerSchema()
  await vi.advanceTimersByTimeAsync(700)
  expect(stack()).toEqual(['index'])
  // The link is taken out before its page opens, so the second call finds nothing and the page
  // isn't opened twice.
  expect(launch.arguments).toBe('')
  void handlerSchema()
  await vi.advanceTimersByTimeAsync(300)
  expect(stack()).toEqual(['index', 'goods-detail12'])
  expect(ext.schemeIndexCloseVozuved).toBe(true)
  await vi.advanceTimersByTimeAsync(2000)
  expect(ext.schemeIndexCloseVozuved).toBe(false)
  expect(stack()).toHaveLength(2)
})

test('a link to another goods item opens above an open one', async () => {
  void handlerSchema()
  await vi.advanceTimersByTimeAsync(1000)
  launch.arguments = goodsLink(13)
  void handlerSchema()
  await vi.advanceTimersByTimeAsync(1000)
  expect(stack()).toEqual(['index', 'goods-detail12', 'goods-detail13'])
})

test('a link to another live show takes the place of the one that is open', async () => {
  const rooms = new Set<number>()
  for (const id of [3, 4]) {
    launch.arguments = `dazurizorevaze://live?id=${id}`
    void handlerSchema()
    await vi.advanceTimersByTimeAsync(1000)
    expect(stack()).toEqual(['index', 'live'])
    // The stack looks the same both times; two different ids prove that the room was opened anew.
    rooms.add(pageStack[1].id)
  }
  expect(rooms.size).toBe(2)
})

test('a link waits until the open page lets it go on, and closes what is asked there', async () => {
  let isFree = false
  // The hook keeps the home page from being left, even for 9 seconds. Once it gives way, the link
  // goes on within 200 ms, and the open question is answered with false.
  pageStack[0].hooks.beforeLeave.add(() => isFree)
  const answer = showModal({ content: '是否删除？' })
  void handlerSchema()
  await vi.advanceTimersByTimeAsync(9000)
  expect(stack()).toEqual(['index'])
  isFree = true
  await vi.advanceTimersByTimeAsync(200)
  expect(stack()).toEqual(['index', 'goods-detail12'])
  expect(await answer).toBe(false)
})

test("a link whose page can't be loaded is tried once, and leaves alone what is asked then", async () => {
  const load = vi.fn<() => Promise<never>>().mockRejectedValue(new Error('gone'))
  setManifest({ ...manifest, componentAt: load })
  void handlerSchema()
  await vi.waitFor(() => expect(load).toHaveBeenCalledOnce())
  const answer = showModal({ content: '重新打开？' })
  await vi.advanceTimersByTimeAsync(6000)
  expect(load).toHaveBeenCalledOnce()
  // True means the question was still open, so the failed link had not closed it.
  expect(dismissDialog()).toBe(true)
  await answer
})

test('a link waits 5 seconds for the home page', async () => {
  const ext = useExtStore()
  ext.SET_LOAD_INDEX_PAGE_SUCCESS(false)
  void handlerSchema()
  // The home page reports after 4 seconds, within the limit, and the link opens. The second time
  // it reports after 6 seconds, and the stack stays at two pages.
  await vi.advanceTimersByTimeAsync(4000)
  ext.SET_LOAD_INDEX_PAGE_SUCCESS(true)
  await vi.advanceTimersByTimeAsync(100)
  expect(stack()).toEqual(['index', 'goods-detail12'])

  ext.SET_LOAD_INDEX_PAGE_SUCCESS(false)
  launch.arguments = 'dazurizorevaze://live?id=3'
  void handlerSchema()
  await vi.advanceTimersByTimeAsync(6000)
  ext.SET_LOAD_INDEX_PAGE_SUCCESS(true)
  await vi.advanceTimersByTimeAsync(1000)
  expect(stack()).toHaveLength(2)
  // The store already has the number of the show although its page didn't open. It is a string
  // here, as it comes from the link.
  expect(ext.liveSellerInfo.activityId).toBe('3')
})

// The last column is what remains of the link: it stays for a buyer who still has to sign in or be
// approved, and is cleared when the app was opened by its icon.
test.each<[string, () => void, string]>([
  ['a buyer who is not signed in', () => localStorage.clear(), goodsLink(12)],
  ['a buyer under review', () => vi.mocked(getAuth).mockResolvedValue(false), goodsLink(12)],
  ['an app that was opened by its icon', () => (launch.source = 'default'), ''],
])('%s sees no page of a link', async (_, arrange, left) => {
  arrange()
  void handlerSchema()
  await vi.advanceTimersByTimeAsync(7000)
  expect(stack()).toEqual(['index'])
  expect(launch.arguments).toBe(left)
})
