import { preventionTipsApi } from '#/core/api/goods/preventionTips';
import { publishingApi } from '#/core/api/goods/publishing';
import { laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

test('new goods are added once, and another press only shows them again', async () => {
  jest.useFakeTimers();
  sandbox.override(preventionTipsApi.question, { data: null });
  const app = await renderApp({
    account: 'seller',
    route: 'PublishAccountThirdPage',
    params: laterStepsOf(NEW_ACCOUNT.plain).third,
  });
  await choose('checkbox', /^30天服务期/);
  await choose('checkbox', '同意用户服务协议');
  await press('确认发布', 2);
  await passTime(1500);
  await app.expectRoute('GoodsDetail');

  await press('返回');
  await passTime(1500);
  await app.expectRoute('PublishAccountThirdPage');
  await press('确认发布');
  await app.expectRoute('GoodsDetail');
  expect(sandbox.calls(publishingApi.add)).toMatchObject([
    { body: { InsuranceInfo: { InsuranceConfigId: 'bx-30' } } },
  ]);
});
