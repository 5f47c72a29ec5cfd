import { expect, test, vi } from 'vitest'
import { unreachable } from '@/norvane-df/request/failures'
import { messageSender } from './messageSender'

interface Message {
  recordId: string
  recordContent: string
}

const text = (recordContent: string) => ({ recordContent, isTyped: true })
const photo = (recordContent: string) => ({ recordContent, isTyped: false })

let chats = 0

/** A chat whose next message arrives, or doesn't, without an answer; then its messages can't be read, either. */
function chatOf() {
  const messages: Message[] = []
  const latest = vi.fn(async () => messages)
  const post = vi.fn(async ({ recordContent }: { recordContent: string }) => {
    const recordId = `19999999999999999${10 + messages.length}`
    messages.push({ recordId, recordContent })
    return { data: recordId }
  })
  const { send, settle } = messageSender({
    chat: `test ${chats++}`,
    post,
    latest,
    newestId: async () => messages.at(-1)?.recordId ?? 0,
    isOwn: () => true,
    isTyped: content =>
      'isTyped' in content ? Boolean(content.isTyped) : !content.recordContent.startsWith('/'),
  })
  async function sendInTheDark(message: ReturnType<typeof text>, arrives: boolean) {
    post.mockImplementationOnce(async ({ recordContent }) => {
      if (arrives) messages.push({ recordId: `19999999999999999${10 + messages.length}`, recordContent })
      throw unreachable
    })
    latest.mockRejectedValueOnce(unreachable)
    await expect(send(message)).rejects.toBe(unreachable)
  }
  const texts = () => messages.map(({ recordContent }) => recordContent)
  return { messages, send, settle, sendInTheDark, texts }
}

test('the same words after another text are a new message', async () => {
  const { send, sendInTheDark, texts } = chatOf()
  await sendInTheDark(text('好的'), true)
  await send(text('两盒'))
  await send(text('好的'))
  expect(texts()).toEqual(['好的', '两盒', '好的'])
})

test('each photo is doubted by itself, whatever is written meanwhile', async () => {
  const { send, sendInTheDark, texts } = chatOf()
  await sendInTheDark(photo('/1.jpg'), true)
  await sendInTheDark(photo('/2.jpg'), false)
  await send(text('两盒'))
  await send(photo('/1.jpg'))
  await send(photo('/2.jpg'))
  expect(texts()).toEqual(['/1.jpg', '两盒', '/2.jpg'])
})

test('a message that shows is doubted no longer, but an earlier one in the same words settles nothing', async () => {
  const { messages, send, settle, sendInTheDark, texts } = chatOf()
  await send(text('好的'))
  await sendInTheDark(text('好的'), true)
  expect(messages.map(settle)).toEqual([false, true])
  await send(text('好的'))
  expect(texts()).toHaveLength(3)
})
