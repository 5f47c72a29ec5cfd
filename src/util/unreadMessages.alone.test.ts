import { expect, test, vi } from 'vitest'
import { $http, quietly } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { messageCore } from '@/norvane-df/utils/im/message.core'
import { events, pushPage } from '@/shell'
import { openPage, see } from '@/testing'
import { openChannel } from '@/testing/channel'

vi.mock(import('@/norvane-df/request'), { spy: true })

const badge = async () => (await see('消息')).closest('button')!.textContent
const message = { recordType: 0, recordContent: '您好' }

test('every badge shows what the back end counts, however the app hears of it', async () => {
  const sandbox = await openPage('/pages/module/classify/classify')
  const asked = async () => (await sandbox.calls({ key: 'service.getChatCount' })).length
  await expect.poll(badge).toBe('3')
  await openChannel()
  await expect.poll(asked).toBe(2)

  await sandbox.push({ mobile: '13800000001', channel: 'chat', message })
  await expect.poll(badge).toBe('4')
  const before = await asked()
  for (let times = 0; times < 5; times++) events.emit('unread_count_changed')
  await expect.poll(asked).toBe(before + 1)
  await pushPage('/pages/module/market/market')
  await expect.poll(badge).toBe('4')

  // The buyer reads them on another phone while this one has no connection.
  await sandbox.dropConnections()
  await vi.waitFor(() => expect(messageCore.isConnected()).toBe(false))
  await $http('service.getChatClear')
  messageCore.reconnect()
  await expect.poll(badge).toBe('')
})

test('nothing is counted for whoever has logged out', async () => {
  await openPage('/pages/module/classify/classify')
  await expect.poll(badge).toBe('3')
  let answer: (reply: { data: number }) => void = () => {}
  vi.mocked(quietly).mockReturnValueOnce(new Promise(resolve => (answer = resolve)) as never)
  events.emit('unread_count_changed')
  await vi.waitFor(() => expect(vi.mocked(quietly).mock.lastCall?.[0]).toBe('service.getChatCount'))
  await useUserStore().FedLogOut()
  await expect.poll(badge).toBe('')
  answer({ data: 9 })
  await new Promise(resolve => setTimeout(resolve))
  expect(await badge()).toBe('')
})
