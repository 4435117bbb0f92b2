/*
 * Tests the notices that meet a seller on opening the first step: the alert about a bound QQ
 * login, the requests of the greeting and the alert for invisible sellers. The account and the
 * goods that `open` gets decide which of them appear; in the sandbox, `buyer` has a QQ login bound
 * and `seller` has none. Failures are set to happen once, so that a second try can succeed.
 */
import { screen } from '@testing-library/react-native';
import { sellerApi } from '#/core/api/goods/seller';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

/**
 * By default the goods are ones for which a QQ login matters. Tests of other notices pass
 * `NEW_ACCOUNT.plain` to keep that alert away.
 */
const open = (account: string, info = NEW_ACCOUNT.everyRow) =>
  renderApp({ account, route: 'PublishAccountEquipmentFirstPage', params: { info } });

beforeEach(() => void jest.useFakeTimers({ now: Date.now() }));

/** An alert's buttons ignore double taps. */
const AGAIN_MS = 1000;
const QQ_BOUND = '您的账户已绑定QQ登录';
const INVISIBLE = '您的账户当前为隐身状态';

test('a seller of QQ accounts can first unbind the QQ login to this app', async () => {
  await open('buyer');
  expectTexts(QQ_BOUND);
  // After a refusal the alert has to stay open, as the seller could not try again otherwise.
  sandbox.override(bindingsApi.unbind, { code: 1, message: '系统繁忙', times: 1 });
  await press('解绑QQ');
  expectTexts(QQ_BOUND);
  await passTime(AGAIN_MS);
  await press('解绑QQ');
  expect(screen.queryByText(QQ_BOUND)).toBeNull();
  await passTime(800);
  expectTexts('解绑成功');
});

test('whether a QQ login is bound is asked again after a lost answer', async () => {
  sandbox.override(bindingsApi.list, { drop: true, times: 1 });
  await open('buyer');
  expect(screen.queryByText(QQ_BOUND)).toBeNull();
  // Long enough for the app to repeat the lost request without any action by the seller.
  await passTime(10_000);
  expectTexts(QQ_BOUND);
});

test('of several bindings the last is unbound, even if the service sends only its kind', async () => {
  // The phone comes last in the list but is no QQ binding, so the expected id is that of
  // `QQLogin`, the last one that counts.
  const Ways = [BindingWay.QQ, BindingWay.QQLogin, BindingWay.Phone];
  sandbox.override(bindingsApi.list, { data: Ways.map((Way) => ({ Id: `way-${Way}`, Way })) });
  await open('seller');
  await press('解绑QQ');
  expect(sandbox.calls(bindingsApi.unbind)).toMatchObject([{ query: { Id: `way-${BindingWay.QQLogin}` } }]);
});

test('the app loads the seller, then offers calls, then shows the warning', async () => {
  sandbox.override(sellerApi.info, { data: { SellerPraiseNum: 0 } });
  await open('seller', NEW_ACCOUNT.plain);
  const asked = [sellerApi.info, sellerSettingsApi.voiceNotify, sellerApi.reminder].map(({ path }) => path);
  // Keeps only the three requests in question, and of those only the ones made with an account.
  // Comparing the whole array then checks order and number at once.
  const paths = sandbox.calls().flatMap(({ path, account }) => (account && asked.includes(path) ? path : []));
  expect(paths).toEqual(asked);
});

test.each([
  ['has no QQ bound any more', 'seller', NEW_ACCOUNT.everyRow, 1],
  ['sells accounts of another company', 'buyer', NEW_ACCOUNT.plain, 0],
])('a seller who %s is not warned', async (_case, account, info, asked) => {
  await open(account, info);
  expect(screen.queryByText(QQ_BOUND)).toBeNull();
  // Tells the two cases apart: the first seller is looked up and has nothing bound, while for the
  // second goods the service is not asked at all.
  expect(sandbox.calls(bindingsApi.list)).toHaveLength(asked);
});

test('an invisible seller is asked until the service has answered', async () => {
  const { sellers, users } = sandbox.world;
  const seller = sellers.of(users.named('seller'));
  seller.isOnline = false;
  await open('seller', NEW_ACCOUNT.plain);
  expectTexts(INVISIBLE);
  // With the answer lost, the app can't know whether the seller is online, so the alert must
  // remain.
  sandbox.override(sellerApi.changeOnlineState, { drop: true, times: 1 });
  await press('设置在线');
  expectTexts(INVISIBLE);
  await passTime(AGAIN_MS);
  await press('设置在线');
  expect(screen.queryByText(INVISIBLE)).toBeNull();
  // Reads the sandbox's own record, because a closed alert alone would not prove that the change
  // arrived.
  expect(seller.isOnline).toBe(true);
});
