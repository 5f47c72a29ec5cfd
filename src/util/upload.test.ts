import { expect, test, vi } from 'vitest'
import { chooseFiles } from '@/shell'
import { feedback } from '@/shell/feedback'
import { readReply } from '@/norvane-df/request/upload'
import { choosePicture } from './upload'

vi.mock('@/shell', { spy: true })

const annex = { id: 7, url: '/uploads/7.png' }

test.each([
  [200, { code: 1, msg: '', data: annex }, { code: 1, msg: '', data: annex }],
  [200, { code: '1', data: annex }, { code: 1, msg: '', data: annex }],
  [200, { code: 1, data: null }, { code: -1, msg: '上传失败，未知错误' }],
  [500, { code: 1, data: annex }, { code: -1, msg: '上传失败，未知错误' }],
  [200, { code: 500, msg: '格式不支持', data: annex }, { code: 500, msg: '格式不支持' }],
  [200, { code: 0 }, { code: 0, msg: '上传失败' }],
  [413, '<html>', { code: -1, msg: '上传文件过大' }],
  [200, '', { code: -1, msg: '上传失败，未知错误' }],
  [502, '<html>Bad Gateway', { code: -1, msg: '上传失败，未知错误' }],
  [200, null, { code: -1, msg: '上传失败，未知错误' }],
])('HTTP %i with %o is read as %o', (status, body, reply) => {
  expect(readReply(status, body)).toEqual(reply)
})

test('pictures above the limit are left out', async () => {
  const limit = 2 * 1024 * 1024
  const [fitting, tooLarge] = [limit, limit + 1].map(size => ({ size }) as File)
  vi.mocked(chooseFiles).mockResolvedValue([fitting, tooLarge])
  expect(await choosePicture(12, ['album'], 2)).toEqual([fitting])
  expect(chooseFiles).toHaveBeenCalledWith({ count: 9, sources: ['album'] })
  expect(feedback.notice?.title).toBe('文件大小不能超过2M')
})
