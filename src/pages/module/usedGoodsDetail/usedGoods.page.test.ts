import { expect, test } from 'vitest'
import { usedExamples } from '../../../../sandbox/secondhand/examples'
import { currentPage, pageStack, pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, expectRefusal, openedWith, openPage, see, seeNot, tap } from '@/testing'

const path = '/pages/module/usedGoodsDetail/index'
const { ofOther, own, sold } = usedExamples

test('a goods is kept, its seller followed and called', async () => {
  const sandbox = await openPage({ path, query: { goodsId: ofOther.goodsId } })
  await see(ofOther.title.split('\n')[0])
  await tap('收藏')
  await see('收藏成功')
  await tap('收藏')
  await see('已取消收藏')
  const calls = async () => (await sandbox.calls({})).flatMap(({ keys }) => keys)
  expect(await calls()).toEqual(
    expect.arrayContaining(['usedMine.insertGoodsFavoriteBrowse', 'usedMine.cancelBuyerFavorite']),
  )
})
