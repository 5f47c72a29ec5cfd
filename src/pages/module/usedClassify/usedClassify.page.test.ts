/*
 * Taps through the categories of a goods list and compares the bodies of the calls that the
 * choices cause. Tapping a second-rank category just opens its third rank, so the number of calls
 * stays.
 */
import { expect, test } from 'vitest'
import { openPage, see, tap, type } from '@/testing'

test('the categories below narrow the goods down, and only a third-rank one loads them anew', async () => {
  const sandbox = await openPage({
    path: '/pages/module/usedClassify/index',
    query: { id: 10000, name: '五金工具' },
  })
  const asked = async () =>
    (await sandbox.calls({ key: 'usedHome.goodsListMain' })).map(({ body }) => {
      const { goodsCategoryRank1Id, goodsCategoryRank2Id, goodsCategoryId, words } = body as Record<
        string,
        unknown
      >
      return [goodsCategoryRank1Id, goodsCategoryRank2Id, goodsCategoryId, words]
    })
  await see(/已生产/)
  await tap('扳手')
  await expect.poll(asked).toHaveLength(2)
  await tap('测量工具')
  await tap('卷尺')
  await expect.poll(asked).toHaveLength(3)
  // A second tap on 卷尺 undoes the choice: in the fourth body 10200 and 10201 give way to empty
  // texts.
  await tap('卷尺')
  await expect.poll(asked).toHaveLength(4)
  await tap('全部分类')
  await tap('手动工具')
  await tap('锤子')
  await expect.poll(asked).toHaveLength(5)
  await type('搜索宝贝', '潜水艇')
  await tap('搜索')
  await see('该分类下没有宝贝哦~')
  const [first] = await sandbox.calls({ key: 'usedHome.goodsListMain' })
  // The id has come through the query, so it is a text, while the tapped ones are numbers.
  expect(first.body).toEqual({ goodsCategoryRank1Id: '10000' })
  expect(await asked()).toEqual([
    ['10000', undefined, undefined, undefined],
    ['10000', 10100, 10103, undefined],
    ['10000', 10200, 10201, undefined],
    ['10000', '', '', undefined],
    ['10000', 10100, 10104, undefined],
    ['10000', 10100, 10104, '潜水艇'],
  ])
})
