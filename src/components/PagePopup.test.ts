/*
 * Checks that the back key closes pop-ups in the reverse order of their opening before it closes
 * the page, and that the pages use `PagePopup` where the kit's own pop-ups would escape that key.
 * The first test drives a sample page with two pop-ups, while the second searches the source text
 * of the Vue files.
 */
import { defineComponent, h, ref, type Component } from 'vue'
import { afterEach, expect, test, vi } from 'vitest'
import { manifest } from '@/manifest'
import { currentPage, pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { openPage, see, seeNot, tap } from '@/testing'
import PagePopup from './PagePopup.vue'

const path = '/pages/example/index'

/** Two pop-ups, the second of which opens above the first. */
const Sample: Component = defineComponent(() => {
  const question = ref(false)
  const sheet = ref(false)
  const popup = (shown: typeof sheet, text: string) =>
    h(PagePopup, { show: shown.value, 'onUpdate:show': show => (shown.value = show ?? false) }, () =>
      h('button', { onClick: () => (question.value = true) }, text),
    )
  // `question` is drawn before `sheet` but opened after it, so closing by the order of drawing
  // would fail the test.
  return () => [
    h('button', { onClick: () => (sheet.value = true) }, '打开'),
    popup(question, '确定吗'),
    popup(sheet, '下一步'),
  ]
})

afterEach(() => void vi.restoreAllMocks())

test('the back key closes what was opened last, then the page', async () => {
  vi.spyOn(manifest, 'componentAt').mockReturnValue(async () => ({ default: Sample }))
  await openPage('/pages/system/system')
  await pushPage(path)
  await tap('打开')
  await tap('下一步')
  await see('确定吗')

  // A page on top takes the back key for itself: the first press closes the menu and leaves both
  // pop-ups below open.
  await pushPage('/pages/example/menu')
  await pressBackKey()
  await vi.waitFor(() => expect(currentPage()?.row.path).toBe(path))
  await see('确定吗')

  await pressBackKey()
  await seeNot('确定吗')
  await see('下一步')
  await pressBackKey()
  await seeNot('下一步')
  expect(currentPage()?.row.path).toBe(path)
  // With no pop-up left, the same key now closes the page.
  await pressBackKey()
  expect(currentPage()?.row.path).toBe('/pages/system/system')
})

/** The kit's pop-ups. The back key would leave them and close the page: `PagePopup` stands in for all of them. */
const bare =
  /<van-(popup|dialog|action-sheet|share-sheet|popover|dropdown-menu|image-preview|number-keyboard|calendar(?![^>]*:poppable="false"))\b/

test('no page has a pop-up that the back key passes by', () => {
  const sources = import.meta.glob<string>(['../**/*.vue', '!../shell/**', '!./PagePopup.vue'], {
    query: '?raw',
    import: 'default',
    eager: true,
  })
  // A wrong glob would find no files and let the next check pass on an empty list.
  expect(Object.keys(sources).length).toBeGreaterThan(100)
  expect(Object.keys(sources).filter(file => bare.test(sources[file]))).toEqual([])
})
