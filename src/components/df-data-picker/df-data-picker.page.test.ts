/*
 * Chooses an address region level by level while replies come late or fail.
 */
import { waitFor } from '@testing-library/dom'
import { expect, test } from 'vitest'
import { openPage, see, tap } from '@/testing'

test('a region is chosen in four steps, and a late reply to a choice that was taken back is dropped', async () => {
  const sandbox = await openPage('/pages/module/me/address/add')
  await tap('请选择省市区街道')
  await sandbox.fail({ key: 'common.getCity', how: 'slow', ms: 3000, times: 1 })
  await tap('河北省')
  // The second tap takes the choice back while its cities are still on their way.
  await tap('河北省')
  await tap('浙江省')
  await see('金华市')
  // Only after both replies could the late one have replaced the cities of 浙江省.
  await waitFor(async () => {
    const calls = await sandbox.calls({ key: 'common.getCity' })
    expect(calls.map(({ status }) => status)).toEqual([200, 200])
  })
  await sandbox.fail({ key: 'common.getDistrict', how: 'code -1', times: 1 })
  await tap('金华市')
  await tap('加载失败，点击重试')
  await tap('永康市')
  await tap('古山镇')
  await tap('确定')
  await see('浙江省金华市永康市古山镇')
})
