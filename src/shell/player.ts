import { shallowReactive } from 'vue'
import { closeOnLeave } from './cover'

/** The player covers everything while a video is on. */
export const player = shallowReactive<{ video?: { address: string; close: () => void } }>({})

/** Plays a video above the page. Settles when the user has closed it, gone back or opened another page. */
export function playVideo(address: string): Promise<void> {
  player.video?.close()
  return new Promise(resolve => {
    const close = () => {
      player.video = undefined
      stopListening()
      resolve()
    }
    const stopListening = closeOnLeave(close)
    player.video = { address, close }
  })
}
