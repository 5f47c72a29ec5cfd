/*
 * Puts names through nameHtml and into an element, then reads back what the browser itself makes
 * of them.
 */
import { expect, test } from 'vitest'
import { nameHtml } from './html'

test.each([
  ['M6 螺栓', 'M6 螺栓'],
  ['<b style="color: red" onclick="alert(1)">M6&times;20</b> 螺栓', '<b>M6×20</b> 螺栓'],
  ['<a href="javascript:alert(1)"><em>M6</em></a><img src=x onerror=alert(1)>', '<em>M6</em>'],
  ['&lt;img src=x onerror=alert(1)&gt; 5 & 6', '&lt;img src=x onerror=alert(1)&gt; 5 &amp; 6'],
  ['螺栓<script>alert(1)</script><svg><text>x</text><style><img src=x></style></svg>', '螺栓'],
  [
    '<math><mtext><table><mglyph><style><!--</style><img title="--&gt;&lt;img src=x onerror=alert(1)&gt;">',
    '',
  ],
  ['<xmp><b onclick="alert(1)">M6</b></xmp>', '&lt;b onclick="alert(1)"&gt;M6&lt;/b&gt;'],
  [null, ''],
])('of the name %s, %s is drawn', (name, drawn) => {
  const place = document.createElement('div')
  // nameHtml writes "<" as a numeric reference, and innerHTML reads it back as "&lt;", so the
  // expected side is in the browser's spelling, not the function's.
  place.innerHTML = nameHtml(name)
  expect(place.innerHTML).toBe(drawn)
})
