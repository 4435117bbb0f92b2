import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { pressBackKey } from '#/testing/phone';
import { render } from '#/testing/render';
import { webViewCommands } from '#/testing/stand-ins/webView';
import { passTime } from '#/testing/time';
import { AgreementDialog } from './AgreementDialog';
import { BuyPromentView } from './BuyPromentView';
import { FormAntiFraudModal } from './FormAntiFraudModal';
import { PublishBottomHTMLModal } from './PublishBottomHTMLModal';
import { PublishPromptView } from './PublishPromptView';

async function press(name: string | RegExp) {
  fireEvent.press(screen.getByRole('button', { name }));
  await passTime(250);
}

beforeEach(() => jest.useFakeTimers());

test('a prompt has its list marks only in the sheet, which only the close icon leaves', async () => {
  render(<BuyPromentView prompt="<ol><li>核对区服</li></ol>" />);
  await passTime(250);
  expect(screen.queryByText(/^(1\.|•)$/)).toBeNull();

  await press('查看重要提醒');
  fireEvent.press(screen.getByTestId('overlay-mask'));
  await pressBackKey();
  await passTime(250);
  expect(screen.getByText('1.')).toBeOnTheScreen();
  await press('关闭');
  expect(screen.queryByText('重要提醒')).toBeNull();
});

test('a link in the whole prompt closes the sheet and is reported', async () => {
  const onTapLink = jest.fn();
  render(<BuyPromentView prompt='<a href="https://a.test">规则</a>' onTapLink={onTapLink} />);
  await press('查看重要提醒');
  for (const link of screen.getAllByText('规则')) fireEvent.press(link);
  await passTime(250);
  expect(onTapLink.mock.calls).toEqual([['https://a.test']]);
  expect(screen.queryByText('重要提醒')).toBeNull();
});

test('a folded prompt reports its links and unfolds; a blank one takes no space', async () => {
  const onTapLink = jest.fn();
  render(
    <PublishPromptView prompt='<p>详见</p><p><a href="https://a.test">规则</a></p>' onTapLink={onTapLink} />,
  );
  await passTime(250);
  expect(screen.getByText('详见规则')).toHaveProp('numberOfLines', 3);
  fireEvent.press(screen.getByText('规则'));
  expect(onTapLink).toHaveBeenCalledWith('https://a.test');
  await press('展开');
  expect(screen.getByText('详见规则')).not.toHaveProp('numberOfLines');

  screen.rerender(<PublishPromptView prompt=" " />);
  expect(screen.queryByText('收起')).toBeNull();
});

test('the agreement reports the answer before it closes, and tidies its page', async () => {
  const events: string[] = [];
  const log = (event: string) => () => events.push(event);
  render(
    <AgreementDialog
      visible
      showBottomBar
      url="//a.test/terms"
      onTapAgree={log('yes')}
      onTapNotAgree={log('no')}
      closeDialog={log('close')}
    />,
  );
  const page = screen.getByTestId('web-view');
  expect(page).toHaveProp('source', { uri: 'https://a.test/terms' });
  fireEvent(page, 'loadEnd');
  expect(webViewCommands.injectJavaScript).toHaveBeenCalledWith(expect.stringContaining("'-30px'"));

  await press('不同意');
  await press('我同意');
  expect(events.splice(0)).toEqual(['no', 'close', 'yes', 'close']);
  await pressBackKey();
  expect(events).toEqual(Platform.OS === 'android' ? ['close'] : []);
});

test('a notice reports the title of its button and hides itself', async () => {
  const onTapAgree = jest.fn();
  render(
    <PublishBottomHTMLModal visible url="https://a.test" bottomBtnTitle="我已知晓" onTapAgree={onTapAgree} />,
  );
  expect(screen.queryByRole('button', { name: '关闭' })).toBeNull();
  await press('我已知晓');
  expect(onTapAgree).toHaveBeenCalledWith('我已知晓');
  expect(screen.queryByTestId('web-view')).toBeNull();
});

test('the anti-fraud reminder holds a seller for ten seconds, unless it is empty', async () => {
  const handlers = { onHiddeModal: jest.fn(), onTapLink: jest.fn() };
  render(<FormAntiFraudModal visible content="" {...handlers} />);
  expect(screen.queryByText('温馨提示')).toBeNull();

  screen.rerender(<FormAntiFraudModal visible content="<p>谨防诈骗</p>" {...handlers} />);
  const mayLoad = screen.getByTestId('web-view').props.onShouldStartLoadWithRequest;
  expect(['about:blank', 'https://a.test/'].map((url) => mayLoad({ url }))).toEqual([true, false]);
  expect(handlers.onTapLink.mock.calls).toEqual([['https://a.test/']]);

  await passTime(1750);
  await press('我已阅读以上消息（9）');
  await passTime(7750);
  await press('我已阅读以上消息（1）');
  expect(handlers.onHiddeModal).not.toHaveBeenCalled();
  await press('我已阅读以上消息');
  expect(handlers.onHiddeModal).toHaveBeenCalledTimes(1);
});
