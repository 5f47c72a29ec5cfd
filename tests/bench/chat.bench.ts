/*
 * Times how a chat opens, from the conversation list and from two service buttons, and how soon a
 * pushed message shows in it. One phone carries the seller's chat throughout: each timed opening
 * ends back on the list, then the chat is opened once more and stays open for both arrivals and
 * the loading between them. The buttons get a second phone, closed before the arrivals are timed.
 */
import { middleOf, type Measure } from './results'

const shop = '五金Quellan总仓'
const newest = '[role=log] li:last-child'

/** The chat of 1,000 messages, and what a seller writes meanwhile. */
export const measure: Measure = async ({ openPhone, sandbox, tell }) => {
  const phone = await openPhone({ at: '/#/pages/module/communication/chat-list' })
  await phone.see(shop)
  const opening = await middleOf(5, async () => {
    const time = await phone.tap(shop, newest, '/buyer')
    await phone.tap('返回', shop)
    return time
  })
  tell('A chat opens, without the wait for its messages', 150, opening)

  // The customer service and the assistant, from where their buttons stand.
  const me = await openPhone({ at: '/#/pages/module/me/me' })
  for (const button of ['专属客服', 'AI客服']) {
    await me.see(button)
    const time = await middleOf(5, async () => {
      const time = await me.tap(button, '[role=log] li:last-child', '/enter')
      await me.tap('返回', button)
      return time
    })
    tell(`The same of "${button}"`, 150, time)
  }
  await me.close()

  await phone.tap(shop, newest)
  const arrival = (what: string) =>
    middleOf(5, round => {
      // The round makes each text new, as does the other wording of the later call, so a message
      // already in the chat can't end the wait.
      const message = { sellerId: 3000, recordContent: `${what}${round}` }
      return phone.fromBroker(
        () => sandbox.push({ mobile: '13800000001', channel: 'buyer_seller_chat/toBuyer', message }),
        message.recordContent,
      )
    })
  tell('From the broker to the chat', 100, await arrival('新货到了'))

  /** By how many pixels the first message moves as older ones arrive above it. */
  const shift = await phone.run(async () => {
    const list = document.querySelector('.page:not(.covered) [role=log]')!
    const lines = list.getElementsByTagName('li')
    let worst = 0
    while (lines.length < 1000) {
      // Offset 0 is the newest message and older ones lie at negative offsets, so this overshoots
      // to the oldest one loaded.
      list.scrollTop = -1e6
      const line = lines[0]
      const { top } = line.getBoundingClientRect()
      const count = lines.length
      while (lines.length === count) await buyer.painted()
      worst = Math.max(worst, Math.abs(line.getBoundingClientRect().top - top))
    }
    return worst
  })
  tell('What is being read moves while 1,000 messages are loaded by', '0 px', `${shift} px`)

  await phone.run(() => document.querySelector('.page:not(.covered) [role=log]')!.scrollTo(0, 0))
  tell('From the broker to the chat after that', 100, await arrival('还有现货'))
  await phone.close()
}
