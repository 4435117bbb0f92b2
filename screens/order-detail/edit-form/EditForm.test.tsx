import { screen } from '@testing-library/react-native';
import { FieldType } from '#/core/api/form/codes';
import { generalFormApi } from '#/core/api/form/generalForm';
import { OrderStatus } from '#/core/api/order/codes';
import { gameAccountApi } from '#/core/api/order/gameAccount';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { listenToOwnOrderChanges } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, fill, press } from '#/testing/steps';

const open = () =>
  renderApp({
    account: 'seller',
    route: 'EditForm',
    params: { orderId: ORDERS.accountPaid, status: OrderStatus.Shipping },
  });

const field = (FldGuid: string, FldName: string) => ({ FldGuid, FldName, FldType: FieldType.Text });

test('the account is sent unchanged before the edited rows, and a refusal keeps what was typed', async () => {
  sandbox.override(generalFormApi.get, {
    data: [field('old', '游戏帐号'), field('new', '游戏账号'), field('role', '角色'), field('note', '备注')],
  });
  sandbox.override(gameAccountApi.storedValues, {
    data: [
      { FldId: 'old', FldName: '游戏帐号', FVValue: 'first' },
      { FldId: 'role', FVValue: '旧名' },
      { FldId: 'new', FldName: '游戏账号', FVValue: 'last' },
      { FldId: 'role', FVValue: '新名' },
    ],
  });
  sandbox.override(gameAccountApi.modify, { code: 1, message: '系统繁忙', times: 1 });
  const changes = listenToOwnOrderChanges();
  const app = await open();
  expect(screen.getByText('正在发货')).toBeOnTheScreen();

  fill('备注', '已改密');
  await press('确认修改');
  await press('确认修改', 2);

  const Data = [
    { FldId: 'new', FldValue: 'last' },
    { FldId: 'role', FldValue: '新名' },
    { FldId: 'note', FldValue: '已改密' },
  ];
  const sent = { body: { ObjectId: ORDERS.accountPaid, Data } };
  expect(sandbox.calls(gameAccountApi.modify)).toMatchObject([sent, sent]);
  expect(changes).toHaveBeenCalledTimes(2);
  await app.expectRoute('Home');
});

test.each([[{ data: [] }], [{ code: 1, message: '系统繁忙' }]])(
  'nothing can overwrite the form when its stored values are %j',
  async (reply) => {
    sandbox.override(gameAccountApi.storedValues, reply);
    await open();
    expect(screen.queryByLabelText('游戏密码')).toBeNull();
    expect(button('确认修改')).toBeDisabled();
  },
);
