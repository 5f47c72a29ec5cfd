/*
 * Draws short texts with markdownHtml, above all those in which a sign of Markdown is meant as a
 * plain character.
 */
import { expect, test } from 'vitest'
import { markdownHtml } from './markdown'

// In "10~~20元" a digit stands before the tildes, so they stay text, while those behind a comma
// strike out. A single star never opens anything, but may stand within bold text.
test.each([
  ['**签到**送\n- 一\n- 二', '<p><strong>签到</strong>送</p><ul><li>一</li><li>二</li></ul>'],
  ['**注意：**先断电', '<p><strong>注意：</strong>先断电</p>'],
  ['***多*** `a**b**`', '<p><strong>多</strong> <code>a**b**</code></p>'],
  ['M8*80和**M10*100**的`2*3`', '<p>M8*80和<strong>M10*100</strong>的<code>2*3</code></p>'],
  ['6寸*4和8寸*4，(20)*(30)和(40)*(50)', '<p>6寸*4和8寸*4，(20)*(30)和(40)*(50)</p>'],
  ['[图](http://x.cn/a*b)', '<p><a href="http://x.cn/a*b">图</a></p>'],
  ['10元~20元和30~40元，~~没有~~', '<p>10元~20元和30~40元，<del>没有</del></p>'],
  ['10~~20元和30元~~40元', '<p>10~~20元和30元~~40元</p>'],
  ['>5mm的\n>=8mm的\n> 引用', '<p>&gt;5mm的<br>&gt;=8mm的</p><blockquote><p>引用</p></blockquote>'],
  ['一行\n两行', '<p>一行<br>两行</p>'],
  ['<img src=x onerror=alert(1)>', '<p>&lt;img src=x onerror=alert(1)&gt;</p>'],
  ['价格<b>高</b>\n<div>\n的', '<p>价格&lt;b&gt;高&lt;/b&gt;<br>&lt;div&gt;<br>的</p>'],
  ['5<6 & "M4*25"', '<p>5&lt;6 &amp; &quot;M4*25&quot;</p>'],
])('%j is drawn as %s', (text, html) => {
  // Line breaks between the blocks don't matter here.
  expect(markdownHtml(text).replace(/\n/g, '')).toBe(html)
})
