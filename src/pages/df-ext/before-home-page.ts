import { MessageEntrance } from './message.entrance'

/** Opens the message channel in the background; the first page doesn't wait for it. */
export async function beforeHomePage() {
  MessageEntrance.reload().catch(reason => console.info('Message channel:', reason))
}
