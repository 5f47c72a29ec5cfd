/*
 * Checks that a finished payment leaves nothing behind that would change the next one, by buying
 * twice on the same page.
 */
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { events, onShow } from '@/shell'
import { openSample, see, seeNot, tap } from '@/testing'
import Payment from './Payment.vue'

test('after a purchase the next one begins anew', async () => {
  const onOnSuccess = vi.fn()
  const sandbox = await openSample(() => {
    // Each show of the page tells the component that the buyer may be back from the payment
    // service.
    onShow(() => events.emit('_payment_maybe_callback'))
    return () => [h(Payment, { bizType: '4', amount: '12.5', title: '确认购买', onOnSuccess })]
  })
  await tap('微信支付')
  for (const count of [1, 2]) {
    await tap('确认购买')
    await tap('立即支付')
    await vi.waitFor(() => expect(onOnSuccess).toHaveBeenCalledTimes(count))
    // The second round may begin only when the message of the first has gone.
    await seeNot('支付成功')
  }
  await see('确认购买')
  const begun = await sandbox.calls({ key: 'payment.createWxOrder' })
  expect(begun.map(({ body }) => body)).toEqual(
    Array.from({ length: 2 }, () => ({ type: '4', amount: '12.5', orderNum: '' })),
  )
})
