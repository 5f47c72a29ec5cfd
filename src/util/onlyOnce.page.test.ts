import { expect, test, vi } from 'vitest'
import { RefusedCall } from '@/norvane-df/request'
import { unreachable } from '@/norvane-df/request/failures'
import { onlyOnce, type Doubts } from './onlyOnce'

const badGateway = new RefusedCall('<html>Bad gateway</html>')
const refusal = new RefusedCall({ code: -1, msg: '库存不足' })

/** A back end that keeps notes, and can fail in both directions. */
function notesOf(doubts?: Doubts) {
  const notes: string[] = []
  const send = vi.fn(async (text: string) => notes.push(text))
  const find = vi.fn(async (text: string, before: number) => {
    const place = notes.indexOf(text, before)
    return place < 0 ? undefined : place + 1
  })
  const add = onlyOnce({ send, find, mark: () => notes.length, nameOf: text => text }, doubts)
  const loseAnswer = (failure: unknown) =>
    send.mockImplementationOnce(async text => {
      notes.push(text)
      throw failure
    })
  return { notes, send, find, add, loseAnswer }
}

test.each([unreachable, badGateway])(
  'what has been done although %s came back is found at once',
  async lost => {
    const { notes, add, loseAnswer } = notesOf()
    await add('螺丝')
    loseAnswer(lost)
    expect(await add('螺丝')).toBe(2)
    expect(await add('螺丝')).toBe(3)
    expect(notes).toHaveLength(3)
  },
)

test('nothing is sent again without a look, and each wish has a doubt of its own', async () => {
  const { notes, send, find, add, loseAnswer } = notesOf()
  loseAnswer(unreachable)
  find.mockRejectedValueOnce(unreachable)
  await expect(add('螺丝')).rejects.toBe(unreachable)
  find.mockRejectedValueOnce(unreachable)
  await expect(add('螺丝')).rejects.toBe(unreachable)
  expect(send).toHaveBeenCalledTimes(1)

  await add('胶水')
  expect(await add('螺丝')).toBe(1)
  expect(notes).toEqual(['螺丝', '胶水'])
})

test('a refusal ends the doubt, and is no reason to look', async () => {
  const { find, send, add } = notesOf()
  send.mockRejectedValueOnce(refusal)
  await expect(add('螺丝')).rejects.toBe(refusal)
  expect(await add('螺丝')).toBe(1)
  expect(find).not.toHaveBeenCalled()
})

test('what is written down knows of the doubt before an answer can come', async () => {
  const doubts: Doubts = {}
  const first = notesOf(doubts)
  first.send.mockImplementationOnce(text => {
    first.notes.push(text)
    return new Promise(() => {})
  })
  void first.add('螺丝')
  await vi.waitFor(() => expect(first.send).toHaveBeenCalled())

  const second = notesOf(JSON.parse(JSON.stringify(doubts)))
  second.notes.push(...first.notes)
  expect(await second.add('螺丝')).toBe(1)
  expect(second.notes).toHaveLength(1)
})
