import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { downloadFile, installResources, restartApp } from '@/shell'
import { useNorvaneStore } from '../store/norvane'
import { doUpgrade, upgrade } from './hotfix'
import { hotfix as report } from './log-report'

vi.mock('@/shell', { spy: true })
vi.mock('./log-report', { spy: true })

const address = 'https://cdn.example.com/update.wgt'
const downloaded = (statusCode: number) => async () => ({ statusCode, file: new File([], 'update.wgt') })
const fail = async () => {
  throw new Error('timeout')
}

beforeEach(() => {
  setActivePinia(createPinia())
  vi.clearAllMocks()
  vi.mocked(restartApp).mockReturnValue()
  vi.mocked(report).mockReturnValue()
})

test.each([
  [address, downloaded(200), async () => {}, 1, '下载成功，安装成功，临时文件:update.wgt'],
  [address, downloaded(200), fail, 3000, '下载成功，安装失败，临时文件:update.wgt'],
  [address, downloaded(404), fail, 2000, `下载失败,状态码非200，url:${address}`],
  [address, fail, fail, 1000, `下载失败，url:${address}`],
  ['http://x.example/a.wgt', downloaded(200), async () => {}, 1000, '下载失败，url:http://x.example/a.wgt'],
])('case %#: a package from %s', async (from, download, install, outcome, log) => {
  vi.mocked(downloadFile).mockImplementation(download)
  vi.mocked(installResources).mockImplementation(install)
  expect(await upgrade(from)).toBe(outcome)
  expect(report).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ log }))
  expect(restartApp).toHaveBeenCalledTimes(outcome === 1 ? 1 : 0)
})

test('a package that comes when the app is in use is left for the next time', async () => {
  vi.mocked(downloadFile).mockImplementation(downloaded(200))
  expect(await upgrade(address, () => true)).toBe(3000)
  expect(installResources).not.toHaveBeenCalled()
  expect(restartApp).not.toHaveBeenCalled()
})

test('nothing is downloaded unless a newer package is announced', async () => {
  useNorvaneStore().SET_VERSION_INFO({ hotfix: false, hotfixPackageUrl: address })
  await doUpgrade()
  expect(downloadFile).not.toHaveBeenCalled()
})
