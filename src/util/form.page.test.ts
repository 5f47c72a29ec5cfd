/*
 * Mounts small forms made with `useForm` and works them as a user does, by typing, tapping, moving
 * the focus and going back. The cases cover when a field is marked, when the marks go again, where
 * the focus lands after a refusal, and how a form is locked while it is being sent.
 */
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
      // The field is empty again when `submit` clears the marks, so the broken rule must not show
      // afterwards.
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

test('whoever has a reader begins with the first field that lacks something, whichever is told', async () => {
  await openSample(() => {
    // The rules name `text` first, but the page shows `place` first. The notice follows the rules,
    // the focus follows the page.
    const rules = { text: [required('请填写内容')], place: [required('请填写地点')] }
    const { field, submit } = useForm({ text: '', place: '' }, rules, { long: true })
    return () => [
      h(TextRow, { ...field('place'), label: '地点' }),
      h(TextRow, { ...field('text'), label: '备忘' }),
      h('button', { onClick: () => submit(() => {}) }, '发送'),
    ]
  })
  await tap('发送')
  await see('请填写内容', '.notice *')
  // The row itself has the focus, not its input, so its text includes the problem.
  expect(document.activeElement?.textContent).toContain('请填写地点')
})

test('a field is judged once its user goes on to the next one, not when something opens above the form', async () => {
  await openSample(() => {
    const rules = { text: [required('请填写内容')] }
    const { field } = useForm({ text: '', place: '' }, rules, { live: true, long: true })
    return () => [
      h(TextRow, { ...field('text'), label: '备忘' }),
      h(TextRow, { ...field('place'), label: '地点' }),
      h('button', '选择'),
    ]
  })
  const goTo = async (label: string, kind: string) => (await see(label, kind)).focus()
  await goTo('备忘', 'input')
  await goTo('选择', 'button')
  // Outlasts the 200 ms that a field waits before it looks where the focus went. The button
  // belongs to no row, so nothing is checked.
  await new Promise(resolve => setTimeout(resolve, 300))
  await seeNot('请填写内容')
  await goTo('备忘', 'input')
  await goTo('地点', 'input')
  await see('请填写内容', '.problem')
})

test('a long form stays open until it is known whether it is accepted', async () => {
  let answer = () => {}
  await openSample(() => {
    const { field, submit } = useForm({ text: '' }, {}, { long: true })
    // The step stays pending until the test calls `answer`, which keeps the form busy.
    const send = () => new Promise<void>(resolve => (answer = resolve))
    return () => [
      h(TextRow, { ...field('text'), label: '备忘' }),
      h('button', { onClick: () => submit(send) }, '发送'),
    ]
  })
  await type('备忘', '订购螺丝')
  const isLocked = async () => (await see('备忘', 'input')).closest('[inert]') !== null
  expect(await isLocked()).toBe(false)
  await tap('发送')
  // What he added now would be lost.
  await expect.poll(isLocked).toBe(true)
  expect(await back()).toBe('stopped')
  answer()
  await expect.poll(isLocked).toBe(false)
  // Sending has settled the form, so nothing is unsent and leaving asks no question.
  expect(await back()).toBe('done')
})
