/*
 * Gives whoever runs the sandbox a hand in the live shows: moving a show to another state,
 * counting its listeners and sending it messages. Each switch finds the show by its activityId and
 * leaves the work to shows.ts and watchers.ts.
 */
import { LiveRoomMessageType, type LiveRoomMessage } from '../../src/api/records/live'
import { defineSwitch } from '../switch'
import { thoseAt } from './watchers'
import { findShow, send, takeMove, type Move } from './shows'

export const liveSwitches = {
  moveShow: defineSwitch(
    'Let a live show "start", "pause", "resume" or "end". 901 is running, 902 about to start, 903 paused.',
    { activityId: 901, move: 'pause' as Move },
    ({ world }, { activityId, move }) => {
      const show = findShow(world, activityId)
      // A refused move has changed nothing and told nobody. To resume a show that is running, for
      // example, ends here, as resume starts only from paused.
      if (!takeMove(world, show, move)) throw new Error('The show is in another state.')
    },
    { move: ['start', 'pause', 'resume', 'end'] },
    ['activityId', 'move'],
  ),
  listeners: defineSwitch(
    'Count the phones that hear the messages of a live show.',
    { activityId: 901 },
    ({ world }, { activityId }) => thoseAt(world, findShow(world, activityId)).length,
  ),
  tellShow: defineSwitch(
    'Send a message to all who watch a live show: a comment (20000), or what else the app knows.',
    {
      activityId: 901,
      message: {
        type: LiveRoomMessageType.comment,
        data: { name: '13800000002', message: '老板，这款有现货吗？', date: Date.now() },
      } as LiveRoomMessage,
    },
    ({ world }, { activityId, message }) => send(world, findShow(world, activityId), message),
    {},
    ['activityId', 'message'],
  ),
}
