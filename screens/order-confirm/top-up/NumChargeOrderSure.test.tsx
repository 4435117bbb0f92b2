import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { denominationsApi } from '#/core/api/goods/denominations';
import { ShopState } from '#/core/api/goods/shopDetail';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { realNameApi } from '#/core/api/newuser/realName';
import { OrderStatus } from '#/core/api/order/codes';
import { topUpOrderApi } from '#/core/api/order/topUpOrder';
import { uploadApi } from '#/core/api/upload/upload';
import { goBack } from '#/core/navigation/navigate';
import { FIELDS } from '#/sandbox/world/forms/fields';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import {
  agree,
  charged,
  expectText,
  fill,
  leave,
  press,
  pressThroughout,
  serveForm,
} from '#/testing/orderConfirm';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

async function open(params = { shopNumber: GOODS.firstCharge, isXc: false }) {
  const app = await renderApp({ account: 'buyer', route: 'NumChargeOrderSure', params });
  await passTime(500);
  return app;
}

const confirm = () => press('button', /^确认订单/);
const sent = () => sandbox.calls(topUpOrderApi.create).map(({ body }) => body);

beforeEach(() => jest.useFakeTimers());

test('an order waits for a picture that is on its way, also for one that it may leave out', async () => {
  serveForm([{ ...FIELDS.screenshot, IsRequired: false }]);
  await open();
  await agree();
  const release = sandbox.hold(uploadApi.uploadFile);
  await press('button', '上传角色截图');
  await confirm();
  expectText('图片上传中...');
  expect(sent()).toEqual([]);

  release();
  await passTime(1000);
  await confirm();
  expect(sent()).toMatchObject([{ FormValues: [{ FldValue: expect.stringContaining('//') }] }]);
});

test('a first charge asks for consent first, and makes one order however slow the answers', async () => {
  const app = await open();
  await confirm();
  expectText('请勾选《用户服务协议》');
  await agree();
  await confirm();
  expectText('收货角色未正确填写');

  fill({ 收货角色: '慕容听雪' });
  await pressThroughout(confirm, [realNameApi.certificateStatus, topUpOrderApi.create, payOrderApi.create]);

  await app.expectRoute('CashDesk');
  expect(charged()).toBe(45);
  expect(sent()).toMatchObject([
    {
      Account: '',
      Type: '1',
      FormType: 5,
      ClientType: Platform.OS === 'ios' ? 1003 : 1004,
      Goods: [{ ShopId: GOODS.firstCharge, Count: '1' }],
      FormValues: [
        { FldValue: '慕容听雪' },
        { FldValue: expect.stringMatching(/^我已知晓/) },
        { FldValue: '' },
      ],
      ContactFormValues: [{ FldValue: sandbox.world.users.named('buyer').phone }],
    },
  ]);
});

test('the screen lies below its cashier, but not below the order once that is paid', async () => {
  const app = await open({ shopNumber: GOODS.topUp, isXc: false });
  await agree();
  fill({ 收货角色: '慕容听雪' });
  await confirm();
  expect(app.routeNames()).toEqual(['Tabbar', 'NumChargeOrderSure', 'CashDesk']);

  await press('button', '立即支付');
  fill({ 支付密码: '258369' });
  await press('button', '确定');
  await app.expectRoute('PayResult');
  expect(app.routeNames()).toEqual(['Tabbar', 'PayResult']);
});

test('an order that was paid after the buyer left the cashier is not made again', async () => {
  const app = await open({ shopNumber: GOODS.topUp, isXc: false });
  await agree();
  fill({ 收货角色: '慕容听雪' });
  await confirm();
  act(goBack);
  await passTime(500);

  sandbox.override(payResultApi.state, { data: { State: PAID } });
  await confirm();
  expect(sent()).toHaveLength(1);
  expect(app.routeNames()).toEqual(['Tabbar', 'PayResult']);
});

test('under its cashier the screen orders nothing more; back on top, it leads back to it', async () => {
  const app = await open({ shopNumber: GOODS.topUp, isXc: false });
  await agree();
  fill({ 收货角色: '慕容听雪' });
  const button = screen.getByRole('button', { name: /^确认订单/ });
  await confirm();
  await app.expectRoute('CashDesk');

  // The button can still be pressed while the cashier slides in.
  fireEvent.press(button);
  await passTime(1000);
  expect(sent()).toMatchObject([{ Type: '3' }]);

  await act(async () => goBack());
  await confirm();
  await app.expectRoute('CashDesk');
  expect(sent()).toHaveLength(1);
});

test('the only piece can be ordered again with another role, in place of the former order', async () => {
  granted(sandbox.world.goods.get(GOODS.topUp)).stock = 1;
  const app = await open({ shopNumber: GOODS.topUp, isXc: false });
  await agree();
  fill({ 收货角色: '慕容听雪' });
  await confirm();
  await act(async () => goBack());
  fill({ 收货角色: '慕容听雨' });
  await confirm();
  await press('button', '取消并重新下单');
  await app.expectRoute('CashDesk');
  expect(sent()).toHaveLength(2);
});

test('a corrected order does not cancel the former when the goods have been withdrawn', async () => {
  await open({ shopNumber: GOODS.topUp, isXc: false });
  await agree();
  fill({ 收货角色: '慕容听雪' });
  await confirm();
  await act(async () => goBack());
  granted(sandbox.world.goods.get(GOODS.topUp)).state = ShopState.OffShelf;
  fill({ 收货角色: '慕容听雨' });
  await confirm();
  await press('button', '取消并重新下单');
  expectText('商品已下架');
  expect(sandbox.world.orders.all()[0]?.status).toBe(OrderStatus.Unpaid);
});

test('a corrected order does not cancel the former when others have left too few for it', async () => {
  await open({ shopNumber: GOODS.topUp, isXc: false });
  await agree();
  fill({ 收货角色: '慕容听雪' });
  await confirm();
  await act(async () => goBack());
  granted(sandbox.world.goods.get(GOODS.topUp)).stock = 1;
  const count = screen.getAllByLabelText(/数量$/).find(({ props }) => props.value === '1');
  fill({ [count?.props['aria-label']]: '3' });
  await confirm();
  await press('button', '取消并重新下单');
  expectText('商品信息发生变化，请核对后再提交订单');
  expect(sent()).toHaveLength(1);
  expect(sandbox.world.orders.all()[0]?.status).toBe(OrderStatus.Unpaid);
});

test('a repeat charge holds each count to its stock, and leaves out a row that is being emptied', async () => {
  const row = (ShopNumber: string, Title: string, Price: number, PublicCount: number) => ({
    ShopNumber,
    Title,
    Price,
    OriginalPrice: 100,
    PublicCount,
  });
  sandbox.override(denominationsApi.list, {
    data: [
      row(GOODS.renewal, '月卡', 68, 3),
      row(GOODS.topUp, '季卡', 85, 9),
      row(GOODS.firstCharge, '年卡', 45, 0),
    ],
  });
  await open({ shopNumber: GOODS.firstCharge, isXc: true });
  expectText('确认订单 ¥0.00');

  await press('button', '增加年卡数量');
  expectText('库存只有这么多了呢');
  await leave('年卡数量');
  await leave('季卡数量');
  fill({ 月卡数量: '007' });
  expectText('确认订单 ¥289.00');

  await agree();
  fill({ 收货角色: '慕容听雪', 季卡数量: '' });
  await press('button', '减少月卡数量');
  expect(screen.getByLabelText('季卡数量')).toHaveDisplayValue('0');
  await press('button', '增加月卡数量');
  fill({ 季卡数量: '' });
  await confirm();
  expect(sent()).toMatchObject([{ Type: '2', Goods: [{ ShopId: GOODS.renewal, Count: '3' }] }]);
  expect(charged()).toBe(204);
});

test('the form stays as it was entered when the first denomination has sold out', async () => {
  const row = (ShopNumber: string, Title: string) => ({ ShopNumber, Title, Price: 68, PublicCount: 3 });
  const [month, season] = [row(GOODS.renewal, '月卡'), row(GOODS.topUp, '季卡')];
  sandbox.override(denominationsApi.list, { data: [month, season], times: 1 });
  sandbox.override(denominationsApi.list, { data: [season] });
  await open({ shopNumber: GOODS.firstCharge, isXc: true });
  await agree();
  fill({ 收货角色: '慕容听雪' });
  await press('button', '增加季卡数量');
  sandbox.override(topUpOrderApi.create, { code: 1, message: '月卡已售完', times: 1 });
  await confirm();
  expect(screen.queryByLabelText('月卡数量')).toBeNull();
  expect(screen.getByLabelText('收货角色')).toHaveDisplayValue('慕容听雪');
});

test('a count that was stepped down to none stays there when its field is left', async () => {
  await open({ shopNumber: GOODS.renewal, isXc: true });
  const count = screen.getAllByLabelText(/数量$/).find(({ props }) => props.value === '0');
  const label = count?.props['aria-label'];
  fireEvent(screen.getByLabelText(label), 'focus');
  fill({ [label]: '1' });
  await press('button', `减少${label}`);
  fireEvent(screen.getByLabelText(label), 'blur');
  expect(screen.getByLabelText(label)).toHaveDisplayValue('0');
});

test('a price that has changed is shown before anything is ordered', async () => {
  await open();
  await agree();
  fill({ 收货角色: '慕容听雪' });
  granted(sandbox.world.goods.get(GOODS.firstCharge)).price = 50;
  await confirm();
  expectText('商品信息发生变化，请核对后再提交订单');
  expectText('确认订单 ¥50.00');
  expect(sent()).toEqual([]);
  await confirm();
  expect(charged()).toBe(50);
});

test('nothing is ordered before the row has loaded, and the press asks again', async () => {
  sandbox.override(denominationsApi.ofShop, { code: 1, message: '面额加载失败', times: 1 });
  await open();
  expectText('确认订单 ¥45.00');
  await agree();
  fill({ 收货角色: '慕容听雪' });
  await confirm();

  expect(sent()).toEqual([]);
  expectText('可购999件');
});

test('nothing is ordered when the role and its repetition differ', async () => {
  serveForm([FIELDS.role, { ...FIELDS.passwordRepeat, FldName: '确认角色' }]);
  await open();
  await agree();
  fill({ 收货角色: '听雪', 确认角色: '听雨' });
  await confirm();

  expectText('确认收货角色与收货角色填写的信息不一致');
  expect(sent()).toEqual([]);
});

test('in a form with a password, the repeated text is compared with the password', async () => {
  serveForm([FIELDS.role, FIELDS.password, FIELDS.passwordRepeat]);
  await open();
  await agree();
  fill({ 收货角色: '听雪', 游戏密码: 'secret', 确认密码: 'secret' });
  await confirm();

  expect(sent()).toHaveLength(1);
});
