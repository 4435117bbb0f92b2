/*
 * Checks how raw message content is split for display, for plain messages, rich ones and the
 * robot's answers. Each group of cases first flattens the parsed result into short strings with
 * marks for links, emoji and pictures, so that a case can be read as input and expected output.
 * The last cases guard the running time on very long input.
 */
import { parseHtml } from '#/components/html/parseHtml';
import { answerParts } from '#/screens/service/robot-views/answerParts';
import { piecesOf } from './pieces';
import { richHtml } from './richHtml';

/** A plain message as text: links in brackets, emoji in braces with their size, pictures between "!". */
const plain = (content: string) =>
  piecesOf(content)
    .map((piece) => {
      if (piece.kind === 'pictures') return `!${piece.addresses.join(' ')}!`;
      if (piece.kind === 'emoji') return `{${piece.text} ${piece.size}}`;
      return piece.kind === 'link' ? `[${piece.text}]` : piece.text;
    })
    .join('');

/**
 * Without a file ending this counts as a link; the cases add one, such as ".png", to make it a
 * picture.
 */
const A = 'https://x.test/a';

// In the picture list, commas split only directly before a scheme: ",," disappears between the two
// addresses, while the comma in "w=9,h=9" stays in the second one. An unknown emoji in closed
// brackets is dropped, but one without its closing bracket stays as text.
test.each([
  ['an address before Chinese text', `见${A}?b=1&amp;c=2。谢谢`, `见[${A}?b=1&c=2]。谢谢`],
  ['an address before a full stop', `See ${A}. ${A}, ok`, `See [${A}]. [${A}], ok`],
  [
    'emoji of both kinds, and unknown ones',
    '[/smile]a[/smile_kf][/nobody][/smile',
    '{[/smile] 21}a{[/smile_kf] 128}[/smile',
  ],
  ['an emoji behind an address', `${A}[/smile]`, `[${A}]{[/smile] 21}`],
  ['a list of pictures', `看${A}.PNG,,${A}.jpg?w=9,h=9 好`, `看\n!${A}.PNG ${A}.jpg?w=9,h=9!\n好`],
  [
    'a picture that only its host tells',
    'https://talk.velmora.test/api/customer/messagedetails?id=7',
    '!https://talk.velmora.test/api/customer/messagedetails?id=7!',
  ],
  ['tags', '&lt;b onclick="x()"&gt;a</b><script>b\n1 < 2', 'ab\n1 < 2'],
  ['signs that are no tags', '1<2 并且 3>2 &lt;在吗&gt;', '1<2 并且 3>2 <在吗>'],
])('a plain message shows %s', (_name, content, expected) => {
  expect(plain(content)).toBe(expected);
});

/** A rendered rich message as text, one entry for each block. */
const rich = (content: string) =>
  parseHtml(richHtml(content)).map((block) => {
    // Blocks that are neither image nor text are given by their kind alone, so an unexpected one
    // shows up in the comparison.
    if (block.kind === 'image') return `!${block.src}`;
    return block.kind === 'text'
      ? block.runs.map(({ text, href }) => (href ? `[${text}](${href})` : text)).join('')
      : block.kind;
  });

// Commas next to a picture go away and those between words stay. A picture's address is replaced
// only if it fills the whole part between commas, which is why "a" keeps the address behind it.
// Content that already has a link or image tag skips this replacement altogether.
test.each([
  ['escaped markup', '&lt;p&gt;a&amp;nbsp;b&lt;/p&gt;&lt;p&gt;c&lt;/p&gt;', ['a b', 'c']],
  ['a picture without a scheme', 'a<img src="//x.test/1">', ['a', '!https://x.test/1']],
  ['two pictures', `${A}.png， ${A}.gif?w=9`, [`!${A}.png`, `!${A}.gif?w=9`]],
  ['pictures without a scheme', '//x.test/a.png,//x.test/b.png', [`!${A}.png`, '!https://x.test/b.png']],
  ['words beside a picture', `您好，见图,${A}.png,a ${A}.png`, ['您好，见图', `!${A}.png`, `a ${A}.png`]],
  ['a link, and an address that stays text', `<a href="${A}">a</a>,${A}.png`, [`[a](${A}),${A}.png`]],
  [
    'live markup',
    '&lt;img src=x onerror=x()&gt;&lt;script&gt;x()&lt;/script&gt;<a href="javascript:x()">a</a>',
    ['a'],
  ],
])('a rich message shows %s', (_name, content, expected) => {
  expect(rich(content)).toEqual(expected);
});

// Unlike in a plain message, an unknown emoji is kept here as it was written.
test('a rich message shows its emoji as pictures, and unknown ones as text', () => {
  expect(rich('a[/smile][/nobody]')).toEqual([
    'a',
    expect.stringMatching(/^!https.*emoji.*smile/),
    '[/nobody]',
  ]);
});

// A picture's address among words becomes a picture, but one that is the whole answer stays an
// address. The same picture given twice is shown twice, and tags are left in the text.
test.each([
  [`<b>a</b> ${A}.png b`, ['<b>a</b>', `!${A}.png`, 'b']],
  [`见 ${A}.png?w=9,h=9。b`, ['见', `!${A}.png?w=9,h=9`, '。b']],
  [`${A}.png`, [`[${A}.png]`]],
  [`见 ${A} //x.test/1.jpg //x.test/1.jpg`, [`见 [${A}]`, '!//x.test/1.jpg', '!//x.test/1.jpg']],
])('the answer %s', (content, expected) => {
  const shown = answerParts(content).map((part) =>
    part.kind === 'picture'
      ? `!${part.address}`
      : part.tokens.map(({ kind, text }) => (kind === 'address' ? `[${text}]` : text)).join(''),
  );
  expect(shown).toEqual(expected);
});

// Searching from each position to the end of such a text would take half a minute.
test.each([
  ['<', piecesOf],
  [' //', answerParts],
])('a text of nothing but "%s" is read at once', (part, read) => {
  // The second text is 600,000 characters long, so work that grows with the square of the length
  // would go far beyond the limit of 5,000 ms.
  const started = performance.now();
  read(part.repeat(200_000));
  expect(performance.now() - started).toBeLessThan(5000);
});
