import { render, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Linking } from 'react-native';
import { App } from '#/app/App';
import { sessionApi } from '#/core/api/login/session';
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { channelApi } from '#/core/api/report/channel';
import { pushDevicesApi } from '#/core/api/velpush/devices';
import { RobotChatNews, UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { OrderBusinessID } from '#/core/constants/settings';
import { UserFirstOpenAppTimeKey, UserUnreadUnmKey } from '#/core/constants/storageKeys';
import { DATE_TIME } from '#/core/dates/format';
import { appEvents } from '#/core/events/appEvents';
import { appState } from '#/core/platform/appState';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { storage } from '#/core/platform/storage';
import { onBottomTabClick, onHomeModuleClick, onHomeScroll } from '#/core/reports/retentionChecker';
import { LoginTool } from '#/core/session/LoginTool';
import { unreadStore } from '#/core/unread/unreadStore';
import { listenTo } from '#/testing/events';
import { buyerId, pushConnections } from '#/testing/hub';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';

const visitedAt = (time: dayjs.Dayjs) => ({ [UserFirstOpenAppTimeKey]: time.format(DATE_TIME) });

async function logIn() {
  await sandbox.signIn('buyer');
  appEvents.emit(UserLoginSuccessNoti);
  await settle();
}

test('a call that lacks a real name leads to its entry, but not away from the form', async () => {
  const app = await renderApp({ account: 'unverified', route: 'CdkExchange' });
  appEvents.emit('RealNameRequired');
  await app.expectRoute('RealNameChooseWay');
  await app.navigate('RealNameFirstPage', {});
  appEvents.emit('RealNameRequired');
  await app.expectRoute('RealNameFirstPage');
});

test.each([
  ['files a real name', 'veltrade://realNameAuth', 1],
  ['asks for nothing', 'veltrade://safepay/?%7B%7D', 0],
])('a start by the link of a payment provider %s, without a toast', async (_, url, announcements) => {
  jest.useFakeTimers();
  jest.mocked(Linking.getInitialURL).mockResolvedValue(url);
  const userChanged = listenTo('UserInfoChanged');
  sandbox.override(faceCheckApi.realNameResult, { drop: true, times: 1 });
  sandbox.override(faceCheckApi.realNameResult, { data: true });
  const app = await renderApp({ account: 'unverified' });
  await passTime(10_000);
  expect(userChanged).toHaveBeenCalledTimes(announcements);
  expect(sandbox.calls(faceCheckApi.realNameResult)).toHaveLength(2 * announcements);
  expect([app.routeNames(), shownToasts()]).toEqual([['Tabbar'], []]);
});

test.each([{ drop: true }, { code: 1, message: '服务繁忙' }])(
  'a session that could not be checked at the start (%j) resumes once the service can tell',
  async (reply) => {
    jest.useFakeTimers();
    sandbox.override(sessionApi.isLoginByRefreshToken, reply);
    await renderApp({ account: 'buyer' });
    await passTime(9000);
    expect(pushConnections()).toHaveLength(0);
    sandbox.override(sessionApi.isLoginByRefreshToken, { data: { IsLogin: true } });
    await passTime(17_000);
    expect(pushConnections()).toHaveLength(1);
  },
);

test('the app moves to a new root that Android mounts before it unmounts the old one', async () => {
  const app = await renderApp({ account: 'buyer', route: 'CdkExchange' });
  const { unmount: letGo } = screen;
  render(<App />);
  await settle();
  await app.navigate('RealNameFirstPage', {});
  letGo();
  await settle();
  await app.expectRoute('RealNameFirstPage');
  await waitFor(() => expect(pushConnections()).toHaveLength(1));
});

test('if the newer root is unmounted first, the app starts in the older one again', async () => {
  const app = await renderApp();
  const newer = render(<App />);
  await settle();
  newer.unmount();
  await settle();
  await app.expectRoute('Home');
});

test('a waiting script update is applied when the app starts again, not while it is closed', async () => {
  const starts = () => sdkControl.calls('hotUpdate.restartIfDue').length;
  await renderApp();
  screen.unmount();
  await settle();
  expect(starts()).toBe(1);
  render(<App />);
  await settle();
  expect(starts()).toBe(2);
});

describe('reports', () => {
  test.each([
    ['earlier today', 0, 0],
    ['yesterday', 1, 1],
  ])('a start after a visit %s', async (_when, daysAgo, visits) => {
    await renderApp({ account: 'buyer', storage: visitedAt(dayjs().subtract(daysAgo, 'day')) });
    expect(sandbox.calls(pushDevicesApi.saveVisit)).toHaveLength(visits);
    expect(sandbox.calls(channelApi.insertActivation)).toHaveLength(1);
  });

  test('a login reports a visit under its user, whatever the day', async () => {
    await renderApp({ storage: visitedAt(dayjs()) });
    await logIn();
    expect(sandbox.calls(pushDevicesApi.saveVisit)).toMatchObject([{ account: 'buyer' }]);
  });

  test('a failed visit report is not remembered', async () => {
    sandbox.override(pushDevicesApi.saveVisit, { code: 500, message: '服务繁忙' });
    await renderApp();
    expect(sandbox.calls(pushDevicesApi.saveVisit)).toHaveLength(1);
    expect(await storage.get(UserFirstOpenAppTimeKey)).toBeNull();
  });

  test('nothing is reported when the session cannot be checked', async () => {
    sandbox.override(sessionApi.isLoginByRefreshToken, { drop: true });
    await renderApp({ account: 'buyer' });
    expect(sandbox.calls(channelApi.insertActivation)).toEqual([]);
  });
});

describe('the push hub', () => {
  test('feeds the counts and the consultations until the user signs out', async () => {
    await renderApp({ account: 'buyer' });
    await waitFor(() => expect(pushConnections()).toHaveLength(1));
    await unreadStore.replace([{ BusinessId: OrderBusinessID, Count: 0 }]);
    const news = jest.fn();
    appEvents.on(RobotChatNews, news);

    sandbox.world.push.send(buyerId(), 11, 'not a record');
    sandbox.world.push.send(buyerId(), 11, { goodNum: 'G1', Content: '在的' });
    sandbox.world.push.unreadCount(buyerId(), OrderBusinessID, 3);
    await waitFor(() =>
      expect(unreadStore.getSnapshot()).toEqual([{ BusinessId: OrderBusinessID, Count: 3 }]),
    );
    expect(news.mock.calls).toEqual([[{ content: { goodNum: 'G1', Content: '在的', isUser: false } }]]);

    await LoginTool.logoutAccount();
    appEvents.emit(UserLoginOutSuccessNoti);
    await waitFor(() => expect(pushConnections()).toEqual([]));
    expect(await storage.get(UserUnreadUnmKey)).toBeNull();
  });

  test('a second login replaces the client', async () => {
    await renderApp({ account: 'buyer' });
    await waitFor(() => expect(pushConnections()).toHaveLength(1));
    const [first] = pushConnections();
    await logIn();
    await waitFor(() => expect(pushConnections().map((each) => each === first)).toEqual([false]));
  });

  test('is not opened by a check that a sign-out has overtaken', async () => {
    const answer = sandbox.hold(sessionApi.isLoginByRefreshToken);
    await renderApp({ account: 'buyer' });
    appEvents.emit(UserLoginOutSuccessNoti);
    answer();
    await settle();
    expect(pushConnections()).toEqual([]);
  });
});

test('the unread counts of a session that lapsed while the app was closed are dropped', async () => {
  sandbox.override(sessionApi.isLoginByRefreshToken, { data: { IsLogin: false } });
  const counts = JSON.stringify([{ BusinessId: OrderBusinessID, Count: 3 }]);
  await renderApp({ account: 'buyer', storage: { [UserUnreadUnmKey]: counts } });
  expect(await storage.get(UserUnreadUnmKey)).toBeNull();
});

describe('retention', () => {
  const reports = () => sandbox.calls(channelApi.insertActives).length;

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('five seconds in front count, once for each return to the front', async () => {
    await renderApp({ account: 'buyer' });
    await passTime(4750);
    expect(reports()).toBe(0);
    await passTime(6000);
    expect(reports()).toBe(1);

    appState.set('background');
    appState.set('active');
    await passTime(5000);
    expect(reports()).toBe(2);
  });

  test('a long scroll or a press counts at once, and only the first', async () => {
    await renderApp({ account: 'buyer' });
    onHomeScroll(100);
    await settle();
    expect(reports()).toBe(0);

    onHomeScroll(5000);
    await settle();
    expect(reports()).toBe(1);

    await logIn();
    onBottomTabClick();
    onHomeModuleClick();
    await settle();
    expect(reports()).toBe(2);
    await passTime(5000);
    expect(reports()).toBe(2);
  });

  test('a guest is not reported', async () => {
    await renderApp();
    onHomeModuleClick();
    await passTime(5000);
    expect(reports()).toBe(0);
  });
});
