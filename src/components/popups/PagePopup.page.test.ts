/*
 * Checks that the back key closes pop-ups one at a time, and searches the sources for pop-ups that
 * it would miss. The first test works on a sample page, the second reads the components' text
 * without running them.
 */
import { expect, test } from 'vitest'
import { h, ref, type Ref } from 'vue'
import { pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { openSample, see, seeNot, tap } from '@/testing'
import PagePopup from './PagePopup.vue'

test('the back key closes what was opened last, and nothing on the page below', async () => {
  await openSample(() => {
    const [sheet, question] = [ref(false), ref(false)]
    const popup = (show: Ref<boolean>, text: string) =>
      h(PagePopup, { show: show.value, 'onUpdate:show': shown => (show.value = shown!) }, () =>
        h('button', { onClick: () => (question.value = true) }, text),
      )
    // The question stands before the sheet here but is opened after it, so closing by place in the
    // page would give the wrong order.
    return () => [
      h('button', { onClick: () => (sheet.value = true) }, '打开'),
      popup(question, '确定吗'),
      popup(sheet, '下一步'),
    ]
  })
  await tap('打开')
  await tap('下一步')
  await see('确定吗')

  await pushPage('/pages/system/system')
  // This press belongs to the page on top; both pop-ups below must outlast it.
  await pressBackKey()
  await see('确定吗')
  await pressBackKey()
  await seeNot('确定吗')
  await see('下一步')
  await pressBackKey()
  await seeNot('下一步')
  await see('打开')
})

/** The kit's pop-ups. The back key would leave them and close the page: `PagePopup` stands in for most of them. */
const bare =
  /<van-(popup|dialog|action-sheet|share-sheet|popover|dropdown-menu|image-preview|number-keyboard|calendar(?![^>]*:poppable="false"))\b/

test('no page has a pop-up that the back key passes by', () => {
  const sources = import.meta.glob<string>(['../**/*.vue', '!../shell/**', '!./PagePopup.vue'], {
    query: '?raw',
    import: 'default',
    eager: true,
  })
  // Guards against a pattern that finds no files, with which the check below would pass without
  // having looked at anything.
  expect(Object.keys(sources).length).toBeGreaterThan(100)
  // A file may use the kit's pop-ups if it calls `useBackKeyClose`. A calendar with
  // `:poppable="false"` in its tag isn't counted.
  const passedBy = Object.keys(sources).filter(
    file => bare.test(sources[file]) && !sources[file].includes('useBackKeyClose('),
  )
  expect(passedBy).toEqual([])
})
