/*
 * Checks how HTML is turned into plain text and into blocks. Each pair in the table goes through
 * textOf and must come out equal to the character, so spaces, line breaks and entities count. The
 * block checks use blocksOf on tables whose end tags are partly left out, and look at how many
 * tables, rows and cells come out.
 */
import { blocksOf, textOf } from '../src/core/readHtml';
import { expect, test } from './client';

test('a text keeps all that somebody wrote, and nothing of the marks around it', () => {
  // Left is the input, right the exact text expected. Input without real tags keeps its line
  // breaks and its "<", while line breaks inside a paragraph become spaces.
  const table = [
    ['<p>One</p><div>Two <b>three</b><br>four</div>', 'One\nTwo three\nfour'],
    ['First line\n\n  second: a<b, x < y and z > 3', 'First line\n\n  second: a<b, x < y and z > 3'],
    ['Write to <anna@school.example>, is 5 <? 6', 'Write to <anna@school.example>, is 5 <? 6'],
    ['<p>a<b, but\n x <y and z></p>', 'a<b, but x <y and z>'],
    ['Fish &amp; chips, caf&eacute;&nbsp;&lt;b&gt; &amp;lt;', 'Fish & chips, café\u00a0<b> &lt;'],
    ['If a<b and c>0, see school.example/?a=1&section=2', 'If a<b and c>0, see school.example/?a=1&section=2'],
    ['<p class="a>b"id=c style= "d: e">1</p><td nowrap>2</td><hr noshade/><b title="a<b">3</b>', '1\n2\n3'],
    // An editor's own work, out of quotes within quotes.
    ['<p><span style="font-family: " open="" sans",="" sans-serif;"="">Hello</span></p>', 'Hello'],
    ['<pre>for i in x:\n  print(i)\n</pre><p>a\n  b</p>', 'for i in x:\n  print(i)\na b'],
    ['10<sup>-3</sup> H<sub>2</sub>O, 1<sup>st</sup>, 30<sup>°</sup>', '10⁻³ H₂O, 1ˢᵗ, 30°'],
    ['Nile<sup>[1]</sup>, SO<sub>4</sub><sup>2–</sup>', 'Nile⁽¹⁾, SO₄²⁻'],
    ['2n or 2<sup><i>n</i> + 1</sup> or 10<span style="vertical-align:super"><b>8</b></span>', '2n or 2ⁿ ⁺ ¹ or 10⁸'],
    ['x<sup>q</sup> x<sup><b>a</b>/b </sup>e<sup>x<sup>2</sup></sup> a<sub>B</sub>', 'x^q x^(a/b) e^(x²) a_B'],
    ['<ol start="x"><li>a</ol><ol start="0"><li>b</ol>', '1. a\n0. b'],
    ['<ol start="3"><li><p>a</p><p>b</p></li> <li>c</li></ol><ul><li>d</ul>', '3. a\nb\n4. c\n• d'],
    ['<table><tr><th>A<th>B</tr><tr><td>1<td>2</table>', 'A B\n1 2'],
    ['<!DOCTYPE html><title>No</title><script>a < "</p>"</script><style>p</style><!-- <p>no -->Yes<o:p></o:p>', 'Yes'],
    ['', ''],
  ] as const;
  for (const [html, text] of table) expect(textOf(html)).toBe(text);
  // Two tables side by side must stay two blocks, even where cells and rows are never closed.
  expect(blocksOf('<table><tr><td>1<tr><td>2</table><table><tr><td>3</table>')).toHaveLength(2);
});

test('a table that follows another has columns of its own', () => {
  // toMatchObject compares the lengths of arrays, so the empty objects count cells: one row of
  // two, then two rows of one.
  const tables = blocksOf('<table><tr><td>1<td>2</tr></table><table><tr><td>3</tr><tr><td>4</tr></table>');
  expect(tables).toMatchObject([{ rows: [[{}, {}]] }, { rows: [[{}], [{}]] }]);
});
