import { h } from 'vue'
import { expect, test } from 'vitest'
import TextRow from '@/components/form/TextRow.vue'
import { back } from '@/shell'
import { openSample, see, seeNot, tap, type } from '@/testing'
import { required, useForm } from './form'

test('a form that stays open once it is sent begins anew', async () => {
  const sent: string[] = []
  await openSample(() => {
    const { form, field, submit } = useForm({ text: '' }, { text: [required('请填写内容')] }, { long: true })
    const send = () => {
      sent.push(form.text)
      form.text = ''
    }
    return () => [
      h(TextRow, { ...field('text'), label: '备忘' }),
      h('button', { onClick: () => submit(send) }, '发送'),
    ]
  })
  await tap('发送')
  await see('请填写内容')
  await type('备忘', '订购螺丝')
  await tap('发送')
  await expect.poll(() => sent).toEqual(['订购螺丝'])
  await seeNot('请填写内容')
})

test('a long form stays open until it is known whether it is accepted', async () => {
  let answer = () => {}
  await openSample(() => {
    const { field, submit } = useForm({ text: '' }, {}, { long: true })
    const send = () => new Promise<void>(resolve => (answer = resolve))
    return () => [
      h(TextRow, { ...field('text'), label: '备忘' }),
      h('button', { onClick: () => submit(send) }, '发送'),
    ]
  })
  await type('备忘', '订购螺丝')
  await tap('发送')
  expect(await back()).toBe('stopped')
  answer()
  await expect.poll(() => back()).toBe('done')
})
