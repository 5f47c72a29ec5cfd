/*
 * Follows a shop from a small page against the sandbox and checks that a failed call still ends
 * with the shop shown as followed, and with other pages told.
 */
import { h } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import { exampleShops } from '../../../../sandbox/seed/shopTrees'
import { $http } from '@/norvane-df/request'
import { events } from '@/shell'
import { openSample, see, tap } from '@/testing'
import { unknownRoom } from './roomState'
import { useFollow } from './useFollow'

const sellerId = String(exampleShops.withoutTree.id)

test.each([
  ['when the answer got lost', 'lost answer'],
  ['when another phone was first', 'code -1'],
] as const)('who follows the shop of a show sees so %s, and other pages hear of it', async (_, how) => {
  const sandbox = await openSample(() => {
    const { isShop, collection } = useFollow({ ...unknownRoom(), sellerId })
    return () => [h('button', { onClick: collection }, isShop.value ? '已收藏' : '收藏')]
  })
  const told = vi.fn<(...payload: unknown[]) => void>()
  onTestFinished(events.on('shopFollowed', told))
  // The shop is followed already when the button is tapped. This call goes past `useFollow`, so it
  // emits nothing itself.
  if (how === 'code -1') await $http('index.addSellerCollection', { sellerId })
  await sandbox.fail({ key: 'index.addSellerCollection', how, times: 1 })
  await tap('收藏')
  await see('已收藏')
  // The whole list is compared, so telling twice would fail as well; both `lookAgain` and
  // `collection` are able to tell.
  expect(told.mock.calls).toEqual([[sellerId, true]])
})
