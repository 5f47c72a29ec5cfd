import { middleOf, type Measure } from './results'

/** Messages of the customer service, which arrive one after the other. */
export const measure: Measure = async ({ openPhone, sandbox, tell }) => {
  const phone = await openPhone({ at: '/#/pages/module/classify/classify' })
  await phone.see('.messages')
  const count = () => phone.run(() => Number(document.querySelector('.messages')!.textContent))
  const push = () =>
    sandbox.push({ mobile: '13800000001', channel: 'chat', message: { recordContent: '您好' } })
  // The first one is there once the channel is.
  await push()
  await phone.until(() => Number(document.querySelector('.messages')!.textContent) > 0)
  const time = await middleOf(7, async () => phone.fromBroker(push, String((await count()) + 1)))
  tell('From the broker to the number of unread messages, which the back end tells', 400, time)
  await phone.close()
}
