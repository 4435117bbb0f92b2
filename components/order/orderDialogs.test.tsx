import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { cancellationApi, ReasonKind } from '#/core/api/order/cancellation';
import { OrderStatus } from '#/core/api/order/codes';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { boundCodeApi } from '#/core/api/thirdbind/boundCode';
import { appEvents } from '#/core/events/appEvents';
import { granted } from '#/sandbox/world/granted';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { listenTo } from '#/testing/events';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { button, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { OrderCancelApplyView } from './cancel/OrderCancelApplyView';
import { OrderCancelDialog } from './cancel/OrderCancelDialog';
import { MakeSureOrderDialog } from './receipt/MakeSureOrderDialog';

const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const statusOf = (order: string) => sandbox.world.orders.get(order)?.status;
const shown = (Id: string) => ({ Id, Status: granted(statusOf(Id)) });

async function pressTwice(name: string) {
  const control = button(name);
  fireEvent.press(control);
  fireEvent.press(control);
  await passTime(1);
}

beforeEach(() => jest.useFakeTimers());

describe('confirming a receipt by code', () => {
  beforeEach(async () => {
    sandbox.world.verification.setDefaultWay(sandbox.world.users.named('buyer'), VerifyWay.Phone);
    await sandbox.signIn('buyer');
  });

  test('one code and one confirmation are sent, and `sureClick` is called once', async () => {
    const sureClick = jest.fn();
    render(<MakeSureOrderDialog visible orderId={ORDERS.shipped} sureClick={sureClick} />);
    await settle();
    await pressTwice('获取验证码');
    expect(button('获取验证码')).toBeDisabled();
    await passTime(1000);
    expect(button('59 s后重新获取')).toBeDisabled();
    const [sent, ...more] = sandbox.world.inbox.all();
    expect(more).toEqual([]);

    fill('验证码', sent?.code ?? '');
    expect(button('确认收货')).toBeDisabled();
    fireEvent.press(screen.getByRole('checkbox'));
    await pressTwice('确认收货');
    await passTime(1);
    if (Platform.OS === 'ios') {
      expect(sureClick).not.toHaveBeenCalled();
      await pressTwice('确认收货');
    }
    await passTime(6000);
    expect(sandbox.calls(orderActionsApi.confirmReceipt)).toHaveLength(1);
    expect(sureClick).toHaveBeenCalledTimes(1);
    expect(statusOf(ORDERS.shipped)).toBe(OrderStatus.Completed);
  });

  test('a confirmation without an answer is still announced, and the next press finds it done', async () => {
    const sureClick = jest.fn();
    sandbox.override(orderActionsApi.confirmReceipt, { loseAnswer: true, times: 1 });
    const changed = listenTo('orderChanged');
    render(<MakeSureOrderDialog visible orderId={ORDERS.shipped} sureClick={sureClick} />);
    await settle();
    await press('获取验证码');
    fill('验证码', sandbox.world.inbox.all()[0]?.code ?? '');
    fireEvent.press(screen.getByRole('checkbox'));
    await press('确认收货');
    expect(statusOf(ORDERS.shipped)).toBe(OrderStatus.Completed);
    expect(changed.mock.calls).toEqual([[{ orderId: ORDERS.shipped }]]);

    await press('确认收货');
    await passTime(3000);
    expect(sureClick).toHaveBeenCalledTimes(1);
    expect(sandbox.calls(orderActionsApi.confirmReceipt)).toHaveLength(1);
  });

  test('the return key, which also puts the keyboard away, pays nobody', async () => {
    render(<MakeSureOrderDialog visible orderId={ORDERS.shipped} />);
    await settle();
    fill('验证码', '123456');
    fireEvent.press(screen.getByRole('checkbox'));
    fireEvent(screen.getByLabelText('验证码'), 'submitEditing');
    await settle();
    expect(sandbox.calls(orderActionsApi.confirmReceipt)).toEqual([]);
  });

  test('every opening starts afresh', async () => {
    render(<MakeSureOrderDialog visible />);
    await settle();
    await pressTwice('获取验证码');
    fill('验证码', '12');
    screen.rerender(<MakeSureOrderDialog visible={false} />);
    screen.rerender(<MakeSureOrderDialog visible />);
    await passTime(2000);
    expect(button('获取验证码')).toBeEnabled();
    expect(screen.getByLabelText('验证码')).toHaveDisplayValue('');
  });
});

test('a way to verify that failed to load is requested again by the press that needs it', async () => {
  await sandbox.signIn('buyer');
  sandbox.override(verifyConfigurationApi.getDefault, { drop: true, times: 1 });
  render(<MakeSureOrderDialog visible orderId={ORDERS.shipped} />);
  await settle();
  await press('获取验证码');
  expect(sandbox.calls(boundCodeApi.send)).toEqual([]);

  fill('支付密码', sandbox.world.users.named('buyer').payPassword);
  fireEvent.press(screen.getByRole('checkbox'));
  await press('确认收货');
  expect(statusOf(ORDERS.shipped)).toBe(OrderStatus.Completed);
});

test('the reason sheet posts once, drops a text that no longer applies, and fits its choice to a new list', async () => {
  await sandbox.signIn('buyer');
  const reason = (SelectedId: number, SelectedName: string) => ({ SelectedId, SelectedName });
  const parties = [
    { GroupName: '买家', Items: [reason(101, '不想要了')] },
    { GroupName: '卖家', Items: [reason(201, '缺货'), reason(204, '其他原因')] },
  ];
  const done = { applyCancel: jest.fn(), applyService: jest.fn() };
  render(<OrderCancelApplyView visible order={shown(ORDERS.paid)} reasonList={parties} {...done} />);
  choose('卖家');
  choose('其他原因');
  fireEvent.changeText(screen.getByPlaceholderText(/请输入其他原因/), '不回消息');
  choose('缺货');
  await pressTwice('提交申请');
  expect(sandbox.calls(cancellationApi.cancel).map(({ body }) => body)).toEqual([
    { OrderId: ORDERS.paid, SelectItem: 201, Content: '' },
  ]);
  expect(done.applyCancel).toHaveBeenCalledTimes(1);

  const one = [{ GroupName: '卖家', Items: [reason(301, '没有收到货')] }];
  screen.rerender(
    <OrderCancelApplyView
      visible
      order={shown(ORDERS.shipped)}
      reasonType={ReasonKind.Intervention}
      reasonList={one}
      {...done}
    />,
  );
  expect(screen.queryByText(/选择责任方/)).toBeNull();
  await pressTwice('提交申请');
  expect(done.applyService).toHaveBeenCalledTimes(1);
  expect(statusOf(ORDERS.shipped)).toBe(OrderStatus.ServiceIntervening);
});

test("a seller's own cancellation needs the whole code, and is announced before the callback", async () => {
  await sandbox.signIn('seller');
  const events: string[] = [];
  appEvents.on('orderChanged', () => events.push('orderChanged'));
  render(
    <OrderCancelDialog visible order={shown(ORDERS.paid)} onSaveImgCode={(code) => events.push(code)} />,
  );
  await settle();
  const code = sandbox.world.imageCodes.latest() ?? '';

  fill('图形验证码', code.slice(1));
  await pressTwice('确认');
  expect(screen.getByText('请输入验证码')).toBeOnTheScreen();
  fill('图形验证码', code);
  await pressTwice('确认');
  expect(sandbox.calls(cancellationApi.cancelWithCaptcha)).toHaveLength(1);
  expect(events).toEqual(['orderChanged', code]);
});

test('what was typed for one picture is not sent for the next, however late that comes', async () => {
  await sandbox.signIn('seller');
  render(<OrderCancelDialog visible order={shown(ORDERS.paid)} />);
  await settle();
  sandbox.override(cancellationApi.captcha, { drop: true, times: 1 });
  await press('换一张');
  fill('图形验证码', sandbox.world.imageCodes.latest() ?? '');
  await passTime(11_000);
  expect(screen.getByLabelText('图形验证码')).toHaveDisplayValue('');
});
