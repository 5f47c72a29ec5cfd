/*
 * Checks what `RichText` leaves of the HTML it is given, and where a tap on its links leads.
 * `draw` mounts the component in an element outside the document and returns the drawn root, on
 * which the tests read the markup or click. Link tests compare the page that is opened, or the
 * calls of the `$tools` functions.
 */
import { createApp } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import { expectRefusal, openPage } from '@/testing'
import { $tools } from '@/norvane-df/utils/tools'
import { currentPage } from '@/shell'
import RichText from './RichText.vue'

function draw(html: string | null) {
  const place = document.createElement('div')
  createApp(RichText, { html }).mount(place)
  return place.querySelector('.rich-text')!
}

test.each([
  ['锤子 & 钳子 12" > 8"', '锤子 &amp; 钳子 12" &gt; 8"'],
  ['<img src="/a.png" onerror="alert(1)">', '<img src="/a.png">'],
  ['&lt;img src=x onerror=alert(1)&gt;', '&lt;img src=x onerror=alert(1)&gt;'],
  ['<a href="javascript:alert(1)">促销</a><script>alert(1)</script>', '<a>促销</a>'],
  ['<svg onload="alert(1)"><style>*{display:none}</style></svg>', ''],
  ['<form action="/">密码<input><select><option>1</select><textarea>2</textarea></form>', '密码'],
  [
    '<b style="color: red; font-size: 14px">加厚</b>',
    '<b style="color: red; font-size: calc(14px * var(--text-growth))">加厚</b>',
  ],
  [null, ''],
])('%s is drawn as %s', (html, drawn) => {
  // Scripts and styles go with their content, form controls go while the text beside them stays,
  // and escaped tags remain text. A font size in pixels is wrapped in `calc`, so that it grows
  // with `--text-growth`.
  expect(draw(html).innerHTML).toBe(drawn)
})

test('a link leads to a page of the app, also to another one of its kind, or to the web view', async () => {
  const goods = '/pages/module/commodity/goods-detail'
  expectRefusal('bill.detail')
  await openPage({ path: goods, query: { id: 1 } })
  const opened = async (address: string) => {
    // Pages are compared by identity, since a link from one goods page to another leaves the path
    // the same.
    const before = currentPage()
    // The click lands on the `b` inside the link, so the handler has to find the link around the
    // target.
    draw(`<a href="${address}"><b>更多</b></a>`).querySelector('b')!.click()
    await expect.poll(currentPage).not.toBe(before)
    return [currentPage()?.row.path, currentPage()?.query]
  }
  expect(await opened(`${goods}?id=2`)).toEqual([goods, { id: '2' }])
  // A full address of the app's own origin is opened as a page, not in the web view.
  expect(await opened(`${location.origin}/#/pages/system/system`)).toEqual(['/pages/system/system', {}])
  expect(await opened('#/pages/gone')).toEqual(['/norvane-df/pages/404', {}])
  expect(await opened('https://a.cn/b')).toEqual([
    '/norvane-df/pages/webview',
    { webviewPath: 'https://a.cn/b' },
  ])
  expect(await opened('/pages/gone?id=1')).toEqual(['/norvane-df/pages/404', {}])
  // An address without a scheme is completed with https before it goes to the web view.
  expect(await opened('www.a.cn')).toEqual([
    '/norvane-df/pages/webview',
    { webviewPath: 'https://www.a.cn/' },
  ])
})

test('a telephone number is dialled, and what has no address that the app knows leads nowhere', () => {
  const dialled = vi.spyOn($tools, 'callPhone').mockResolvedValue()
  const opened = vi.spyOn($tools, 'openLink').mockReturnValue()
  onTestFinished(() => void vi.restoreAllMocks())
  const article = draw(
    '<a href="tel:4000005100">a</a><a href="tel://110">d</a><a href="mailto:a@b.cn">b</a><a name="c">c</a>',
  )
  article.querySelectorAll('a').forEach(link => link.click())
  expect(dialled.mock.calls).toEqual([['4000005100'], ['110']])
  expect(opened).not.toHaveBeenCalled()
})
