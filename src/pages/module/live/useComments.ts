import { onScopeDispose, shallowRef } from 'vue'
import { CommentLines, inGroups, type Said } from './commentLines'

/** How many lines are drawn at first, and how many more for whoever scrolls back to the oldest of them. */
const part = 30

export type Comments = ReturnType<typeof useComments>

/** The comments of a live room, drawn once for all that arrives between two frames. */
export function useComments() {
  const all = new CommentLines()
  let length = part
  const look = () => ({ groups: inGroups(all.messageList.slice(0, length)), count: all.messageCount })
  const drawn = shallowRef(look())

  let frame = 0
  const draw = () =>
    void (frame ||= requestAnimationFrame(() => {
      frame = 0
      drawn.value = look()
    }))
  const timers = new Set<ReturnType<typeof setTimeout>>()
  onScopeDispose(() => {
    cancelAnimationFrame(frame)
    timers.forEach(clearTimeout)
  })

  function say(said: Said) {
    const line = all.add(said)
    draw()
    return line
  }

  /** Tells for a second that somebody has come. */
  function greet(said: Said) {
    const line = say(said)
    const timer = setTimeout(() => {
      timers.delete(timer)
      all.remove(line)
      draw()
    }, 1000)
    timers.add(timer)
  }

  /** Hears how many pixels the newest line is away, as a negative number, and how many the oldest one that is drawn. */
  function scrollList(newest: number, oldest: number) {
    const wanted =
      newest >= 0 ? part : oldest < 300 ? Math.min(length + part, all.messageList.length) : length
    if (all.scrollList(newest) || wanted !== length) draw()
    length = Math.max(part, wanted)
  }

  function toDown() {
    all.toDown()
    draw()
  }

  return { drawn, say, greet, scrollList, toDown }
}
