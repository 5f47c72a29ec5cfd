/*
 * Runs onlyOnce against a small back end in memory, whose answers can be lost, refused, delayed or
 * never given. Each test counts the notes that have really been kept, as a step taken twice shows
 * there. Doubts are handed in where several functions or a later app have to share them; otherwise
 * each back end has its own.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { RefusedCall } from '@/norvane-df/request'
import { unreachable } from '@/norvane-df/request/failures'
import { onlyOnce, type Doubts } from './onlyOnce'

/**
 * After this one, as after a broken connection, the step may have been taken, so it is looked for.
 * The refusal below is a clear no.
 */
const badGateway = new RefusedCall('<html>Bad gateway</html>')
const refusal = new RefusedCall({ code: -1, msg: '库存不足' })

/** A back end that keeps notes, and can fail in both directions. */
function notesOf(doubts?: Doubts) {
  // A note's number is its place counted from 1, whether send or find gives it. The mark is how
  // many there were before, so find passes over older notes with the same text.
  const notes: string[] = []
  const send = vi.fn(async (text: string) => notes.push(text))
  const find = vi.fn(async (text: string, before: number) => {
    const place = notes.indexOf(text, before)
    return place < 0 ? undefined : place + 1
  })
  const add = onlyOnce({ send, find, mark: () => notes.length, nameOf: text => text }, doubts)
  // The note is kept first and the failure thrown then: done, but not known to be.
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
    // Finding the second has ended its doubt, so this is a new wish and is sent.
    expect(await add('螺丝')).toBe(3)
    expect(notes).toHaveLength(3)
  },
)

test('nothing is sent again without a look, and each wish has a doubt of its own', async () => {
  const { notes, send, find, add, loseAnswer } = notesOf()
  loseAnswer(unreachable)
  find.mockRejectedValueOnce(unreachable)
  await expect(add('螺丝')).rejects.toBe(unreachable)
  // This look comes before anything is sent, and as it fails, too, the send is left out.
  find.mockRejectedValueOnce(unreachable)
  await expect(add('螺丝')).rejects.toBe(unreachable)
  expect(send).toHaveBeenCalledTimes(1)

  await add('胶水')
  // The mark is still 0 from the first try, so the note is found at the first place, although
  // another has come since.
  expect(await add('螺丝')).toBe(1)
  expect(notes).toEqual(['螺丝', '胶水'])
})

test.each([
  ['is done only then is waited for', 3000],
  ['never arrives keeps nobody waiting for long', 1_000_000],
])('after a connection that breaks, what %s', async (_, after) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { notes, send, add } = notesOf()
  send.mockImplementationOnce(async text => {
    setTimeout(() => notes.push(text), after)
    throw unreachable
  })
  await expect(add('螺丝')).rejects.toBe(unreachable)
  const again = add('螺丝')
  // The broken connection leaves a doubt of 5000, with a look every second. A note that comes
  // after 3000 is found by then; otherwise the time is up at 5000 and it is sent again.
  await vi.advanceTimersByTimeAsync(5000)
  expect(await again).toBe(1)
  expect(notes).toEqual(['螺丝'])
})

test('a refusal ends the doubt, and is no reason to look', async () => {
  const { find, send, add } = notesOf()
  send.mockRejectedValueOnce(refusal)
  await expect(add('螺丝')).rejects.toBe(refusal)
  expect(await add('螺丝')).toBe(1)
  expect(find).not.toHaveBeenCalled()
})

test.each(['arrives', 'is refused'])(
  'whoever wishes the same while it is under way waits, and has it once, also when it %s',
  async how => {
    const doubts: Doubts = {}
    const { notes, send, add } = notesOf(doubts)
    let goOn = () => {}
    const slow = new Promise<void>(resolve => (goOn = resolve))
    send.mockImplementationOnce(async text => {
      await slow
      if (how === 'is refused') throw refusal
      return notes.push(text)
    })
    const first = add('螺丝').catch(() => {})
    // Sending starts only after the mark has been awaited, and the others have to come while it is
    // under way.
    await vi.waitFor(() => expect(send).toHaveBeenCalled())
    // The sheet has been opened anew.
    const others = [add('螺丝'), add('螺丝')]
    goOn()
    await first
    // Each waits for the one before and takes over its doubt. If the first is refused, the second
    // sends and the third finds that.
    expect(await Promise.all(others)).toEqual([1, 1])
    expect(notes).toEqual(['螺丝'])
  },
)

test('whoever begins anew while it is still asked how things stand has it once, too', async () => {
  const doubts: Doubts = {}
  const { notes, send, find } = notesOf()
  let tell: (count: number) => void = () => {}
  const mark = vi.fn(() => new Promise<number>(resolve => (tell = resolve)))
  // Each page has a function of its own.
  const add = () => onlyOnce({ send, find, mark, nameOf: text => text }, doubts)('螺丝')
  const steps = [add(), add(), add()]
  // The first step has called mark by now, as it awaits nothing before that. The others wait for
  // it, since tries are known by the shared doubts and not by the function.
  tell(0)
  expect(await Promise.all(steps)).toEqual([1, 1, 1])
  expect(notes).toEqual(['螺丝'])
  expect(mark).toHaveBeenCalledTimes(1)
})

test('after a refusal nobody begins anew beside one who has waited', async () => {
  const { notes, send, find, add } = notesOf()
  let refuse = () => {}
  send.mockImplementationOnce(() => new Promise((_, reject) => (refuse = () => reject(refusal))))
  let goOn = () => {}
  find.mockImplementationOnce(() => new Promise(resolve => (goOn = () => resolve(undefined))))
  const first = add('螺丝')
  const second = add('螺丝')
  await vi.waitFor(() => expect(send).toHaveBeenCalled())
  refuse()
  await expect(first).rejects.toBe(refusal)
  await vi.waitFor(() => expect(find).toHaveBeenCalled())
  const third = add('螺丝')
  // Gives the third time to send if it didn't wait for the second, which is still looking.
  await new Promise(resolve => setTimeout(resolve))
  goOn()
  expect(await Promise.all([second, third])).toEqual([1, 1])
  expect(notes).toEqual(['螺丝'])
})

test('what an ended app has sent is found, or given time to arrive', async () => {
  const doubts: Doubts = {}
  const first = notesOf(doubts)
  first.send.mockImplementationOnce(() => new Promise(() => {}))
  void first.add('螺丝')
  await vi.waitFor(() => expect(first.send).toHaveBeenCalled())

  // A copy, as read from a storage: the doubt is in it, but no try of this app is known for it.
  const nextApp = () => notesOf(JSON.parse(JSON.stringify(doubts)))
  const found = nextApp()
  found.notes.push('螺丝')
  expect(await found.add('螺丝')).toBe(1)
  expect(found.notes).toHaveLength(1)

  const { notes, add } = nextApp()
  // Almost 30 seconds are left, more than the 5 that are waited for, so it gives up at once and
  // sends nothing.
  await expect(add('螺丝')).rejects.toBe(unreachable)
  expect(notes).toEqual([])
  onTestFinished(() => void vi.useRealTimers())
  // Past the 30 seconds nothing can be under way, so a look that finds nothing lets it be sent.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 31_000 })
  expect(await add('螺丝')).toBe(1)

  // The phone's clock was an hour fast, and has been put right.
  const { add: addLater } = nextApp()
  // The end of the doubt now lies almost an hour ahead. More than 30 seconds can't be true, so it
  // counts as over.
  vi.setSystemTime(Date.now() - 3_600_000)
  expect(await addLater('螺丝')).toBe(1)
})
