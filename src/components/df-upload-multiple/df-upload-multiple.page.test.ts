/*
 * Plays whole uploads against a sandboxed back end: choosing files, allowing access, failing,
 * retrying and giving up. The test holds the list as a parent would, and `add` takes the place of
 * the phone's chooser. What counts in the end are the tiles on the page and the number of
 * `annexUpload` calls.
 */
import { screen } from '@testing-library/dom'
import { h, ref } from 'vue'
import { afterEach, expect, test, vi } from 'vitest'
import type { UploadedAnnex } from '@/api/records/annex'
import { pressBackKey } from '@/shell/pages'
import { openSample, see, seeNot, tap } from '@/testing'
import DfUploadMultiple from './df-upload-multiple.vue'

afterEach(() => void vi.restoreAllMocks())

/** Opens a list that takes small pictures only, and no moving ones. */
function openList() {
  // The component gets its list as a prop, so a change shows up only because `onListChange` puts
  // it back in here.
  const imgList = ref<UploadedAnnex[]>([])
  const onListChange = (list: UploadedAnnex[]) => (imgList.value = list)
  const settings = { businessType: 'account', maxCount: 4, maxSize: 2, disableExtensions: ['.gif'] }
  return openSample(() => () => [h(DfUploadMultiple, { ...settings, imgList: imgList.value, onListChange })])
}

/** Lets the user choose these files as soon as the app opens its chooser. */
async function add(...files: File[]) {
  // Replaces one click on the file input, so no real chooser opens. It has to be a `function`,
  // since `this` is the input that the app has made.
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementationOnce(function (this: HTMLInputElement) {
    // An own property hides the prototype's `files`, which takes no plain array.
    Object.defineProperty(this, 'files', { value: files })
    this.onchange?.(new Event('change'))
  })
  await tap('添加图片')
  await tap('从相册选择')
}

const picture = (name: string, size = 3) => new File([new Uint8Array(size)], name, { type: 'image/png' })

test.each([
  ['image', '从相册选择', '上传视频'],
  ['video', '上传视频', '从相册选择'],
] as const)('a list of the kind "%s" offers "%s"', async (accept, offered, other) => {
  await openSample(() => () => [h(DfUploadMultiple, { accept })])
  await tap('添加图片')
  await see(offered)
  await seeNot(other)
})

test('pictures are added, save those that were refused, and removed', async () => {
  const sandbox = await openList()
  await sandbox.fail({ key: 'annexUpload', how: 'not JSON', times: 1 })
  await add(picture('1.png'), picture('2.png'), picture('large.png', 2 * 1024 * 1024 + 1), picture('3.png'))
  await tap('允许')
  // One message for both losses: the file above 2 MB, which is never sent, and the upload whose
  // answer was garbled. Of four pictures two are left.
  await see(/文件最大:2M\s上传失败，未知错误/)
  await tap('取消')
  const tiles = screen.getAllByLabelText('查看图片')
  expect(tiles).toHaveLength(2)
  // As the phone has it: it needn't come back.
  expect(tiles[0].querySelector('img')!.src).toMatch(/^blob:/)

  // The refused ending of the second file stops the first one too.
  await add(picture('4.png'), picture('5.GIF'))
  await see('上传文件格式错误')
  await tap('删除图片')
  expect(screen.getAllByLabelText('查看图片')).toHaveLength(1)
  // One failed and two successful uploads; neither the large file nor the refused batch has added
  // a call.
  expect(await sandbox.calls({ key: 'annexUpload' })).toHaveLength(3)
})

test('a picture that got lost on its way can be sent again, without being chosen anew', async () => {
  const sandbox = await openList()
  await sandbox.fail({ key: 'annexUpload', how: 'no answer', times: 1 })
  await add(picture('1.png'), picture('2.png'))
  await tap('允许')
  await tap('重新上传')
  await expect.poll(() => screen.queryAllByLabelText('查看图片')).toHaveLength(2)
})

test('the back key gives up an upload, and those that would follow it', async () => {
  const sandbox = await openList()
  // Far longer than the test takes, so the first upload is surely still under way when the back
  // key is pressed.
  await sandbox.fail({ key: 'annexUpload', how: 'slow', ms: 60000, times: 1 })
  await add(picture('1.png'), picture('2.png'))
  await tap('允许')
  const uploads = () => sandbox.calls({ key: 'annexUpload' })
  await expect.poll(uploads).toHaveLength(1)
  await pressBackKey()
  await see('已取消上传')
  await seeNot(/上传中/)
  expect(screen.queryAllByLabelText('查看图片')).toHaveLength(0)
  // Still the one call: the second picture was waiting for the first and must not be sent after
  // all.
  expect(await uploads()).toHaveLength(1)
})
