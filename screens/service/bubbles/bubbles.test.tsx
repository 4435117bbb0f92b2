/*
 * Checks what the message bubbles show and where a press on them leads. Most tests build a message
 * from raw fields, through the same two steps of reading and conversion, and render one view
 * alone. The last one runs the whole app, because it follows presses to other screens and back.
 */
import { act, screen } from '@testing-library/react-native';
import { ServiceSender, ServiceType } from '#/core/api/consult/serviceChat';
import { goBack } from '#/core/navigation/navigate';
import { readMessage, toItem } from '#/screens/service/client/items';
import { render } from '#/testing/render';
import { renderApp } from '#/testing/renderApp';
import { button, choose, expectTexts, fill, press, tap } from '#/testing/steps';
import { RobotChatImageAndTextView } from './RobotChatImageAndTextView';
import { RobotChatImageView } from './RobotChatImageView';
import { RobotChatNormalItemView } from './RobotChatNormalItemView';
import { RobotChatVideoView } from './RobotChatVideoView';

/**
 * The given fields are spread last, so a test can replace the default time.
 */
const message = (fields: object) => toItem(readMessage({ CreateTime: '2026-01-02 10:00:00', ...fields }));

/**
 * The extra data is turned into JSON text here, because the views get it only after it has been
 * parsed from that field.
 */
const answer = (extra: object, SenderType = ServiceSender.Robot) =>
  message({ SenderType, SenderName: '小维', Content: '您好', AdditionContent: JSON.stringify(extra) });

const TIP = '点击问题或回复数字查看答案';

test("a robot's answer offers its related questions", () => {
  const choose = jest.fn();
  const robot = answer({ RelatedQuestion: { 1: '如何退款？', 2: '1.5倍赔付是什么？' } });
  render(<RobotChatNormalItemView message={robot} isSender={false} chooseQuestion={choose} />);

  expectTexts('小维', '2026-01-02 10:00:00', '1.如何退款？', TIP);
  // The question itself begins with a number: "2." is the choice's prefix and "1.5" belongs to the
  // text, so only the prefix may be missing from what the callback gets.
  tap('button', '2.1.5倍赔付是什么？');
  expect(choose).toHaveBeenCalledWith('1.5倍赔付是什么？');
});

// An empty list still shows the tip, while null, JSON that breaks off and questions from a human
// agent don't.
test.each([
  ['no question', answer({ RelatedQuestion: {} }), true],
  ['nothing more', answer({ RelatedQuestion: null }), false],
  ['what cannot be read', message({ SenderType: 2, AdditionContent: '{"Rel' }), false],
  ["a person's questions", answer({ RelatedQuestion: { 1: 'a' } }, ServiceSender.Agent), false],
])('the tip needs a list of questions from the robot: %s', (_name, given, isShown) => {
  render(<RobotChatNormalItemView message={given} isSender={false} chooseQuestion={jest.fn()} />);
  expect(screen.queryAllByText(TIP)).toHaveLength(isShown ? 1 : 0);
  expect(screen.queryByText('1.a')).toBeNull();
});

test.each([
  [ServiceType.Agent, 0, '未读'],
  [ServiceType.Agent, 1, '已读'],
  [ServiceType.Robot, 1, undefined],
])('a message of the user to service %s, read %s: %s', (service, Readed, mark) => {
  const own = message({ SenderType: ServiceSender.User, ServiceType: service, Readed, Content: 'a' });
  render(<RobotChatNormalItemView message={own} isSender chooseQuestion={jest.fn()} />);
  expectTexts('我');
  // The pattern matches both marks, so undefined proves that neither is there, as for a message to
  // the robot even when it counts as read.
  expect(screen.queryByText(/读$/)?.children[0]).toBe(mark);
});

test('a video opens from its first frame, and a rich message keeps its words', async () => {
  render(
    <>
      <RobotChatVideoView message={message({ Content: '//x.test/a.mp4' })} isSender={false} />
      <RobotChatImageView message={message({ Content: '//x.test/a.png' })} isSender={false} />
      <RobotChatImageAndTextView message={message({ Content: '<p>请看图</p>' })} isSender={false} />
    </>,
  );
  button('播放视频');
  button('查看图片');
  expect(await screen.findByText('请看图')).toBeOnTheScreen();
});

test('pictures open among their neighbours, and links in the app', async () => {
  const app = await renderApp({ account: 'buyer', route: 'RobotChat' });
  // The two addresses joined by a comma become one group of pictures, and the third becomes a link
  // that ends before the Chinese full stop.
  fill('消息', 'https://x.test/1.png,https://x.test/2.png 见https://x.test/help。');
  await press('发送');

  await press('查看第2张图片');
  await app.expectRoute('ImageGalleryView', { index: 1, imageDatas: [{ url: 'https://x.test/1.png' }, {}] });
  // The gallery has to be closed before the link in the chat can be pressed.
  act(goBack);
  await choose('link', 'https://x.test/help', 2);
  await app.expectRoute('webView', { title: '', url: 'https://x.test/help' });
  // A single web view in the list shows that the repeated press opened the page only once.
  expect(app.routeNames()).toEqual(['Tabbar', 'RobotChat', 'webView']);
});
