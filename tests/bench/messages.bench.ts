/*
 * Times two ways of a pushed message to the screen: to the unread count on the categories page,
 * then to the text in the conversation list. Both parts push once untimed before they measure, and
 * each timed round waits for something not yet shown.
 */
import { middleOf, type Measure } from './results'

/** Messages that arrive one after the other: of the customer service, and of a seller. */
export const measure: Measure = async ({ openPhone, sandbox, tell }) => {
  const phone = await openPhone({ at: '/#/pages/module/classify/classify' })
  await phone.see('.messages')
  const count = () => phone.run(() => Number(document.querySelector('.messages')!.textContent))
  const push = () =>
    sandbox.push({ mobile: '13800000001', channel: 'chat', message: { recordContent: '您好' } })
  // The first one is there once the channel is.
  await push()
  await phone.until(() => Number(document.querySelector('.messages')!.textContent) > 0)
  // The count is read before the push: with 1 unread, the round waits for "2".
  const time = await middleOf(5, async () => phone.fromBroker(push, String((await count()) + 1)))
  tell('From the broker to the number of unread messages, which the back end tells', 400, time)
  await phone.close()

  const list = await openPhone({ at: '/#/pages/module/communication/chat-list' })
  await list.see('五金Quellan总仓')
  let written = 0
  const write = () =>
    sandbox.push({
      mobile: '13800000001',
      channel: 'buyer_seller_chat/toBuyer',
      message: { sellerId: 3000, recordContent: `新到${++written}箱` },
    })
  await write()
  await list.see('新到1箱')
  // The awaited text is built before the message is written, hence the + 1: while written is 1 it
  // expects 新到2箱, which the push then sends.
  const listed = await middleOf(5, () => list.fromBroker(write, `新到${written + 1}箱`))
  tell('From the broker to the list of conversations', 100, listed)
  await list.close()
}
