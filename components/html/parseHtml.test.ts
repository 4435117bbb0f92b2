/*
 * Feeds short pieces of HTML to the parser and compares what comes out. `outline` reduces the
 * blocks to plain strings and arrays, for tests of structure, while `runsOf` keeps the runs whole,
 * for tests of styles and links.
 */
import type { Block } from './model';
import { parseHtml } from './parseHtml';

/**
 * A table becomes a list of rows, each a flat list of its cells' texts. A picture without a width
 * ends in "undefined".
 */
function outline(block: Block): unknown {
  if (block.kind === 'text') return (block.marker ?? '') + block.runs.map((run) => run.text).join('');
  if (block.kind === 'table') return block.rows.map((cells) => cells.flatMap((cell) => cell.map(outline)));
  return block.kind === 'image' ? `${block.src} ${block.width}` : '---';
}

const runsOf = (html: string) =>
  parseHtml(html).flatMap((block) => (block.kind === 'text' ? block.runs : []));

// The 20,000 nested elements go far past the depth limit, so only the text before them stays.
// `constructor` checks that a tag named like a built-in property is treated as any unknown tag.
test.each([
  ['blanks and entities', '<p>  a \n <b> b</b>&amp;c </p>', ['a b&c']],
  [
    'empty elements',
    '<p>a</p><p><br></p><div>&nbsp;</div><meta charset="utf-8"><p>b<br>c</p>',
    ['a', 'b\nc'],
  ],
  ['lists', '<ol><li>a</li><li><p>b</p></li></ol><ul><li>c</ul>d', ['1.a', '2.b', '•c', 'd']],
  ['tables', '<table><tbody><tr><td>a<td>b</tr></tbody></table>', [[['a', 'b']]]],
  ['pictures', 'a<img src="//x.test/1.png" style="width:50%">b', ['a', '//x.test/1.png 50%', 'b']],
  ['nesting without end', `a${'<b>'.repeat(20_000)}b`, ['a']],
  ['unclosed and unknown tags', '<div><constructor>a<b>b', ['ab']],
  [
    'live markup',
    '<script>x()</script><style>p{}</style><iframe>f</iframe><img src="file:///a" onerror="x()">a',
    ['a'],
  ],
])('%s', (_name, html, expected) => {
  expect(parseHtml(html).map(outline)).toEqual(expected);
});

test('the margins of neighbours collapse', () => {
  // The first block has no gap. Between the paragraphs the margins 8, 0 and 8 give 8, and before
  // the heading 8 and 12 give 12.
  expect(parseHtml('<p>a</p><div><p>b</p></div><h2>c</h2>').map((block) => block.gap)).toEqual([0, 8, 12]);
});

test('only listed styles pass, and are inherited', () => {
  const html =
    '<p style="color:#f00;position:fixed;background-color:url(x)"><b style="font-size:90px">a</b></p>';
  expect(runsOf(html)[0]?.style).toEqual({ color: '#f00', fontWeight: 'bold', fontSize: 22 });
});

test('a link has the colour of links, unless it is given one itself', () => {
  const link = (style: string) => `<a href="https://x.test/" style="${style}">a</a>`;
  const colours = runsOf(`<p style="color:#666">a${link('')}${link('color:#f00')}</p>`);
  expect(colours.map(({ style }) => style.color)).toEqual(['#666', undefined, '#f00']);
});

test.each(['javascript:x()', ' JaVa&#10;Script:x()', 'data:text/html,x'])('%s is no link', (href) => {
  // The text stays, but without an address. The second case has a leading blank and an encoded
  // line break inside its scheme.
  expect(runsOf(`<a href="${href}">a</a>`)).toEqual([{ text: 'a', style: {}, href: undefined }]);
});
