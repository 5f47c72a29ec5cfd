/*
 * Checks what a draft keeps and when it gives way. The first test sends a form that is refused and
 * then accepted, and watches the phone's storage. The table hands `takeRecord` a record that has
 * changed elsewhere: each case gives the change made here, the change made there, the fields that
 * result, and whether all that was changed here is still in place.
 */
import { h, reactive } from 'vue'
import { expect, test } from 'vitest'
import TextRow from '@/components/form/TextRow.vue'
import { storage } from '@/shell'
import { openSample, see, tap, type } from '@/testing'
import { useForm } from './form'
import { useFormDraft } from './formDraft'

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
  // A step that fails never gets to `settle`, so the draft remains.
  expect(storage.get('note')).toBeDefined()
  await tap('发送')
  await expect.poll(() => storage.get('note')).toBeUndefined()
  expect(await see('备忘', 'input')).toHaveProperty('value', '订购螺丝')
})

const address = {
  town: '桐琴镇',
  street: '大街5号',
  mobile: '13800000001',
  photo: { id: 1, url: '/1?sign=1' },
}

// Town and street go together: with a new street here and a new town there, both come from the
// record, and the street is '大街5号' again. A photo is compared by its id, so '/1?sign=2' is no
// change to photo 1.
test.each<[string, Partial<typeof address>, Partial<typeof address>, Partial<typeof address>, boolean]>([
  [
    'stays beside what changes there',
    { street: '5号2楼' },
    { mobile: '139' },
    { street: '5号2楼', mobile: '139' },
    true,
  ],
  ['gives way to another change of it', { mobile: '137' }, { mobile: '139' }, { mobile: '139' }, false],
  ['is the same as that', { mobile: '139' }, { mobile: '139' }, { mobile: '139' }, true],
  [
    'moves to no other town',
    { street: '5号2楼' },
    { town: '芝英镇' },
    { town: '芝英镇', street: '大街5号' },
    false,
  ],
  [
    'is a photo, whose address is another one each time',
    { photo: { id: 2, url: '/2?sign=1' } },
    { photo: { id: 1, url: '/1?sign=2' } },
    { photo: { id: 2, url: '/2?sign=1' } },
    true,
  ],
])(
  'what is changed here while the record is open elsewhere, too, %s',
  async (what, mine, now, result, isComplete) => {
    // A copy, as the form is written to and `address` serves every case.
    const form = reactive({ ...address })
    let draft!: ReturnType<typeof useFormDraft<typeof address>>
    await openSample(() => {
      // The case's title is the storage key, which keeps the cases' drafts apart.
      draft = useFormDraft(form, { draft: what, together: ['town', 'street'] })
      return () => []
    })
    Object.assign(form, mine)
    expect(draft.takeRecord({ ...address, ...now })).toBe(isComplete)
    expect(form).toEqual({ ...address, ...result })
    // Whoever has been told sends what he fills in then.
    Object.assign(form, mine)
    // The first call has noted this record as the one held, so it no longer counts as changed
    // elsewhere, and the same input now stays.
    expect(draft.takeRecord({ ...address, ...now })).toBe(true)
    expect(form).toMatchObject(mine)
  },
)
