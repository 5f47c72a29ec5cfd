/*
 * Checks what `Loaded` and `PagedList` put on the page while the calls behind `useLoad` and
 * `useList` fail, overlap or are repeated. Each test opens a sample page whose setup creates the
 * loads, then acts as the user would and looks for texts. Where a test has to call a load itself,
 * setup hands it to a variable outside. Failures come from the sandbox in the first test, later
 * from a thrown `unreachable` or a null answer.
 */
import { expect, test } from 'vitest'
import { h, type Component } from 'vue'
import { $http } from '@/norvane-df/request'
import { unreachable } from '@/norvane-df/request/failures'
import { useList } from '@/norvane-df/useList'
import { useLoad, type Load } from '@/norvane-df/useLoad'
import { back, onShow, pushPage } from '@/shell'
import { openSample, pullDown, see, seeNot, tap } from '@/testing'
import { joinFailures } from './jointFailure'
import Loaded from './Loaded.vue'
import PagedList from './PagedList.vue'

const draw = (load: Load<string>) =>
  h(Loaded as Component, { load }, { default: ({ content }: { content: string }) => h('p', content) })

test('what has failed is offered again; what is there stays when it can not be renewed', async () => {
  const key = 'system.getUserAgreement'
  let agreement!: Load<string>
  const sandbox = await openSample(() => {
    agreement = useLoad(async () => (await $http(key)).data.name)
    // The first show falls together with the load's own first call; the count below holds them to
    // a single request.
    onShow(agreement.reload)
    return () => [draw(agreement)]
  })
  const name = await see(/协议/)
  expect(await sandbox.calls({ key })).toHaveLength(1)

  // The two failures are used up by the two pulls below, so the tap on the button gets an answer
  // again.
  await sandbox.fail({ key, how: 'code -1', msg: '系统繁忙', times: 2 })
  pullDown()
  await see('系统繁忙')
  await see(name.textContent)

  // With no content left to keep, the next failure has to take its place instead of standing
  // beside it.
  agreement.content = undefined
  pullDown()
  // The back end could be reached, so the network isn't blamed.
  await see('系统繁忙', '.empty *')
  await tap('重新加载')
  await see(name.textContent)
})

test('one tap asks again for all that has failed, each once', async () => {
  const asked: string[] = []
  let isOnline = false
  const ask = (what: string) => async () => {
    asked.push(what)
    if (!isOnline) throw unreachable
    return what
  }
  await openSample(() => {
    const [banner, categories] = [useLoad(ask('横幅')), useLoad(ask('分类'))]
    const goods = useList(async () => ({ rows: [{ id: await ask('商品')() }], lastPage: true }))
    // The banner is drawn bare, without a button of its own, so only a tap on another part's
    // failure can bring it back.
    return () => [
      h('p', banner.content),
      draw(categories),
      h(PagedList as Component, { list: goods }, { default: () => h('p', '锤子') }),
    ]
  })
  await see('加载失败，点击重试')
  // Reading empties the log, so that the comparison at the end sees the retries alone.
  await expect.poll(() => asked.splice(0)).toHaveLength(3)
  isOnline = true
  await tap('加载失败，点击重试')
  for (const text of ['横幅', '分类', '锤子']) await see(text)
  expect(asked.sort()).toEqual(['商品', '分类', '横幅'].sort())
})

test('a record that is not there is told as a failure', async () => {
  await openSample(() => {
    const goods = useLoad(async () => null as unknown as string)
    return () => [draw(goods)]
  })
  await see('加载失败，点击重试')
})

test('a call with values waits for them, and only the answer to the latest ones counts', async () => {
  // Holds the resolver of each call under its id, which lets the test answer in whatever order it
  // likes.
  const answers: Record<string, (text: string) => void> = {}
  let goods!: Load<string, [id: string]>
  await openSample(() => {
    goods = useLoad((id: string) => new Promise<string>(resolve => (answers[id] = resolve)))
    return () => [draw(goods)]
  })
  await see('正在加载…')
  expect(answers).toEqual({})

  const first = goods.load('锤子')
  const second = goods.load('钳子')
  answers.钳子('两把钳子')
  await second
  // The older call is answered last; were the latest answer to arrive simply shown, 一把锤子 would
  // replace the right text.
  answers.锤子('一把锤子')
  await first
  await see('两把钳子')

  // Nobody answers this call or the next, so neither is awaited. A reload keeps the old content
  // meanwhile, but a load with other values drops it at once.
  void goods.reload()
  await see('两把钳子')
  void goods.load('锯子')
  await seeNot('两把钳子')
})

test('what could not be renewed is renewed when the page shows again, whichever call has failed last', async () => {
  let version = 0
  let load!: Load<string>
  let failEarlier = () => {}
  await openSample(() => {
    load = useLoad(async () => {
      // Call 1 succeeds, call 2 hangs until `failEarlier`, call 3 fails at once and call 4
      // succeeds. So the later call fails first and the earlier one last, and 第4版 proves a single
      // renewal on return.
      version += 1
      if (version === 2) await new Promise((_, reject) => (failEarlier = () => reject(unreachable)))
      if (version === 3) throw unreachable
      return `第${version}版`
    })
    return () => [draw(load)]
  })
  await see('第1版')
  const earlier = load.reload()
  await expect(load.reload()).rejects.toBe(unreachable)
  failEarlier()
  await expect(earlier).rejects.toBe(unreachable)
  await see('第1版')
  await pushPage('/pages/system/system')
  await back()
  await see('第4版')
})

test('when all parts of a page have failed, one of them tells it', async () => {
  const failing = new Set(['横幅', '商品'])
  const ask = (what: string) => async () => {
    if (failing.has(what)) throw unreachable
    return what
  }
  await openSample(() => {
    // `provide` reaches only components below, so this belongs in the setup of the page that holds
    // both parts.
    joinFailures(2)
    const banner = useLoad(ask('横幅'))
    const goods = useList(async () => ({ rows: [{ id: await ask('商品')() }], lastPage: true }))
    return () => [
      h(Loaded as Component, { load: banner, part: true }, { default: () => h('p', '横幅') }),
      h(PagedList as Component, { list: goods, empty: '' }, { default: () => h('p', '商品') }),
    ]
  })
  const failures = () => document.querySelectorAll('.load-more.failed, .empty').length
  await see('重新加载')
  expect(failures()).toBe(1)

  // Now one part of two fails, fewer than `joinFailures` was given, so the list has to tell its
  // failure itself.
  failing.delete('横幅')
  await tap('重新加载')
  await see('横幅')
  await see('加载失败，点击重试')
  expect(failures()).toBe(1)

  failing.clear()
  await tap('加载失败，点击重试')
  await see('商品')
  expect(failures()).toBe(0)
})
