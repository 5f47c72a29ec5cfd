import { expect, test, vi } from 'vitest'
import { chooseFiles } from '@/shell'
import { feedback } from '@/shell/feedback'
import { choosePicture } from './upload'

vi.mock('@/shell', { spy: true })

test('pictures above the limit are left out', async () => {
  const limit = 2 * 1024 * 1024
  const [fitting, tooLarge] = [limit, limit + 1].map(size => ({ size }) as File)
  vi.mocked(chooseFiles).mockResolvedValue([fitting, tooLarge])
  expect(await choosePicture(12, ['album'], 2)).toEqual([fitting])
  expect(chooseFiles).toHaveBeenCalledWith({ count: 9, sources: ['album'], kind: 'image' })
  expect(feedback.notice?.title).toBe('文件大小不能超过2M')
})
