import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { flowPacketsApi } from '#/core/api/order/flowPackets';
import { pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

beforeEach(() => jest.useFakeTimers());

const open = () => renderApp({ account: 'merchant', route: 'MerchantFlowPacket' });
const pagesAsked = () =>
  sandbox.calls(flowPacketsApi.list).map(({ query }) => `${query.isEnabled} ${query.PageIndex}`);

test('another packet is put to use, and the list follows', async () => {
  await open();
  expectTexts('使用中', '剩余1250.00元', '即将过期');
  const [first] = screen.getAllByRole('button', { name: '使用' });
  fireEvent.press(first as never);
  fireEvent.press(first as never);
  await passTime(Platform.OS === 'android' ? 0 : 900);
  expectTexts('流量包切换成功！');
  expect(sandbox.calls(flowPacketsApi.use)).toHaveLength(1);
  expect(pagesAsked()).toHaveLength(Platform.OS === 'android' ? 2 : 1);

  await passTime(1000);
  expect(pagesAsked()).toEqual(['true 1', 'true 1']);
  expect(screen.getAllByText('使用中')).toHaveLength(1);
});

test('a packet is in use, although the answer was lost', async () => {
  await open();
  sandbox.override(flowPacketsApi.use, { loseAnswer: true });
  fireEvent.press(screen.getAllByRole('button', { name: '使用' })[0] as never);
  await passTime(100);
  expect(pagesAsked()).toEqual(['true 1', 'true 1']);
});

test('an expired packet is deleted alone, and the chosen tab takes no press', async () => {
  await open();
  await choose('tab', '可用流量包');
  await choose('tab', '不可用流量包');
  expect(pagesAsked()).toEqual(['true 1', 'false 1']);

  fireEvent.press(screen.getAllByRole('button', { name: '删除' })[0] as never);
  await passTime(1500);
  expectTexts('无效流量包已删除！');
  expect(sandbox.calls(flowPacketsApi.remove)).toMatchObject([{ body: { IdList: [expect.any(String)] } }]);
  expect(pagesAsked().at(-1)).toBe('false 1');
});

test('a packet is chosen in a sheet that the back key leaves open, and paid for at the cashier', async () => {
  const app = await open();
  await press('购买流量包');
  await pressBackKey();
  await press(/^黄金流量包/);

  await app.expectRoute('CashDesk', { title: '收货流量包', isFinish: true });
  expect(sandbox.calls(flowPacketsApi.buy)).toMatchObject([
    { query: { PacketId: 'flow-gold', isWap: 'false', ReturnUrl: 'veltrade://MerchantFlowPacket' } },
  ]);
});

test('a refused offer opens no sheet', async () => {
  sandbox.override(flowPacketsApi.onSale, { code: 1, message: '系统繁忙' });
  await open();
  await press('购买流量包');
  await passTime(500);
  expectTexts('系统繁忙');
  expect(screen.queryByText('选择流量包档位')).toBeNull();
});

test('a merchant without packets is told so, before the answer too', async () => {
  sandbox.override(flowPacketsApi.list, { data: null });
  const release = sandbox.hold(flowPacketsApi.list);
  await open();
  expectTexts('暂无内容');
  release();
  await settle();
  expectTexts('暂无内容');
});
