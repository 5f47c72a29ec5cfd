/*
 * Shows a picture field and the fields of a parcel side by side, adds a photo to each of their
 * three tiles and counts the calls of shrinkPicture.
 */
import { h, type Component } from 'vue'
import { expect, test, vi } from 'vitest'
import PictureRow from '@/components/form/PictureRow.vue'
import { emptyParcel } from '@/components/order/filledParcel'
import ParcelFields from '@/components/order/ParcelFields.vue'
import { addPhoto, openSample } from '@/testing'
import { shrinkPicture } from '@/util/shrinkPicture'

// With spy the real function still runs; its calls are merely recorded.
vi.mock('@/util/shrinkPicture', { spy: true })

test('photos of forms and parcels are made smaller before they go out', async () => {
  await openSample(() => () => [
    h(PictureRow as Component, { modelValue: [], label: '照片', businessType: 'account' }),
    h(ParcelFields, { modelValue: emptyParcel(), uploads: { businessType: 'secondhand' }, mostPhotos: 9 }),
  ])
  // Calls add up over the tiles, so the third one must bring the count to 3.
  for (const [index, tile] of ['添加图片', /邮寄面单照片/, /邮寄宝贝照片/].entries()) {
    await addPhoto(tile)
    await expect.poll(() => vi.mocked(shrinkPicture).mock.calls).toHaveLength(index + 1)
  }
})
