import { screen } from '@testing-library/react-native';
import { certificateApi } from '#/core/api/merchant/certificate';
import { ACCOUNT_MERCHANT, EQUIPMENT_MERCHANT, TOP_UP_MERCHANT } from '#/sandbox/world/merchants/kinds';
import { listenTo } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, fill, press } from '#/testing/steps';
import { shownToasts } from '#/testing/toasts';

const open = (merchantTypes: number, account = 'trader') =>
  renderApp({ account, route: 'MerchantExit', params: { merchantTypes } });
const sent = () => sandbox.calls(certificateApi.applyToLeave);

test('an application needs a reason, keeps its texts behind open orders, and then waits', async () => {
  sandbox.override(certificateApi.applyToLeave, { code: 6002, message: '有未完成订单', times: 1 });
  await open(TOP_UP_MERCHANT);
  fill('退出理由', '  ');
  await press('下一步');
  expect(shownToasts()).toContain('请输入退出原因');

  fill('退出理由', '不再经营');
  await press('下一步');
  expectTexts('您还有未完成的商家订单，请将订单处理完毕后再试！');
  await press('我知道了');
  await press('下一步');
  const body = { MerchantType: TOP_UP_MERCHANT, Reason: '不再经营', Suggest: '' };
  expect(sent().map((call) => call.body)).toEqual([body, body]);
  expectTexts('第二步，网站审核', '申请已提交，请等待审核！');
});

test('an application whose answer was lost is looked up', async () => {
  sandbox.override(certificateApi.applyToLeave, { loseAnswer: true, times: 1 });
  await open(TOP_UP_MERCHANT);
  fill('退出理由', '不再经营');
  await press('下一步');
  expectTexts('申请已提交，请等待审核！');
});

test('after a refusal the form comes back empty, also when the answer is lost', async () => {
  await open(ACCOUNT_MERCHANT);
  sandbox.override(certificateApi.acknowledge, { loseAnswer: true, times: 1 });
  expectTexts('失败原因：您还有未处理的售后申请。');
  await press('重新申请');
  expect(screen.getByLabelText('退出理由')).toHaveDisplayValue('');
});

test('a merchant who has left stays on the page if the kinds of merchant are not open below', async () => {
  const centre = listenTo('merchantManagerCenter');
  const kinds = listenTo('MerchantApplication');
  const app = await open(EQUIPMENT_MERCHANT, 'seller');
  await press('我知道了');
  expect(app.routeNames().at(-1)).toBe('MerchantExit');

  await press('返回');
  expect([centre, kinds].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  expect(centre.mock.invocationCallOrder[0]).toBeLessThan(kinds.mock.invocationCallOrder[0] ?? 0);
});
