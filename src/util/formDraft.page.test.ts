import { h } from 'vue'
import { expect, test } from 'vitest'
import TextRow from '@/components/form/TextRow.vue'
import { storage } from '@/shell'
import { openSample, see, tap, type } from '@/testing'
import { useForm } from './form'

test('what has been sent is no draft any more, though its page still tells so', async () => {
  await openSample(() => {
    const { field, submit } = useForm({ text: '' }, {}, { long: true, draft: 'note' })
    const send = (isAccepted: boolean) => (isAccepted ? Promise.resolve() : Promise.reject(Error('refused')))
    return () => [
      h(TextRow, { ...field('text'), label: '备忘' }),
      h('button', { onClick: () => submit(() => send(false)).catch(() => {}) }, '发送失败'),
      h('button', { onClick: () => submit(() => send(true)) }, '发送'),
    ]
  })
  await type('备忘', '订购螺丝')
  await expect.poll(() => storage.get('note')).toMatchObject({ fields: { text: '订购螺丝' } })
  await tap('发送失败')
  expect(storage.get('note')).toBeDefined()
  await tap('发送')
  await expect.poll(() => storage.get('note')).toBeUndefined()
  expect(await see('备忘', 'input')).toHaveProperty('value', '订购螺丝')
})
