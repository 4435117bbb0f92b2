import { act, fireEvent, screen } from '@testing-library/react-native';
import { citicApi } from '#/core/api/newpay/citic';
import { quickPayApi } from '#/core/api/newpay/quickPay';
import { withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { goBack } from '#/core/navigation/navigate';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, fill, press } from '#/testing/steps';
import { settle } from '#/testing/time';

const FORM = { route: 'AddBankCard', params: { token: 'old' } } as const;
const BINDING = { velThirdOrderId: '1', orderId: '2', title: '', isFinish: true, isDismiss: false };

async function readAgreement() {
  await choose('radio', '银行卡');
  await choose('link', '《用户授权协议》');
}

async function bindCard() {
  await press(/^工商银行/);
  await press('同意协议并下一步');
}

test.each([
  { open: { route: 'BankCardManage' }, go: () => press('添加银行卡'), asks: citicApi.userType },
  { open: FORM, go: readAgreement, asks: publicConfigApi.get },
  { open: { route: 'SpeedBindCard', params: BINDING }, go: bindCard, asks: quickPayApi.applyToBind },
] as const)(
  'a slow answer of $asks.path leaves the screen alone to which the user has gone on',
  async ({ open, go, asks }) => {
    sandbox.override(quickPayApi.applyToBind, { data: { formData: '', requestNo: '' } });
    const app = await renderApp({ account: 'buyer', ...open });
    const release = sandbox.hold(asks);
    await go();
    await app.navigate('CdkExchange');
    release();
    await settle();
    expect(app.routeNames()).toEqual(['Tabbar', open.route, 'CdkExchange']);
  },
);

test('a bank whose sheet has been closed opens no page', async () => {
  const app = await renderApp({ account: 'buyer', route: 'SpeedBindCard', params: BINDING });
  const release = sandbox.hold(quickPayApi.applyToBind);
  sandbox.override(quickPayApi.applyToBind, { data: { formData: '', requestNo: '' } });
  await bindCard();
  fireEvent.press(screen.getByTestId('overlay-mask', { includeHiddenElements: true }));
  release();
  await settle();
  await app.expectRoute('SpeedBindCard');
});

test('an added card leaves an empty form under the screen to which the user has gone on', async () => {
  const app = await renderApp({ account: 'buyer', ...FORM });
  sandbox.override(withdrawCardsApi.addAlipay, { data: null });
  const release = sandbox.hold(withdrawCardsApi.addAlipay);
  fill('开户账号', 'lin@mail.test');
  fill('确认账号', 'lin@mail.test');
  await press('确定添加');
  await app.navigate('CdkExchange');
  release();
  await settle();
  await app.expectRoute('CdkExchange');
  act(goBack);
  expect(screen.getByLabelText('开户账号')).toHaveDisplayValue('');
});
