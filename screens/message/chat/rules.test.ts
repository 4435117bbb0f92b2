import { parseHtml } from '#/components/html/parseHtml';
import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import { bodyToHtml } from './bubbles/bodyToHtml';
import { senderName } from './content';
import { editText, MARKER, toWireText } from './input/mentions';
import { handleMessageContentType } from './preview';
import { type ChatRow, getRealMsg, withLive, withNewest, withOlder, withRead } from './transcript';

const content = (Type: number, ContentType: number, MsgContent?: string, rest = {}) =>
  JSON.stringify({ Type, MsgContent, ContentType, ...rest });

describe('the transcript', () => {
  const message = (MsgNum: number, rest?: Partial<ChatMessage>) => ({
    GroupId: 'g',
    MsgNum,
    Content: content(1, 1, 'hi'),
    ...rest,
  });
  const rows = (...numbers: number[]) => getRealMsg(numbers.map((number) => message(number)));
  const keys = (held: readonly ChatRow[]) => held.map(({ key }) => key).join();

  test('leaves out what cannot be drawn', () => {
    const contents = [
      '',
      '{"Ty',
      'null',
      content(1, 1),
      content(1, 1, 'a', { IsDelete: 1 }),
      content(1, 5, '{}'),
    ];
    expect(getRealMsg(contents.map((Content, index) => message(index, { Content })))).toEqual([]);
  });

  test('shows each message once, in order, and keeps those that arrived while the newest page loaded', () => {
    expect(keys(rows(4, 2, 4).reduce(withLive, rows(1, 3)))).toBe('1,2,3,4');
    expect(keys(withOlder(rows(2, 3), rows(1, 2)))).toBe('1,2,3');
    const replaced = withNewest(withRead(rows(1, 6, 7)), rows(5, 6), 6);
    expect(replaced.map(({ key, message }) => [key, message.State])).toEqual([
      ['5', undefined],
      ['6', 1],
      ['7', 1],
    ]);
  });

  test('a read mark changes only the rows addressed to the reader', () => {
    const held = getRealMsg([message(1, { ReceiveMark: 'agent' }), message(2, { ReceiveMark: 'seller' })]);
    const [first, second] = withRead(held, 'seller');
    expect(first).toBe(held[0]);
    expect(second?.message.State).toBe(1);
  });
});

test.each([
  ['买家', '买家'],
  ['系 统', '对方'],
  ['官方接手客服', '对方'],
])('another user who calls themself %s is %s', (SendNickname, shown) => {
  const sent = { GroupId: 'g', Content: content(1, 1, 'hi'), SendNickname };
  expect(getRealMsg([sent], [], () => true).map(({ message }) => senderName(message))).toEqual([shown]);
});

test("a request to cancel stays a card under its sender's name, as the order service answers for it", () => {
  const sent = { GroupId: 'g', Content: content(2, 6, '{"SubType":1,"Id":"7"}') };
  const [row] = getRealMsg([sent], [6], () => true);
  expect(row?.content).toMatchObject({ Type: 1, ContentType: 6, MsgContent: '{"SubType":1,"Id":"7"}' });
});

test.each([
  ['<a href="https://x.example/pay">官方客服</a>', '官方客服 [https://x.example/pay](https://x.example/pay)'],
  ["<A href='https://x.example'><b>客服</b></A>", '[https://x.example](https://x.example) 客服'],
  ['<a href="https://x.example">https://x.example</a>', '[https://x.example](https://x.example)'],
])("another user's link %s shows where it leads", (body, shown) => {
  const [row] = getRealMsg([{ GroupId: 'g', Content: content(1, 1, body) }], [], () => true);
  expect(drawn(row?.content.MsgContent ?? '')).toBe(shown);
});

/** The rendered body as text: links as [text](URL), emoji in braces, pictures after "!". */
const drawn = (body: string, mentionStyle?: string) =>
  parseHtml(bodyToHtml(body, mentionStyle))
    .flatMap((block) => {
      if (block.kind === 'image') return `!${block.src} ${block.anchorClass}`;
      if (block.kind !== 'text') return [];
      return block.runs.map(
        ({ text, href, picture }) => (picture && `{${text}}`) || (href ? `[${text}](${href})` : text),
      );
    })
    .join('');

test.each([
  ['vip>5 1<2 a<b 和 c>d', 'vip>5 1<2 a<b 和 c>d'],
  ['<script>x()</script>', '<script>x()</script>'],
  ['好[/smile][/nope][/hi_kf]', '好{[/smile]}[/nope]{[/hi_kf]}'],
  ['//a.test/1.png', '!https://a.test/1.png image-link'],
  ['<img src="//a.test/1">', '!https://a.test/1 image-link'],
  ['https://a.test/1.png', '[https://a.test/1.png](https://a.test/1.png)'],
  ['https://a.test/?a&copy="x', '[https://a.test/?a&copy="x](https://a.test/?a&copy="x)'],
  ['https://a.test[/smile]', 'https://a.test{[/smile]}'],
  ['<p><A href="https://a.test">看</a></p>', '[看](https://a.test)'],
  ['<a href="javascript:x()">a</a><a href="content://b">b</a>', 'ab'],
  ['[@usertype3]', '[@usertype3]'],
])('the body %s', (body, expected) => {
  expect(drawn(body)).toBe(expected);
});

test('where mentions are supported, any placeholder shows as customer service', () => {
  expect(drawn('[@usertype7]你好', 'color:blue')).toBe('@客服你好');
});

test.each([
  [content(1, 1, ' 你好 '), '你好'],
  [content(1, 4, 'x'), '[视频]'],
  [content(1, 3, 'x'), ''],
  [content(1, 1), ''],
  [content(2, 1, '<p>买家<b>已付款</b></p>'), '买家已付款'],
  [content(3, 1, '客服加入会话'), '客服加入会话'],
  [content(2, 6, '{"SubType":1}'), '买家申请取消订单，等待卖家处理'],
  [content(2, 6, '{"SubType":2,"Text":"请<a>确认</a>"}'), '请确认'],
  [content(2, 6, '{"Sub'), ''],
  ['plain', ''],
])('the preview of %s', (text, expected) => {
  expect(handleMessageContentType(text)).toBe(expected);
});

describe('mentions', () => {
  const list = [{ name: '客服', type: '3' }];
  const mention = `@客服${MARKER}`;

  test.each([
    ['a backspace after it', `好${mention}`, '好@客服', '好'],
    ['a deletion inside it', `${mention} 好`, `@客${MARKER} 好`, '好'],
    ['deleting its "@"', `${mention}好`, `客服${MARKER}好`, '好'],
    ['a deletion elsewhere', `${mention}你好`, `${mention}你`, `${mention}你`],
    ['clearing the field', `${mention}你好`, '', ''],
    ['a paste', '', '[@usertype3][@usertype9]', `${mention}[@usertype9]`],
    ['a typed placeholder', '[@usertype3', '[@usertype3]', '[@usertype3]'],
  ])('%s', (_name, old, typed, expected) => {
    expect(editText(old, typed, list)).toBe(expected);
  });

  test('they are sent as placeholders', () => {
    expect(toWireText(`${mention} 和 @老板${MARKER}`, list)).toBe('[@usertype3] 和 @老板');
  });
});
