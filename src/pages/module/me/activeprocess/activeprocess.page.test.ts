/*
 * Walks through the activity centre: the activity asked for in the query, its details and rules,
 * the history by month, the way home, and what is left once no activity runs.
 */
import { expect, test, vi } from 'vitest'
import { back } from '@/shell'
import { currentPath, openPage, pullDown, see, seeNot, tap } from '@/testing'

const centre = '/pages/module/me/activeprocess/activeprocess'

test('the activity centre shows the wanted activity, its details, its rules and earlier months', async () => {
  const scroll = vi.spyOn(Element.prototype, 'scrollIntoView')
  await openPage({ path: centre, query: { activityId: 762 } })
  await see('五金工具节')
  // The context of a mock call is its `this`, here the element that was scrolled into view. It has
  // to be the activity with the wanted id.
  await vi.waitFor(() => expect((scroll.mock.contexts[0] as Element).textContent).toContain('五金工具节'))

  await tap('详情')
  await see(/^距离活动结束：\d\d天\d\d时\d\d分$/)
  await see('满1000送100Kelbo')
  await tap('规则')
  await see('三、活动内容')
  await back()
  await back()
  await tap('历史记录')
  await see('进行中')
  await tap(/^\d+年\d+月$/)
  await see('确定')
  await back()
  await back()
})

test('what is missing leads home, and back again', async () => {
  await openPage(centre)
  await tap('详情')
  await tap('去完成')
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})

test('without activities there is nothing of them on the own page', async () => {
  const sandbox = await openPage('/pages/module/me/me')
  await tap('查看更多活动进度')
  await expect.poll(currentPath).toBe(centre)
  await back()
  // Sixty days on, the sandbox has no running activity left; the page only learns of it by the
  // pull-down.
  await sandbox.moveTime({ days: 60 })
  pullDown()
  await seeNot('老板，您已累计进货')
  await tap('活动中心')
  await see('还没有活动哦')
})
