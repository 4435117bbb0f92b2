import { fireEvent, screen, within } from '@testing-library/react-native';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { ONLINE_CHANGE_REFUSED, sellerApi } from '#/core/api/goods/seller';
import { OrderDealType } from '#/core/api/order/codes';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

const { ServiceDelivery, SellerDelivery, Mall } = OrderDealType;

async function open(
  dealType: OrderDealType,
  { account = 'seller', game = GAMES.flagship, server = '剑啸九天' } = {},
) {
  const params = choiceOf(game, server, GoodsTypeProperty.Coins, dealType);
  const app = await renderApp({ account, route: 'PublishGameCoins', params });
  await passTime(500);
  return app;
}

const skipCallOffer = () => sandbox.override(sellerSettingsApi.voiceNotify, { data: { HasPoppedUp: true } });

async function unfoldTerms() {
  const [toggle] = screen.getAllByRole('button', { name: '更多选项' }).slice(-1);
  if (toggle) fireEvent.press(toggle);
  await passTime(250);
}

beforeEach(() => jest.useFakeTimers());

const ALL_TERMS = ['资金到账', '安全保障', '押金赔付', '指定买家购买', '允许求降价'];

test.each([
  [ServiceDelivery, ['资金到账', '安全保障', '押金赔付']],
  [SellerDelivery, ['资金到账', '安全保障', '押金赔付']],
  [Mall, ['资金到账', '安全保障', '指定买家购买', '允许求降价']],
])('goods of deal type %d are sold on these terms', async (dealType, terms) => {
  skipCallOffer();
  await open(dealType);
  expect(screen.queryByText('资金到账')).toBeNull();
  await unfoldTerms();
  expect(ALL_TERMS.filter((term) => screen.queryByText(term))).toEqual(terms);
});

test('a forced period stays chosen', async () => {
  skipCallOffer();
  await open(Mall);
  await unfoldTerms();
  expect(screen.getByRole('switch', { name: '安全保障' })).toBeDisabled();
  await choose('radio', '延迟7天');
  expect(screen.getByRole('radio', { name: '延迟24小时' })).toBeChecked();
});

test('the money can go to any of the cards', async () => {
  skipCallOffer();
  await open(SellerDelivery);
  await unfoldTerms();
  await press(/换卡/);
  await press(/^支付宝/);
  expect(screen.getByText(/^支付宝 .*\*/)).toBeOnTheScreen();
});

test('without a bank card the money stays on the platform', async () => {
  skipCallOffer();
  sandbox.override(sellerApi.info, { data: { SellerPraiseNum: 1 } });
  const app = await open(SellerDelivery, { account: 'newcomer' });
  await unfoldTerms();
  await choose('radio', '我的银行卡');
  expectTexts('您还没有设置默认银行卡', 'Vel账户');
  await press('立即设置');
  await app.expectRoute('BankCardManage');
});

test('the hours can be set on wheels, and are explained with the rest of the terms', async () => {
  skipCallOffer();
  const app = await open(ServiceDelivery);
  await press('方便交易时间');
  await choose('radio', '自定义');
  const start = within(screen.getByLabelText('开始时间'));
  fireEvent.press(start.getByRole('radio', { name: '09:00' }));
  await press('确定');
  expectTexts('09点-24点');

  await unfoldTerms();
  await press('资金到账说明');
  fireEvent.press(screen.getByText('提现收费标准'));
  await passTime(500);
  await app.expectRoute('NoticeDetail');
});

test('a first-time seller is offered calls, warned of fraud, and told of being invisible', async () => {
  const { sellers, users } = sandbox.world;
  const seller = sellers.of(users.named('newcomer'));
  seller.isOnline = false;
  await open(Mall, { account: 'newcomer' });
  await press('交易时电话通知我');
  expect(seller.wantsVoiceNotice).toBe(true);

  await passTime(10_000);
  await press('我已阅读以上消息');
  expectTexts('您的账户当前为隐身状态');
  sandbox.override(sellerApi.changeOnlineState, { code: ONLINE_CHANGE_REFUSED, message: '请先解除冻结' });
  await press('设置在线');
  expectTexts('请先解除冻结');
  expect(screen.queryByText('您的账户当前为隐身状态')).toBeNull();
});
