import { expect, test } from 'vitest'
import { pushPage } from '@/shell'
import { addPhoto, currentPath, openPage, see, tap, type } from '@/testing'

test('what is said of a search is sent with its words, and thanked for', async () => {
  const sandbox = await openPage('/pages/system/about')
  await pushPage({ path: '/pages/module/recommend/search-feedback', query: { searchWords: '冲击钻 20V' } })
  await see('冲击钻 20V')
  await addPhoto('添加图片')
  await see('查看图片')
  await tap('返回')
  await tap('继续填写')
  await type('反馈内容', '没有20V的')
  await tap('提交')
  await see('感谢您的反馈，对于您提出的问题我们将尽快解决')
  const [{ content }] = await sandbox.reports({ type: 'searchFeedback' })
  expect(content).toEqual({
    searchwords: '冲击钻 20V',
    feedbackContent: '没有20V的',
    feedbackAnnexIds: [expect.any(Number)],
  })
  await tap('好的')
  await expect.poll(currentPath).toBe('/pages/system/about')
})
