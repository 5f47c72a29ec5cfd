import { MessageEntrance } from './message.entrance'

/** Opens the message channel in the background. Its code is large, so the first page is drawn before. */
export async function beforeHomePage() {
  setTimeout(() => {
    MessageEntrance.reload().catch(reason => console.info('Message channel:', reason))
  }, 1000)
}
