import { fireEvent, screen, userEvent, within } from '@testing-library/react-native';
import { siteMessagesApi } from '#/core/api/thirdbind/siteMessages';
import { run } from '#/testing/hub';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';

const tab = (name: string) => screen.getByRole('tab', { name });

test('warnings stay unread until everything is marked, which leaves the rows alone', async () => {
  await renderApp({ account: 'buyer', route: 'SystemMessage', params: { selectIndex: 3 } });
  expect(await screen.findAllByText(/已记警告/)).toHaveLength(2);
  expect(within(tab('商家警告')).getByText('2')).toBeOnTheScreen();
  expect(within(tab('未读')).getByText('45')).toBeOnTheScreen();

  await userEvent.press(screen.getByRole('button', { name: '一键已读' }));
  await settle();
  expect(within(tab('商家警告')).queryByText('2')).toBeNull();
  expect(screen.getAllByText(/已记警告/)).toHaveLength(2);
});

test('a message is deleted once, however often that is pressed before the list has loaded again', async () => {
  await renderApp({ account: 'buyer', route: 'SystemMessage', params: { selectIndex: 3 } });
  const [first] = await screen.findAllByRole('button', { name: '删除' });
  for (const _press of [1, 2]) {
    if (first) fireEvent.press(first);
    await settle();
  }
  expect(sandbox.calls(siteMessagesApi.remove)).toHaveLength(1);
});

test('a page that arrives after a change of tab is neither shown nor marked read', async () => {
  const app = await renderApp({ account: 'buyer' });
  await settle();
  const release = sandbox.hold(siteMessagesApi.list);
  await app.navigate('SystemMessage');
  await userEvent.press(tab('商家警告'));
  await run(release);
  expect(screen.getAllByRole('button', { name: '删除' })).toHaveLength(2);
  expect(sandbox.calls(siteMessagesApi.markRead)).toEqual([]);
});

test('unread messages are marked read only as far as the user has come', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'buyer', route: 'SystemMessage', params: { selectIndex: 1 } });
  await settle();
  sandbox.override(siteMessagesApi.markRead, { code: 1, message: '服务繁忙', times: 1 });
  const [anyRow] = screen.getAllByRole('button', { name: '删除' });
  if (anyRow) for (const event of ['momentumScrollBegin', 'endReached']) fireEvent(anyRow, event);
  await passTime(500);
  await leaveAndReturn();
  expect(sandbox.calls(siteMessagesApi.markRead)).toHaveLength(3);
});

test('messages show without their HTML tags, and are marked read on the next return if that has failed', async () => {
  const PageResult = [{ ID: '1', MsgInfo: '<p>恭喜<b>中奖</b><>&nbsp;</p>' }];
  sandbox.override(siteMessagesApi.list, { data: { DataPages: { PageResult } } });
  sandbox.override(siteMessagesApi.markRead, { code: 1, message: '服务繁忙', times: 1 });
  await renderApp({ account: 'buyer', route: 'SystemMessage' });
  expect(await screen.findByText('恭喜中奖<>&nbsp;')).toBeOnTheScreen();
  await leaveAndReturn();
  expect(sandbox.calls(siteMessagesApi.markRead).map(({ code }) => code)).toEqual([1, 0]);
});
