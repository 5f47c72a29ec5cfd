import { h } from 'vue'
import { test } from 'vitest'
import { openSample, see, seeNot, tap } from '@/testing'
import DfUploadMultiple from './df-upload-multiple.vue'

test.each([
  ['image', '从相册选择', '选择视频'],
  ['video', '选择视频', '从相册选择'],
] as const)('a list of the kind "%s" offers "%s"', async (accept, offered, other) => {
  await openSample(() => () => [h(DfUploadMultiple, { accept })])
  await tap('添加图片')
  await see(offered)
  await seeNot(other)
})
