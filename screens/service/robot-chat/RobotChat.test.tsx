import { screen } from '@testing-library/react-native';
import { ServiceSender } from '#/core/api/consult/serviceChat';
import { serviceDialogApi } from '#/core/api/consult/serviceDialog';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { uploadApi } from '#/core/api/upload/upload';
import { delay } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import { LoginTool } from '#/core/session/LoginTool';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { tipsFor } from '#/sandbox/world/helpdesk/robot';
import { buyerId, run } from '#/testing/hub';
import { leaveAndReturn, setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { launchImageLibraryAsync } from '#/testing/stand-ins/imagePicker';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';

/** In a chat about these goods, a human agent answers at once. */
const aboutGoods = { goodsNum: GOODS.merchantAccount };

async function open(params?: { goodsNum: string }) {
  jest.useFakeTimers();
  const app = await renderApp({ account: 'buyer', route: 'RobotChat', params });
  await passTime(1000);
  return app;
}

const connections = () => sandbox.world.connections.of('service', buyerId());
const visits = () => sandbox.calls(userMessageApi.firstVisit).length;
const dialog = () => sandbox.world.helpdesk.dialogs.get(connections()[0]?.query.dialogId);
/** What the user has said in the dialog that is connected. */
const said = () => dialog()?.messages.filter(({ SenderType }) => SenderType === ServiceSender.User) ?? [];

async function pickPictures(count: number) {
  const { assets } = await launchImageLibraryAsync();
  const picked = assets.slice(0, 1).flatMap((asset) => Array.from({ length: count }, () => asset));
  launchImageLibraryAsync.mockResolvedValue({ canceled: false, assets: picked });
  await press('发送图片');
  await press('相册');
  await passTime(1000);
}

test('pictures go out together, but none when one of them could not be uploaded', async () => {
  await open(aboutGoods);
  await pickPictures(3);
  expect(said().at(-1)).toMatchObject({ ContentType: 4, ServiceType: 2 });
  expect(said().at(-1)?.Content.split(',')).toHaveLength(3);

  await pickPictures(1);
  expect(said().at(-1)?.ContentType).toBe(2);

  const before = said().length;
  sandbox.override(uploadApi.uploadFile, { code: 1, message: '图片无法识别', times: 1 });
  await pickPictures(2);
  expect(said()).toHaveLength(before);
  expectTexts('图片无法识别');
});

test('pictures picked while the connection is lost are sent once it is back', async () => {
  await open(aboutGoods);
  const { helpdesk } = sandbox.world;
  helpdesk.isClosed = true;
  await run(() => connections()[0]?.drop());
  await passTime(3000);
  helpdesk.isClosed = false;
  await pickPictures(1);
  await passTime(4000);
  expect(said().at(-1)?.ContentType).toBe(2);
});

test('a lost connection keeps the place in the queue, and what is written meanwhile is sent', async () => {
  await open();
  const { helpdesk } = sandbox.world;
  await press('1.订单与发货');
  helpdesk.isClosed = true;
  await run(() => connections()[0]?.drop());
  await passTime(90_000);
  expectTexts('当前排队人数');
  helpdesk.isClosed = false;
  await passTime(11_000);
  expect(connections()).toHaveLength(1);
  expectTexts('当前排队人数');

  await run(() => sandbox.act('advance-service-queue', { dialog: dialog()?.id ?? '' }));
  await run(() => sandbox.act('advance-service-queue', { dialog: dialog()?.id ?? '' }));
  helpdesk.isClosed = true;
  await run(() => connections()[0]?.drop());
  await passTime(3000);
  fill('消息', '还在吗');
  await press('发送');
  helpdesk.isClosed = false;
  await passTime(10_000);
  expect(said().at(-1)?.Content).toBe('还在吗');
});

test('a text that fails while the connection is lost does not stop it from coming back', async () => {
  await open();
  const { helpdesk } = sandbox.world;
  helpdesk.isClosed = true;
  await run(() => connections()[0]?.drop());
  await passTime(3000);
  fill('消息', '在吗');
  await press('发送');
  await passTime(11_000);
  expect(screen.getByLabelText('消息')).toHaveDisplayValue('在吗');
  helpdesk.isClosed = false;
  await passTime(60_000);
  expect(connections()).toHaveLength(1);
});

test('a question that is pressed again while the connection is lost is asked once', async () => {
  await open();
  const before = said().length;
  const { helpdesk } = sandbox.world;
  helpdesk.isClosed = true;
  await run(() => connections()[0]?.drop());
  await passTime(3000);
  await press('2.如何申请退款？', 3);
  helpdesk.isClosed = false;
  await passTime(10_000);
  expect(said()).toHaveLength(before + 1);
});

test('a text that the hub does not answer comes back, and the connection is replaced', async () => {
  await open();
  await run(() => connections()[0]?.silence());
  fill('消息', '退款');
  await press('发送');
  await passTime(10_000);
  expect(screen.getByLabelText('消息')).toHaveDisplayValue('退款');
  await passTime(1000);
  await press('发送');
  expect(said().at(-1)?.Content).toBe('退款');
});

test('what one user could not send is hidden from the next visitor and the next user', async () => {
  const app = await open();
  await run(() => connections()[0]?.silence());
  fill('消息', '我的密码是 258369');
  await press('发送');
  await passTime(1000);
  await run(() => LoginTool.logoutAccount());
  await run(() => appEvents.emit('UserLoginOutSuccessNoti'));
  await run(goBack);
  await passTime(10_000);
  await app.navigate('RobotChat');
  expect(screen.getByLabelText('消息')).toHaveProp('value', '');
  await run(goBack);
  const { users, sessions } = sandbox.world;
  const { Token, RefreshToken } = sessions.open(users.named('seller'));
  await run(() => LoginTool.saveTokenAndRefreshToken(Token, RefreshToken));
  await run(() => appEvents.emit('UserLoginSuccessNoti'));
  await passTime(10_000);
  expect(screen.queryByText(/聊天服务连接失败/)).toBeNull();
  await app.navigate('RobotChat');
  await passTime(1000);
  expect(screen.getByLabelText('消息')).toHaveProp('value', '');
});

test('tips show for the text in the box, and not for one that has been sent', async () => {
  await open();
  const tip = '如何申请退款？';
  fill('消息', '申请');
  await passTime(0);
  expect(button(tip)).toBeOnTheScreen();
  await press('发送');
  await run(() => connections()[0]?.send('message', tipsFor('申请')));
  expect(screen.queryByRole('button', { name: tip })).toBeNull();

  fill('消息', '申请');
  await passTime(0);
  await press(tip);
  expect(screen.getByLabelText('消息')).toHaveProp('value', '');
  expect(said().at(-1)?.Content).toBe(tip);
});

test('a covered chat stays connected, and a late upload is sent to the chat that it belongs to', async () => {
  await open(aboutGoods);
  const covered = dialog();
  const release = sandbox.hold(uploadApi.uploadFile);
  await pickPictures(1);
  await run(() => pushScreen('RobotChat'));
  await passTime(1000);
  release();
  await passTime(1000);
  expect(connections()).toHaveLength(2);
  expect(covered?.messages.at(-1)).toMatchObject({ ContentType: 2, SenderType: ServiceSender.User });
  await run(goBack);
  await passTime(1000);
  expect(connections().map(({ query }) => query.dialogId)).toEqual([covered?.id]);
});

test.each([
  ['has not come back', undefined],
  ['has come back', aboutGoods],
  ['talks about something else', {}],
])(
  'pictures that are still being converted when the user leaves are sent, for a user who %s',
  async (_, next) => {
    const app = await open(aboutGoods);
    const left = dialog();
    const before = said().length;
    const { assets } = await launchImageLibraryAsync();
    launchImageLibraryAsync.mockImplementation(() => delay(3000).then(() => ({ canceled: false, assets })));
    await press('发送图片');
    await press('相册');
    await run(goBack);
    if (next) await app.navigate('RobotChat', next);
    await passTime(5000);
    const users = left?.messages.filter(({ SenderType }) => SenderType === ServiceSender.User) ?? [];
    expect(users.slice(before)).toMatchObject([{ ContentType: 2, ServiceType: 2 }]);
    expect(screen.queryByText(/消息未发送/)).toBeNull();
    expect(connections()).toHaveLength(next ? 1 : 0);
  },
);

test('a rating that got no answer shows in its dialog again', async () => {
  await open(aboutGoods);
  await press('评价');
  fill('评价内容', '太慢');
  sandbox.override(serviceDialogApi.appraise, { drop: true, times: 1 });
  await press('提交');
  await passTime(2000);
  expect(screen.getByLabelText('评价内容')).toHaveDisplayValue('太慢');
  await press('提交');
  await passTime(1000);
  expect(screen.getByText(/^您已评价：/)).toBeOnTheScreen();
  expect(screen.queryByLabelText('评价内容')).toBeNull();
});

test('a connection that refuses what the user writes is replaced', async () => {
  await open();
  const ended = dialog();
  // The service has ended the dialog without telling the chat.
  if (ended) ended.stage = 'ended';
  fill('消息', '在吗');
  await press('发送');
  await passTime(1000);
  expect(screen.getByLabelText('消息')).toHaveDisplayValue('在吗');
  await press('发送');
  expect(dialog()).not.toBe(ended);
  expect(said().at(-1)?.Content).toBe('在吗');
});

test.each([
  ['stays', false],
  ['leaves again', true],
])(
  'what is written while the chat opens reaches the person who serves in it, if its user %s',
  async (_, leaves) => {
    const app = await open(aboutGoods);
    const served = dialog();
    await run(goBack);
    const release = sandbox.hold(userMessageApi.firstVisit);
    // The hub is slow to say who answers, so the app must remember it.
    jest.spyOn(sandbox.world.helpdesk, 'join').mockReturnValue(undefined);
    await app.navigate('RobotChat', aboutGoods);
    fill('消息', '我又来了');
    await press('发送');
    if (leaves) await run(goBack);
    release();
    await passTime(1000);
    expect(served?.messages.at(-1)).toMatchObject({ Content: '我又来了', ServiceType: 2 });
  },
);

test('the problem types show although the hub has moved the dialog meanwhile', async () => {
  const release = sandbox.hold(serviceDialogApi.businessTypes);
  await open();
  const DialogId = dialog()?.id;
  const notice = { AppType: 3, DialogType: 5, ContentType: 1, Content: '欢迎光临', DialogId };
  await run(() => connections()[0]?.send('message', notice));
  release();
  await passTime(0);
  expect(button('1.订单与发货')).toBeOnTheScreen();
});

const drop = async () => {
  await run(() => connections()[0]?.drop());
  await passTime(3000);
};

test('after a reconnect the user can still ask for an agent, and a lost queue no longer shows', async () => {
  await open();
  await press('1.订单与发货');
  expectTexts('当前排队人数');
  Object.assign(dialog() ?? {}, { stage: 'robot' });
  await drop();
  expect(connections()).toHaveLength(1);
  expect(screen.queryByText('当前排队人数')).toBeNull();
  await press('1.订单与发货');
  expectTexts('当前排队人数');

  await run(() => connections()[0]?.dismiss('closeChat'));
  expect(screen.queryByText('当前排队人数')).toBeNull();
});

test('a place in the queue that the hub reports after a reconnect stays in sight', async () => {
  await open();
  await press('1.订单与发货');
  const place = { AppType: 3, DialogType: 8, AdditionContent: '{"number":1}' };
  Object.assign(dialog() ?? {}, { stage: 'robot' });
  await run(() => connections()[0]?.drop());
  expectTexts('当前排队人数');
  await passTime(50);
  expect(connections()).toHaveLength(1);
  await run(() => connections()[0]?.send('message', place));
  await passTime(3000);
  expectTexts('当前排队人数');
});

test('an agent who was lost with the connection is called again', async () => {
  await open(aboutGoods);
  Object.assign(dialog() ?? {}, { stage: 'robot' });
  await drop();
  expect(dialog()?.stage).toBe('agent');
  button('结束会话');
});

test('the problem types are offered again if an agent was lost with the connection', async () => {
  await open();
  await press('1.订单与发货');
  for (const _ahead of [1, 0])
    await run(() => sandbox.act('advance-service-queue', { dialog: dialog()?.id ?? '' }));
  Object.assign(dialog() ?? {}, { stage: 'robot' });
  await drop();
  expect(screen.getAllByRole('button', { name: '1.订单与发货' })).toHaveLength(2);
  await drop();
  expect(screen.getAllByRole('button', { name: '1.订单与发货' })).toHaveLength(2);
});

test('a session that replaces another one offers the problem types, and does not pile them up', async () => {
  const release = sandbox.hold(serviceDialogApi.businessTypes);
  await open();
  for (const letAnswersThrough of [release, () => undefined]) {
    await setAppState('background');
    await run(() => connections()[0]?.dismiss('closeChat'));
    await setAppState('active');
    await passTime(1000);
    letAnswersThrough();
    await passTime(0);
    expect(screen.getAllByRole('button', { name: '1.订单与发货' })).toHaveLength(1);
  }
});

test('a session that is renewed while the problem types load calls for an agent once', async () => {
  const release = sandbox.hold(serviceDialogApi.businessTypes);
  sandbox.override(serviceDialogApi.transfer, { data: null });
  await open(aboutGoods);
  const ended = dialog();
  if (ended) ended.stage = 'ended';
  fill('消息', '在吗');
  await press('发送');
  expect(dialog()).not.toBe(ended);
  release();
  await passTime(1000);
  expect(sandbox.calls(serviceDialogApi.transfer)).toHaveLength(1);
});

test('an answer counts as read only once the chat is in front', async () => {
  await open(aboutGoods);
  const served = dialog();
  const answer = () => run(() => served && sandbox.world.helpdesk.reply(served, '在的'));
  await run(() => pushScreen('CdkExchange'));
  await answer();
  expect(served?.unread).toBe(1);
  await run(goBack);
  expect(served?.unread).toBe(0);

  await setAppState('background');
  await answer();
  await run(() => connections()[0]?.drop());
  await setAppState('active');
  expect(served?.unread).toBe(1);
  await passTime(3000);
  expect(served?.unread).toBe(0);
});

test('an ended dialog stays so until the user starts a new one', async () => {
  await open(aboutGoods);
  await press('结束会话');
  expect(connections()).toHaveLength(0);
  const before = visits();
  await leaveAndReturn();
  await passTime(1000);
  expect(visits()).toBe(before);

  await choose('link', '开始新的会话');
  await passTime(1000);
  expect(connections()).toHaveLength(1);
  await drop();
  expect(screen.getAllByText(/^您好，我是客服小岚/)).toHaveLength(2);
});

test('the buttons of an ended dialog call no agent, since the user could not answer', async () => {
  await open();
  await run(() => sandbox.act('end-service-dialog', { dialog: dialog()?.id ?? '' }));
  await press('1.订单与发货');
  expect(sandbox.calls(serviceDialogApi.transfer)).toEqual([]);
  expectTexts('对话已结束，您可以开始新的会话');
});

test('leaving a chat ends its connection, and all that it was about to do', async () => {
  jest.useFakeTimers();
  const app = await renderApp({ account: 'buyer', route: 'RobotChat' });
  await run(goBack);
  await passTime(1000);
  expect(connections()).toHaveLength(0);
  expect(sandbox.calls(serviceDialogApi.businessTypes)).toEqual([]);

  const release = sandbox.hold(serviceDialogApi.businessTypes);
  await app.navigate('RobotChat');
  await passTime(1000);
  await run(goBack);
  release();
  await passTime(1000);
  expect(connections()).toHaveLength(0);
});

test('a chat that could not be opened is opened by a retry, or by what is sent', async () => {
  sandbox.override(userMessageApi.firstVisit, { drop: true, times: 3 });
  await open();
  await press('重新加载');
  await passTime(1000);
  fill('消息', '在吗');
  await press('发送');
  expect(screen.getByLabelText('消息')).toHaveProp('value', '在吗');
  expectTexts('聊天服务连接失败，请刷新页面后重试');
  await passTime(1000);
  await press('发送');
  expect(said().at(-1)?.Content).toBe('在吗');
});

test('a chat that customer service refuses is not tried again by itself', async () => {
  sandbox.override(userMessageApi.firstVisit, { code: 1, message: '服务繁忙' });
  await open();
  await passTime(30_000);
  expect(visits()).toBe(1);
});

test('a chat that got no answer as it opened is tried again by itself, without further messages', async () => {
  sandbox.override(userMessageApi.firstVisit, { drop: true, times: 2 });
  await open();
  button('重新加载');
  await passTime(11_000);
  expect(visits()).toBe(2);
  expect(shownToasts()).toEqual([]);
  button('重新加载');
  await passTime(11_000);
  expect(button('1.订单与发货')).toBeOnTheScreen();
});
