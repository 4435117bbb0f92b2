import { act } from '@testing-library/react-native';
import { goBack } from '#/core/navigation/navigate';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

beforeEach(() => jest.useFakeTimers());

async function payDeposit() {
  await renderApp({ account: 'merchant', route: 'MerchantManagerCenter', params: { merchantType: 11 } });
  return async () => {
    await press('补交保证金');
    fill('补交金额', '20');
    await press('立即支付');
  };
}

async function buyPacket() {
  await renderApp({ account: 'merchant', route: 'MerchantFlowPacket' });
  return async () => {
    await press('购买流量包');
    await passTime(500);
    await press(/^黄金流量包/);
  };
}

async function addCategory() {
  const params = { merchantType: 6 };
  await renderApp({ account: 'trader', route: 'AdditionalBusinessCategory', params });
  await press(/^添加经营类目/);
  for (const option of ['网络游戏', '荒野方舟纪', '游戏币']) {
    await choose('radio', option);
    await passTime(1000);
  }
  await press('确定');
  return () => press('提交');
}

async function subscribe() {
  await renderApp({ account: 'buyer', route: 'MessageSubscribe' });
  return async () => {
    await press('买家付款提醒');
    await choose('switch', '短信订阅');
  };
}

test.each([
  ['保证金订单', payDeposit],
  ['流量包订单', buyPacket],
  ['类目申请', addCategory],
  ['短信订阅', subscribe],
])('a press offers to pay the last %s before it bills another', async (what, prepare) => {
  const submit = await prepare();
  await submit();
  await passTime(2000);
  expectTexts('立即支付');
  await act(async () => goBack());
  await passTime(500);

  await submit();
  await passTime(1000);
  expectTexts(`您有一笔未支付的${what}`);
  await press('去支付');
  await passTime(500);
  expectTexts('立即支付');
  expect(sandbox.world.payments.all()).toHaveLength(1);
});
