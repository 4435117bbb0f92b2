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

// What is refused may have been done before, without an answer, or have changed elsewhere.
test.each([
  {
    open: { account: 'merchant', route: 'MerchantCategoryList', params: { merchantTypes: 6 } },
    act: () => thenConfirm(pressFirst('撤销')),
    deed: merchantRangesApi.remove,
    look: merchantRangesApi.list,
  },
  {
    open: { account: 'merchant', route: 'MerchantFlowPacket' },
    act: () => pressFirst('使用'),
    deed: flowPacketsApi.use,
    look: flowPacketsApi.list,
  },
  {
    open: { account: 'trader', route: 'MerchantManagerCenter', params: { merchantType: 6 } },
    act: () => thenConfirm(choose('switch', '营业状态')),
    deed: merchantCentreApi.switchOpenStatus,
    look: merchantInfoApi.get,
  },
  {
    open: { account: 'trader', route: 'MerchantExit', params: { merchantTypes: TOP_UP_MERCHANT } },
    act: applyToLeave,
    deed: certificateApi.applyToLeave,
    look: certificateApi.state,
  },
  {
    open: { account: 'seller', route: 'QuickPublishSet' },
    act: () => pressFirst('删除'),
    deed: quickPublishApi.remove,
    look: quickPublishApi.list,
  },
  {
    open: { account: 'buyer', route: 'MyRedPacket' },
    act: () => pressFirst('删除'),
    deed: memberRedPacketsApi.remove,
    look: memberRedPacketsApi.list,
  },
] as const)(
  '$open.route looks again at what it shows once a deed is refused',
  async ({ open, act, deed, look }) => {
    await renderApp(open);
    sandbox.override(deed, { code: 1, message: '请勿重复操作' });
    const before = sandbox.calls(look).length;
    await act();
    expect(sandbox.calls(deed)).toHaveLength(1);
    expect(sandbox.calls(look).length).toBeGreaterThan(before);
  },
);
