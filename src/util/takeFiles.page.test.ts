import { expect, onTestFinished, test, vi } from 'vitest'
import { openPage, tap } from '@/testing'
import { findByPicture } from './searchByPicture'
import { takeFiles } from './takeFiles'

/** Notes what the chooser is opened for, and lets the user choose a file there. */
function chooseIn(opened: { accept: string; capture: string | null }[], file: File) {
  const chooser = vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (
    this: HTMLInputElement,
  ) {
    if (this.type !== 'file') return
    opened.push({ accept: this.accept, capture: this.getAttribute('capture') })
    Object.defineProperty(this, 'files', { value: [file] })
    this.onchange?.(new Event('change'))
  })
  onTestFinished(() => chooser.mockRestore())
}

test('each way opens its own chooser, with its own permission', async () => {
  await openPage('/pages/system/system')
  const opened: { accept: string; capture: string | null }[] = []
  const video = new File(['1'], '1.mp4', { type: 'video/mp4' })
  chooseIn(opened, video)
  const ways = [
    { label: '拍视频', source: 'camera', kind: 'video' },
    { label: '选择视频', source: 'album', kind: 'video' },
  ] as const
  const taken = takeFiles({ ways: [...ways] })
  await tap('选择视频')
  await tap('允许')
  expect(await taken).toEqual([video])
  expect(opened).toEqual([{ accept: 'video/*', capture: null }])
})

test.each([
  [undefined, { from: '', comprehensiveId: '', streetId: '' }],
  [
    { comprehensiveId: 7, streetId: 3, searchMode: 1 as const },
    { from: '', comprehensiveId: '', streetId: '' },
  ],
  [
    { comprehensiveId: 601, streetId: '', searchMode: 2 as const },
    { from: 'comprehensiveMarketGoods', comprehensiveId: '601', streetId: '' },
  ],
])('a picture is searched for within %o', async (market, fields) => {
  const sandbox = await openPage('/pages/system/system')
  const answer = await findByPicture(new File(['1'], '1.png', { type: 'image/png' }), market)
  expect(answer?.goods.length).toBeGreaterThan(0)
  expect(await sandbox.calls({ key: 'index.imagesearch' })).toMatchObject([{ body: fields }])
})
