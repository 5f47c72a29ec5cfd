/*
 * Fills a live room with 2,000 comments, then measures the longest task while mixed messages keep
 * arriving for five seconds. The numbering of the comments runs on from the first phase into the
 * second.
 */
import { LiveRoomMessageType as Type, type LiveRoomMessage } from '../../src/api/records/live'
import type { Measure } from './results'

const activityId = 901
const name = '13912345678'
const comment = (message: string): LiveRoomMessage => ({
  type: Type.comment,
  data: { name, message, date: Date.now() },
})

/** What arrives in a full room, in turn. */
const news: ((count: number) => LiveRoomMessage)[] = [
  count => comment(`第${count}条：整箱还能再便宜点吗`),
  () => ({ type: Type.sys_user_join, senderInfo: { userNick: name } }),
  count => comment(`第${count}条：已经拍了两箱，今天能发吗`),
  likeCount => ({ type: Type.sys_like, data: { likeCount } }),
]

/** A live show that many people watch, of whom many speak. */
export const measure: Measure = async ({ openPhone, sandbox, tell }) => {
  const phone = await openPhone({ at: `/#/pages/module/live/live?activityId=${activityId}` })
  // By then its messages arrive.
  await phone.see('.comments p')
  // Each message is awaited before the next, so they are sent in order and the last number marks
  // the end of the filling.
  for (let count = 1; count <= 2000; count++)
    await sandbox.tellShow({ activityId, message: comment(`第${count}条`) })
  await phone.until(() => document.querySelector('.comments')!.textContent!.includes('第2000条'))

  let count = 2000
  const crowd = setInterval(() => {
    count += 1
    // The remainder picks the kind: 2001 gives 1, somebody joining; 2003 gives 3, likes; 2004
    // gives 0, a comment again. Nothing waits for the sending, so the pace stays that of the
    // timer.
    void sandbox.tellShow({ activityId, message: news[count % news.length](count) })
  }, 50)
  const { longest } = await phone.work(() => new Promise(resolve => setTimeout(resolve, 5000)))
  clearInterval(crowd)
  tell('The longest task among 2,000 comments, with 20 messages a second', 50, longest)
  await phone.close()
}
