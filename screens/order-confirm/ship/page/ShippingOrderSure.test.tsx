import { act, screen } from '@testing-library/react-native';
import { offerOrdersApi } from '#/core/api/order/offerOrders';
import { endFlowAt, goBack, pushScreen } from '#/core/navigation/navigate';
import { FIELDS } from '#/sandbox/world/forms/fields';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { agree, expectText, fill, press, serveForm } from '#/testing/orderConfirm';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

async function open(shopNumber: string) {
  const app = await renderApp({
    account: 'buyer',
    route: 'ShippingOrderSure',
    params: { shopNumber, goodsNum: 2000 },
  });
  await passTime(500);
  return app;
}

const confirm = () => press('button', '确定出货');
const sent = () => sandbox.calls(offerOrdersApi.ship).map(({ body }) => body);

async function expectRefusal(toast: string) {
  await confirm();
  expectText(toast);
  expect(sent()).toEqual([]);
}

beforeEach(() => jest.useFakeTimers());

test('the checks come in turn, the count is clamped, and a return starts the forms anew', async () => {
  const app = await open(OFFERS.receivingTenWays);
  await expectRefusal('出货角色名称未正确填写');
  fill({ 出货角色名称: '剑客' });
  await expectRefusal('交易方式未选择');
  await press('button', '选择其他>');
  await press('radio', '家园信箱');
  await press('radio', '主城仓库');
  fill({ 角色所在地图: '主城' });
  await expectRefusal('防骗提醒未选择');
  await press('radio', /^我已知晓/);
  await press('button', '修改联系电话');
  fill({ 您的联系电话: '123' });
  await expectRefusal('您的联系电话有误');
  fill({ 您的联系电话: '13900001111' });
  await expectRefusal('请勾选《用户服务协议》');

  await agree();
  fill({ 出货数量: '999999' });
  await confirm();
  await app.expectRoute('BuyerOrderDetial');
  expect(sent()).toMatchObject([
    { Count: 100_000, TradeType: '家园信箱', ContactFormValues: [{ FldValue: '13900001111' }] },
  ]);

  await act(async () => goBack());
  await passTime(500);
  expect(screen.getByLabelText('出货数量')).toHaveDisplayValue('100000');
  for (const label of ['出货角色名称', '角色所在地图', '您的联系电话'])
    expect(screen.getByLabelText(label)).toHaveDisplayValue('');
  expect(screen.getByRole('radio', { name: '主城仓库' })).not.toBeChecked();
});

test('the repeated text is compared with the role, also beside a password', async () => {
  serveForm([
    FIELDS.account,
    FIELDS.password,
    FIELDS.role,
    { ...FIELDS.passwordRepeat, FldName: '确认角色' },
  ]);
  await open(OFFERS.receiving);
  await agree();
  await press('radio', '当面交易');
  await press('radio', '主城仓库');
  fill({ 出货角色名称: '剑客', 游戏账号: '账号', 游戏密码: 'secret', 收货角色: '听雪', 确认角色: '听 雪' });

  await expectRefusal('账号文本未正确填写');
  expectText('您的角色包含空格，无法购买');
  expectText('确认收货角色与收货角色填写的信息不一致');
});

test('a typed count is a draft, and the one that the form came with is none', async () => {
  const app = await open(OFFERS.receiving);
  function leaveFlow() {
    act(() => pushScreen('CdkExchange'));
    act(() => endFlowAt('Mine'));
  }
  fill({ 出货数量: '3000' });
  leaveFlow();
  expect(app.routeNames()).toContain('ShippingOrderSure');
  fill({ 出货数量: '2000' });
  leaveFlow();
  expect(app.routeNames()).toEqual(['Tabbar']);
});
