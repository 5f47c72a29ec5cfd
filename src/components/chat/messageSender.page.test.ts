/*
 * Runs the sender against a chat held in an array and compares what has arrived there after
 * answers got lost. A lost answer leaves a doubt with the text and the newest id before it. The
 * next send of the same content looks for it in the chat first, and posts only what isn't found.
 */
import { expect, test, vi } from 'vitest'
import { unreachable } from '@/norvane-df/request/failures'
import { messageSender } from './messageSender'

interface Message {
  recordId: string
  recordContent: string
}

/** A chat of texts, and of photos by their addresses. Its ids are too long for numbers. */
function chatOf() {
  const messages: Message[] = []
  const latest = vi.fn(async () => messages)
  const post = vi.fn(async ({ recordContent }: Pick<Message, 'recordContent'>) => {
    // Counting from 10 keeps the ids equally long while they rise.
    const recordId = `19999999999999999${10 + messages.length}`
    messages.push({ recordId, recordContent })
    return { data: recordId }
  })
  const newestId = vi.fn(async () => messages.at(-1)?.recordId ?? 0)
  const sender = messageSender({ name: 'test', post, latest, newestId, isOwn: () => true }, {})
  // Texts share the one doubt of the field, while content with a leading slash is doubted under
  // its own name.
  const send = (recordContent: string, isTyped = !recordContent.startsWith('/')) =>
    sender.send({ recordContent }, isTyped)

  /** Nothing comes back, neither of the message nor of the look for it. */
  async function sendInTheDark(recordContent: string, arrives = true) {
    // The replacement is used up by the first call, so the post inside it runs the usual one and
    // stores the message before the answer fails.
    post.mockImplementationOnce(async body => {
      if (arrives) await post(body)
      throw unreachable
    })
    latest.mockRejectedValueOnce(unreachable)
    await expect(send(recordContent)).rejects.toBe(unreachable)
  }

  const texts = () => messages.map(({ recordContent }) => recordContent)
  return { messages, newestId, settle: sender.settle, send, sendInTheDark, texts }
}

test('the same words after another text are a new message', async () => {
  const { send, sendInTheDark, texts } = chatOf()
  await sendInTheDark('好的')
  await send('两盒')
  await send('好的')
  expect(texts()).toEqual(['好的', '两盒', '好的'])
})

test('each photo is doubted by itself, whatever is written meanwhile', async () => {
  const { send, sendInTheDark, texts } = chatOf()
  await sendInTheDark('/1.jpg')
  await sendInTheDark('/2.jpg', false)
  await send('两盒')
  await send('/1.jpg')
  await send('/2.jpg')
  expect(texts()).toEqual(['/1.jpg', '两盒', '/2.jpg'])
})

test('a message that shows is doubted no longer, but an earlier one in the same words settles nothing', async () => {
  const { messages, settle, send, sendInTheDark, texts } = chatOf()
  await send('好的')
  await sendInTheDark('好的')
  // The doubt holds the first message's id as the newest. That message isn't below itself, so only
  // the second one settles it.
  expect(messages.map(settle)).toEqual([false, true])
  await send('好的')
  expect(texts()).toHaveLength(3)
})

test('what is forwarded meanwhile leaves the text in the field in doubt', async () => {
  const { send, sendInTheDark, texts } = chatOf()
  await sendInTheDark('要两盒')
  // Sent as not typed, this leaves the field's doubt alone, so the repeated text is found instead
  // of posted again.
  await send('发票已开', false)
  await send('要两盒')
  expect(texts()).toEqual(['要两盒', '发票已开'])
})

test('a text like the last one waits until that is known, unless the back end refuses to tell', async () => {
  const { newestId, send, sendInTheDark, texts } = chatOf()
  await send('好的')
  newestId.mockRejectedValueOnce(unreachable)
  await expect(send('好的')).rejects.toBe(unreachable)
  await send('好的')
  expect(texts()).toEqual(['好的', '好的'])

  // Any failure but unreachable lets the message go without a newest id. Then only the last own
  // message is compared, which is enough to find 两盒 here.
  newestId.mockRejectedValue({ code: -1 })
  await sendInTheDark('两盒')
  await send('两盒')
  expect(texts()).toEqual(['好的', '好的', '两盒'])
})
