import { expect, test } from 'vitest';

import { safeArticleText } from './article-text';

const shown = async (text: string) =>
  (await safeArticleText(text, async (names) => `file:///package/${names.join(' or ')}`)).text;

test.each([
  ['<p>Rest &amp; <b>sleep</b><br>well', '<p>Rest &amp; <b>sleep</b><br>well</p>'],
  [
    '<img src="images/a.png" alt="A &quot;bed&quot;">',
    '<img src="file:///package/images/a.png" alt="A &quot;bed&quot;">',
  ],
  ['<img src="my%20bed.png">', '<img src="file:///package/my%20bed.png or my bed.png">'],
  ['<img src="100%.png">', '<img src="file:///package/100%.png">'],
  ['<a href="content://p/a">Read on</a>', '<a href="content://p/a">Read on</a>'],
  [
    '<youtube videoid="v" caption="A walk"/><p>Next</p>',
    '<youtube videoid="v" caption="A walk"></youtube><p>Next</p>',
  ],
  ['<font color="red">Old</font> <CENTER>tags</CENTER>', 'Old tags'],
  // What could run code, leave the package, or pass for a part of the page around it.
  ['a<script>alert(1)</script><style>p{}</style><iframe src="//x">x</iframe>b', 'ab'],
  ['<p onclick="alert(1)" style="top:0">Press</p>', '<p>Press</p>'],
  [
    '<a href=" java\nscript:alert(1)">Press</a><a href="JavaScript:x">me</a>',
    '<a>Press</a><a>me</a>',
  ],
  ['<img src="../../documents/letter.png"><img src="/etc/passwd">', '<img><img>'],
  ['<img src="%2e%2e/letter.png">', '<img>'],
  ['</section><suggest-goal-button sectionid="s"/><section>Text', 'Text'],
  ['<constructor>Text</constructor>', 'Text'],
])('%s', async (text, expected) => {
  expect(await shown(text)).toBe(expected);
});
