/*
 * Drives `buyerStorage` against the real store and storage of an opened page, first with a phone
 * that refuses the owner record, then with two buyers taking turns. Both values live at module
 * level and share one storage, so the first test removes what it has set before the second begins.
 */
import { expect, test, vi } from 'vitest'
import { logOut } from '@/pages/system/logOut'
import { storage } from '@/shell'
import { openPage } from '@/testing'
import { buyerStorage, forgetWithLogOut } from './buyerStorage'
import { useUserStore } from './store'
import { setToken } from './token'

const words = buyerStorage<string[]>('searchHistory')
const draft = buyerStorage<string>('chatDrafts', { untilLogOut: true })
const all = () => [words.get(), draft.get()]

test('a full phone writes nothing that it cannot note the owner of', async () => {
  await openPage('/norvane-df/pages/404')
  // While mocked, nothing reaches the storage, so the value read back below is the one that `hold`
  // keeps.
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(key => {
    if (key === 'buyerStorage') throw new DOMException('', 'QuotaExceededError')
  })
  words.set(['锤子'])
  expect(words.get()).toEqual(['锤子'])
  expect(full.mock.calls.map(([key]) => key)).not.toContain('searchHistory')
  full.mockRestore()
  words.remove()
})

test('what belongs to a buyer outlives an ended login, is hidden from others, and goes in part when he logs out', async () => {
  const sandbox = await openPage('/norvane-df/pages/404')
  // Written without an owner, this is anybody's, so the next `set` takes over the plain key.
  storage.set('searchHistory', ['胶水'])
  expect(all()).toEqual([['胶水'], undefined])
  words.set(['锤子'])
  draft.set('您好')

  const store = useUserStore()
  const { id } = store.buyer
  await store.FedLogOut()
  store.buyer.id = 1002
  expect(all()).toEqual([undefined, undefined])
  draft.set('在吗')
  // The plain key is the first buyer's, so this goes to "searchHistory 1002".
  words.set(['胶水'])
  expect(all()).toEqual([['胶水'], '在吗'])
  forgetWithLogOut()
  expect(all()).toEqual([['胶水'], undefined])
  store.buyer.id = id
  expect(all()).toEqual([['锤子'], '您好'])

  setToken((await sandbox.signIn({ mobile: '13800000001' })).access_token)
  await logOut()
  expect(all()).toEqual([['锤子'], undefined])
})
