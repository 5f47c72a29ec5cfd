/*
 * Compares the markup that `RichText` draws with the exact string expected for each input.
 * Harmless tags and styles stay, event handlers and script addresses are removed, and null gives
 * an empty element.
 */
import { createApp } from 'vue'
import { expect, test } from 'vitest'
import RichText from './RichText.vue'

function draw(html: string | null) {
  const place = document.createElement('div')
  createApp(RichText, { html }).mount(place)
  return place.querySelector('.rich-text')!.innerHTML
}

// The escaped image has to stay escaped: decoding it would turn text into a live element.
test.each([
  ['锤子 & 钳子 12" > 8"', '锤子 &amp; 钳子 12" &gt; 8"'],
  ['<b style="color: red">加厚</b>管箍', '<b style="color: red">加厚</b>管箍'],
  ['<img src="/a.png" onerror="alert(1)">', '<img src="/a.png">'],
  ['&lt;img src=x onerror=alert(1)&gt;', '&lt;img src=x onerror=alert(1)&gt;'],
  ['<a href="javascript:alert(1)">促销</a><script>alert(1)</script>', '<a>促销</a>'],
  ['<svg onload="alert(1)"><style>*{display:none}</style></svg>', ''],
  [null, ''],
])('%s is drawn as %s', (html, drawn) => {
  expect(draw(html)).toBe(drawn)
})
