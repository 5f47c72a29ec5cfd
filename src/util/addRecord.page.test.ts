import { expect, onTestFinished, test, vi } from 'vitest'
import { unreachable } from '@/norvane-df/request/failures'
import { addRecord, type ResumedForm } from './addRecord'
import type { Doubts } from './onlyOnce'

/** A back end that keeps notes, and a form that adds one. */
function formOf(
  doubts: Doubts = {},
  notes: string[] = [],
  goesOn: boolean | ResumedForm<string> = false,
  isAway = false,
) {
  const add = vi.fn(async (text: string) => {
    notes.push(text)
    return '新增成功'
  })
  const find = vi.fn(async (sent: string) =>
    notes.includes(sent) ? { place: notes.indexOf(sent) } : undefined,
  )
  if (isAway) find.mockRejectedValueOnce(unreachable)
  const change = vi.fn(async (place: number, text: string) => {
    notes[place] = text
    return '修改成功'
  })
  const save = addRecord(
    { add, find, take: ({ place }, text, isCurrent) => (isCurrent ? '' : change(place, text)), goesOn },
    doubts,
  )

  /** Nothing comes back, neither of the note nor of the look for it. */
  async function saveInTheDark(text: string, arrives = true) {
    add.mockImplementationOnce(async () => {
      if (arrives) notes.push(text)
      throw unreachable
    })
    find.mockRejectedValueOnce(unreachable)
    await expect(save(text)).rejects.toBe(unreachable)
    // By the next try the back end has done with it.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 6000 })
    onTestFinished(() => void vi.useRealTimers())
  }
  return { notes, save, saveInTheDark, change }
}

test('what is corrected after a lost answer is changed, however often that fails', async () => {
  const doubts: Doubts = {}
  const { notes, save, saveInTheDark, change } = formOf(doubts)
  await saveInTheDark('5号')
  change.mockImplementationOnce(async (place, text) => {
    notes[place] = text
    throw unreachable
  })
  await expect(save('5号2楼')).rejects.toBe(unreachable)
  expect(await save('5号3楼')).toBe('修改成功')
  expect(notes).toEqual(['5号3楼'])
  expect(doubts).toEqual({})
})

test('what has not arrived is sent as it is now, and looked for as that', async () => {
  const { notes, save, saveInTheDark } = formOf()
  await saveInTheDark('5号', false)
  await saveInTheDark('5号2楼')
  expect(await save('5号2楼')).toBe('')
  expect(notes).toEqual(['5号2楼'])
})

test.each([
  ['the same is there once', '5号', false, ['5号']],
  ['another one stands beside it', '6号', false, ['5号', '6号']],
  ['what goes on with the first form changes it', '6号', true, ['6号']],
])('after a form that was left without an answer, %s', async (_, text, goesOn, notes) => {
  const doubts: Doubts = {}
  const first = formOf(doubts)
  await first.saveInTheDark('5号')
  const second = formOf(doubts, first.notes, goesOn)
  await second.save(text)
  expect(first.notes).toEqual(notes)
})

test.each([
  { what: 'what has arrived makes room for the next one', notes: ['5号', '6号'], isEmptied: true },
  { what: 'what has not arrived is given up for it', arrives: false, notes: ['6号'] },
  { what: 'what was corrected is changed', holds: '5号2楼', notes: ['6号'] },
  { what: 'nothing is changed that could not be looked for', isAway: true, notes: ['5号', '6号'] },
  { what: 'one that was left before stays', isLeft: true, holds: '7号', notes: ['5号', '6号'] },
])(
  'when the app has ended before the answer, $what',
  async ({ arrives = true, holds = '5号', isAway, isLeft, notes, isEmptied = false }) => {
    let doubts: Doubts = {}
    const first = formOf(doubts)
    await first.saveInTheDark('5号', arrives)
    if (isLeft) formOf(doubts, first.notes)
    // Only what is written down is left.
    doubts = JSON.parse(JSON.stringify(doubts))

    const clear = vi.fn()
    const second = formOf(doubts, first.notes, { content: () => holds, clear }, isAway)
    await new Promise(resolve => setTimeout(resolve))
    expect(clear).toHaveBeenCalledTimes(isEmptied ? 1 : 0)
    await second.save('6号')
    expect(first.notes).toEqual(notes)
    expect(doubts).toEqual({})
  },
)
