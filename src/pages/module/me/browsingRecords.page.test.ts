/*
 * Checks how browsing records are grouped by day, then deletes them on the real page, first by
 * ticks and then all at once.
 */
import { expect, test } from 'vitest'
import { openPage, scrollToEnd, see, seeNot, tap } from '@/testing'
import { dateList } from '@/components/footprints/dateList'
import type { FootprintGoodsRow } from '@/api/records/favourite'

test('the records of a day stand together, also when they come over two pages', () => {
  const row = (id: number, updateDate: string) => ({ id, updateDate }) as FootprintGoodsRow
  // Ids 1 and 3 share a date although 2 stands between them; a day keeps the place where it first
  // came up.
  const days = dateList([row(1, '02'), row(2, '01'), row(3, '02'), row(4, '01')])
  expect(days.map(({ date, subset }) => [date, ...subset.map(({ id }) => id)])).toEqual([
    ['02', 1, 3],
    ['01', 2, 4],
  ])
})

test('records are deleted by ticks, and all at once after a question', async () => {
  const sandbox = await openPage('/pages/module/me/browsing-records')
  const rows = () => document.querySelectorAll('.footprint').length
  await expect.poll(rows).toBe(10)
  scrollToEnd()
  await expect.poll(rows).toBe(20)

  await tap('编辑')
  await tap('删除')
  await see('未选择任何记录')
  await tap('全选')
  await tap('删除')
  await see('删除成功')
  // Ten rows are there after the ticked ones are gone, which leaves something for 清空 to clear.
  await expect.poll(rows).toBe(10)
  await see('完成')

  await tap('清空')
  await tap('取消')
  // The refused attempt must leave the question open, so the second 确定 works without another tap
  // on 清空.
  await sandbox.fail({ key: 'bill.clear', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('清空')
  await tap('确定')
  await see('系统繁忙')
  await see('确定清空浏览记录')
  await tap('确定')
  await see('还没有浏览记录')
  await seeNot('确定清空浏览记录')
})
