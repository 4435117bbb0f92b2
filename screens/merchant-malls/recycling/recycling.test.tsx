import { screen } from '@testing-library/react-native';
import { recyclingApi } from '#/core/api/da/recycling';
import { chatLinksApi } from '#/core/api/newuser/chatLinks';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, press } from '#/testing/steps';
import { settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import { chatLinkKey } from './contactMerchant';

const open = () =>
  renderApp({ account: 'buyer', route: 'ChooseRecycleMerchant', params: { gameInfo: GAMES.flagship } });

test.each([
  ['https://m.velmora.test/#/im', undefined],
  ['?linkUrl=', ''],
  ['?linkUrl=a%2Fb%3D&from=x', 'a/b='],
  ['?linkUrl=a+b%linkUrl=c', 'a+b%'],
])('%s has the key %p', (link, key) => expect(chatLinkKey(link)).toBe(key));

test('each merchant that cannot be reached says why, and one that has closed leaves the list', async () => {
  const app = await open();
  const answers = [
    ['青云收号', ['该商家现在不营业，可联系其他商家']],
    ['极光数藏', ['无法获取商家聊天链接']],
    ['老周收号铺', ['商家聊天链接格式错误']],
    ['不二号行', []],
    ['星辰回收站', ['未获取到聊天信息']],
    ['夜雨江湖工作室', ['无法和对方发起聊天']],
  ] as const;
  const told: string[] = [];
  for (const [merchant, texts] of answers) {
    await press(new RegExp(merchant));
    told.push(...texts);
    expect(shownToasts()).toEqual(told);
  }
  expect(screen.queryByText('青云收号')).toBeNull();
  expectTexts('百宝阁', '已经到底了呢');
  await app.expectRoute('ChooseRecycleMerchant');
});

test('the chat with a merchant opens once, and only for a user who still waits', async () => {
  const app = await open();
  const release = sandbox.hold(chatLinksApi.check);
  await press(/百宝阁/);
  await app.navigate('CdkExchange');
  release();
  await settle();
  await app.expectRoute('CdkExchange');

  await press('返回');
  await press(/百宝阁/, 2);
  const [opened, ...others] = app.routes().filter(({ name }) => name === 'P2PChat');
  expect(opened?.params).toEqual({ title: '与百宝阁聊天中', groupId: expect.stringMatching(/^group-/) });
  expect(others).toEqual([]);
  expect(sandbox.calls(chatLinksApi.check)).toHaveLength(2);
  expect(sandbox.calls(recyclingApi.merchants)).toHaveLength(1);
});
