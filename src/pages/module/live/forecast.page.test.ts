/*
 * Opens the forecast of a show in the sandbox and follows it to the room or to the end page. The
 * tests that move the show wait for the page's listener first, and then watch the path. Those of
 * the count-down pass a begin date in the query, and once the seconds that are left, and read the
 * text that is drawn.
 */
import '@/norvane-df/utils/im/testWorker'
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { useExtStore } from '@/norvane-df/store'
import { pushPage, back } from '@/shell'
import { currentPath, openPage, see, seeNot } from '@/testing'

const hour = 3_600_000

const open = (query: object) => openPage({ path: '/pages/module/live/forecast', query } as never)

/** As the back end writes it. */
const written = (time: number) => dayjs(time).format('YYYY-MM-DD HH:mm:ss')

test('the room takes the place of the forecast once the show starts, also when something covers it then', async () => {
  const sandbox = await open({ activityId: 902, avatar: '/a.png', activityDescription: '新品首发' })
  await see('新品首发')
  // A start that is told before the page listens could pass unheard.
  await expect.poll(() => sandbox.listeners({ activityId: 902 })).toBe(1)
  await pushPage('/pages/module/me/address/address')
  // With another show in the store, the last check proves that 902 has been written over it.
  useExtStore().STE_LIVE_SELLERINFO({ activityId: 901 })
  await sandbox.moveShow({ activityId: 902, move: 'start' })
  await expect.poll(() => sandbox.listeners({ activityId: 902 })).toBe(1)
  expect(currentPath()).toBe('/pages/module/me/address/address')
  await back()
  await expect.poll(currentPath).toBe('/pages/module/live/live')
  expect(useExtStore().liveSellerInfo).toMatchObject({ activityId: '902', avatar: '/a.png' })
})

test.each<['start' | 'end', string]>([
  ['start', '/pages/module/live/live'],
  ['end', '/pages/module/live/end'],
])('a show that has come to its %s during a lost connection leads on after it', async (move, path) => {
  const sandbox = await open({ activityId: 902 })
  await expect.poll(() => sandbox.listeners({ activityId: 902 })).toBe(1)
  await sandbox.dropConnections()
  await sandbox.moveShow({ activityId: 902, move: 'start' })
  if (move === 'end') await sandbox.moveShow({ activityId: 902, move })
  await expect.poll(currentPath).toBe(path)
})

// 26 hours are one day and two hours, but a moment passes before the text is read, so 01 fits as
// well as 02. A beginning in the past stays at zero.
test.each([
  [26 * hour, /剩01天0[12]时/],
  [5 * 60_000, /剩00时0[45]分/],
  [-hour, '剩00时00分00秒'],
])('a show that begins in %i ms', async (ahead, text) => {
  await open({ activityId: 902, activityBeginDate: written(Date.now() + ahead) })
  await see(text)
})

test('the count-down holds on a phone whose clock is an hour slow', async () => {
  // By the phone's clock the show is 65 minutes away. The 300 seconds must win, which leaves 05 or
  // 04 minutes.
  const countDownSeconds = 5 * 60_000
  await open({ activityBeginDate: written(Date.now() + hour + countDownSeconds), countDownSeconds })
  await see(/剩00时0[45]分/)
})

test('without a show it asks for nothing', async () => {
  const sandbox = await open({})
  await see('五金Quellan官方平台')
  await seeNot('直播商品预告')
  expect(await sandbox.calls({ key: 'live.getMessageToken' })).toEqual([])
})
