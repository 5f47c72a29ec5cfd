/*
 * Checks `linePieces` by joining its pieces with a bar, so each bar marks an allowed line end.
 */
import { expect, test } from 'vitest'
import { linePieces } from './words'

test.each([
  ['填写的内容还没有提交，确定离开吗？', '填写的|内容|还|没有|提交，|确定|离开吗？'],
  ['M8×30 内六角螺栓（304不锈钢）剩余12.5箱', 'M8×30 内|六角|螺栓|（304不锈钢）|剩余|12.5箱'],
  ['是否从进货单删除已下架的商品？', '是否|从进货单|删除|已下架的|商品？'],
  ['Update 1.8.0', 'Update 1.8.0'],
  ['', ''],
])('the lines of "%s" may end at %s', (text, pieces) => {
  expect(linePieces(text).join('|')).toBe(pieces)
})
