/*
 * Filters the list of log-ins by state, time and account, and reads the queries sent to the back
 * end to see which filters hold together and which are dropped.
 */
import { expect, test } from 'vitest'
import { pressBackKey } from '@/shell/pages'
import { openPage, see, seeNot, tap, type } from '@/testing'

test('log-ins are narrowed down by what was unusual, until the sheet is closed without a choice', async () => {
  const sandbox = await openPage('/pages/system/security')
  const searches = async () => (await sandbox.calls({ key: 'system.currentUser' })).map(({ query }) => query)
  const last = async () => (await searches()).at(-1)
  const firstPage = { pageNum: '1', pageSize: '10' }
  await see('正常登录')
  await tap('筛选')
  ;(await see('地址异常', 'button')).click()
  await tap('起始时间')
  ;(await see('确定', '.van-picker__confirm')).click()
  await see(/^\d{4}-\d\d-\d\d \d\d:\d\d$/, 'button')
  await tap('确定')
  await expect.poll(last).toEqual({
    ...firstPage,
    status: '0',
    accessTimeStart: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d$/),
  })

  await type('请输入要查询的账号', '138')
  await tap('搜索')
  await expect.poll(last).toMatchObject({ userName: '138', status: '0' })

  await tap('筛选')
  await see('起始时间')
  await tap('重置')
  // Three so far: on opening, on confirming the sheet and on searching the account. The reset
  // alone sends none.
  expect(await searches()).toHaveLength(3)
  await pressBackKey()
  // Closing the sheet sends the search without state and time, while the account typed outside it
  // stays.
  await expect.poll(last).toEqual({ ...firstPage, userName: '138' })
  await seeNot('登录筛选')
})
