import { fireEvent, screen } from '@testing-library/react-native';
import { quickPublishApi } from '#/core/api/goods/quickPublish';
import { memberRedPacketsApi } from '#/core/api/hb/memberRedPackets';
import { merchantCentreApi } from '#/core/api/merchant/centre';
import { certificateApi } from '#/core/api/merchant/certificate';
import { merchantInfoApi } from '#/core/api/merchant/merchantInfo';
import { merchantRangesApi } from '#/core/api/merchant/ranges';
import { flowPacketsApi } from '#/core/api/order/flowPackets';
import { TOP_UP_MERCHANT } from '#/sandbox/world/merchants/kinds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, fill, press } from '#/testing/steps';
import { settle } from '#/testing/time';

async function pressFirst(name: string) {
  fireEvent.press(screen.getAllByRole('button', { name })[0] as never);
  await settle();
}

async function thenConfirm(first: Promise<unknown>) {
  await first;
  await press('确定');
}

async function applyToLeave() {
  fill('退出理由', '不再经营');
  await press('下一步');
}

// The refused action may have been done before, without an answer, or its data changed elsewhere.
test.each([
  {
    open: { account: 'merchant', route: 'MerchantCategoryList', params: { merchantTypes: 6 } },
    act: () => thenConfirm(pressFirst('撤销')),
    action: merchantRangesApi.remove,
    reload: merchantRangesApi.list,
  },
  {
    open: { account: 'merchant', route: 'MerchantFlowPacket' },
    act: () => pressFirst('使用'),
    action: flowPacketsApi.use,
    reload: flowPacketsApi.list,
  },
  {
    open: { account: 'trader', route: 'MerchantManagerCenter', params: { merchantType: 6 } },
    act: () => thenConfirm(choose('switch', '营业状态')),
    action: merchantCentreApi.switchOpenStatus,
    reload: merchantInfoApi.get,
  },
  {
    open: { account: 'trader', route: 'MerchantExit', params: { merchantTypes: TOP_UP_MERCHANT } },
    act: applyToLeave,
    action: certificateApi.applyToLeave,
    reload: certificateApi.state,
  },
  {
    open: { account: 'seller', route: 'QuickPublishSet' },
    act: () => pressFirst('删除'),
    action: quickPublishApi.remove,
    reload: quickPublishApi.list,
  },
  {
    open: { account: 'buyer', route: 'MyRedPacket' },
    act: () => pressFirst('删除'),
    action: memberRedPacketsApi.remove,
    reload: memberRedPacketsApi.list,
  },
] as const)(
  '$open.route reloads what it shows once an action is refused',
  async ({ open, act, action, reload }) => {
    await renderApp(open);
    sandbox.override(action, { code: 1, message: '请勿重复操作' });
    const before = sandbox.calls(reload).length;
    await act();
    expect(sandbox.calls(action)).toHaveLength(1);
    expect(sandbox.calls(reload).length).toBeGreaterThan(before);
  },
);
