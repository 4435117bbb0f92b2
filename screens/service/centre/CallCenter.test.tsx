/*
 * Runs the app at the service centre and checks where its entries lead, with and without an
 * account. Server answers are replaced or held back in the sandbox to test a failure and a late
 * arrival.
 */
import { act, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { articlesApi, serviceArticlesApi } from '#/core/api/cms/articles';
import { goBack } from '#/core/navigation/navigate';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { press } from '#/testing/steps';
import { settle } from '#/testing/time';

test.each([
  ['账户解封申诉', undefined, 'AccountUnblock'],
  ['手机换绑申诉', undefined, 'PhoneAppealNew'],
  ['修改实名申诉', undefined, 'Login'],
  ['修改实名申诉', 'buyer', 'ModifyRealNameAppeals'],
  ['申诉结果查询', 'buyer', 'AppealResult'],
  ['更多常见问题', undefined, 'HelperCenter'],
  ['在线客服', undefined, 'RobotChat'],
  ['什么是永久包赔？', undefined, 'NoticeDetail'],
] as const)('%s for %p leads to %s, once', async (name, account, route) => {
  const app = await renderApp({ account, route: 'CallCenter' });
  await press(name, 2);
  await app.expectRoute(route);
  // The tab bar, the service centre and one target make three; a second opening would make four.
  expect(app.routes()).toHaveLength(3);
});

test('the hotline is dialled, also while the questions cannot be had', async () => {
  sandbox.override(serviceArticlesApi.newest, { code: 1, message: '服务繁忙' });
  await renderApp({ route: 'CallCenter' });
  await press('热线电话', 2);
  // Comparing the whole list of calls also proves that the number was dialled only once.
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([['tel:400-000-0000']]);
  expect(screen.getByRole('button', { name: '重新加载' })).toBeOnTheScreen();
});

test('an article that arrives after the user has left does not open', async () => {
  const app = await renderApp({ route: 'CallCenter' });
  // The answer must be held before the press, or the article could open before the user goes back.
  const release = sandbox.hold(articlesApi.byId);
  await press('什么是永久包赔？');
  act(goBack);
  act(release);
  // Gives the late answer time to take effect; without it the check could pass too early.
  await settle();
  expect(app.routeNames()).toEqual(['Tabbar']);
});
