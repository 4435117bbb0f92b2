/*
 * Tests the first step of the wizard within the whole app. `open` renders the route for a seller,
 * the helpers fill and press, and the assertions look at visible texts, at the parameters handed
 * to the next route and at the calls that `sandbox` has recorded. Overrides and held answers bring
 * about refusals, lost answers and changes in the middle of a check. The clock is faked, so a test
 * has to pass the time itself wherever the app waits.
 */
import { act, screen } from '@testing-library/react-native';
import { GoodsTypeProperty, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { DepositRule, publishingApi } from '#/core/api/goods/publishing';
import { AttributeKind } from '#/core/api/goods/shopAttributes';
import { userContactApi } from '#/core/api/newuser/userContact';
import { OrderDealType } from '#/core/api/order/codes';
import { feesApi, SaleService } from '#/core/api/order/fees';
import { uploadApi } from '#/core/api/upload/upload';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { goBack } from '#/core/navigation/navigate';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';
import { appState } from '#/core/platform/appState';
import { EDITED_ACCOUNT, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { choiceOf } from '#/testing/publishing';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

beforeEach(() => void jest.useFakeTimers({ now: Date.now() }));

const FIRST = 'PublishAccountEquipmentFirstPage';
const SECOND = 'PublishAccountSecondPage';

const open = (info: WizardChoice) => renderApp({ account: 'seller', route: FIRST, params: { info } });

/**
 * Can be called twice in a row and counts as two presses. It also moves the clock on by 1.5
 * seconds, which matters to anything else that waits.
 */
async function pressNext() {
  // The button ignores double taps.
  await passTime(1500);
  await press('下一步');
}

test('each press hands on parameters of its own, with a price that the seller has seen', async () => {
  const { plain } = EDITED_ACCOUNT;
  const app = await open(plain);
  // The price is above the limit of 5000. The first press therefore only corrects it to 5000.00
  // and tells the seller, and the second one goes on.
  fill('商品价格', '9999');
  await pressNext();
  await passTime(500);
  expectTexts('商品最高价格5000元');
  await app.expectRoute(FIRST);
  await pressNext();
  await app.expectRoute(SECOND, {
    info: { ...plain, publishShop: { MaxShopPrice: 5000 }, editShop: { GoodsNo: plain.shopNo } },
    params: { Price: '5000.00', Count: 1, GoodAccountInfo: { IsScreenshotAuthentication: true } },
  });
  // Kept for a comparison after the second visit to this step.
  const first = app.routes().at(-1)?.params;
  await passTime(600);
  // Looks at the last request only, since what counts is the fee for the corrected price.
  expect(sandbox.calls(feesApi.fee).at(-1)?.body).toMatchObject({
    OrderMoney: '5000.00',
    AddedServiceType: [SaleService.None, SaleService.SafeGuard],
  });

  act(goBack);
  await settle();
  // The price is unchanged, so it doesn't switch the check on again.
  await choose('switch', '截图认证');
  await pressNext();
  await app.expectRoute(SECOND, { params: { GoodAccountInfo: { IsScreenshotAuthentication: false } } });
  // The second press must build new parameters. If it changed the former ones in place, this would
  // read `false` by now.
  expect(first).toMatchObject({ params: { GoodAccountInfo: { IsScreenshotAuthentication: true } } });
  // The choice that was passed in must stay as it was, too, although the next step receives it
  // with the shop added.
  expect(plain).not.toHaveProperty('publishShop');
});

test('an edit goes on only once its goods and the attributes of their type have loaded', async () => {
  // Both loads fail just once, one by a refusal and one by a lost answer, so a single retry can
  // bring both.
  sandbox.override(goodsTypesApi.attributes, { code: 1, message: '系统繁忙', times: 1 });
  sandbox.override(publishingApi.editShop, { drop: true, times: 1 });
  const app = await open(EDITED_ACCOUNT.ofChildType);
  // The button works while the goods are missing, but the step then complains about the title
  // instead of going on.
  await pressNext();
  expectTexts('商品标题未填写');
  await app.expectRoute(FIRST);
  await press('重新加载');
  // These goods have pictures of their own, though the game offers official ones.
  expect(screen.getByRole('radio', { name: '自行截图' })).toBeChecked();
});

test('a forced deposit comes last in the request for the fee', async () => {
  const CashModel = { IsForceCash: DepositRule.Forced };
  sandbox.override(publishingApi.publishShop, { data: { CashModel } });
  await open(NEW_ACCOUNT.plain);
  fill('商品价格', '88');
  await pressNext();
  await passTime(600);
  const { None, SafeGuard, Deposit } = SaleService;
  // `toMatchObject` also compares the length of an array, so this shows that only one request was
  // sent.
  expect(sandbox.calls(feesApi.fee)).toMatchObject([
    { body: { OrderMoney: '88.00', AddedServiceType: [None, SafeGuard, Deposit] } },
  ]);
});

test('a step that is opened for other goods keeps nothing of the former', async () => {
  const app = await open(EDITED_ACCOUNT.plain);
  await pressNext();
  act(goBack);
  await app.navigate(FIRST, { info: NEW_ACCOUNT.scanned });
  await settle();
  // The whole list is compared, to show that the step for the new goods has not been stacked on
  // top of the old one.
  expect(app.routeNames()).toEqual(['Tabbar', FIRST]);
  expect(screen.getByText(/^萌宠小镇 >/)).toBeOnTheScreen();
  expect(screen.getByLabelText('商品标题')).toHaveDisplayValue('');
});

test('a step that is opened again for the same goods keeps all that has been entered', async () => {
  const app = await open(EDITED_ACCOUNT.plain);
  fill('商品标题', '满级圣盾');
  // A copy, so the same goods arrive as a new object. The entries must not depend on the identity
  // of the parameters.
  await app.navigate(FIRST, { info: { ...EDITED_ACCOUNT.plain } });
  await settle();
  await pressNext();
  await app.expectRoute(SECOND, { params: { Title: '满级圣盾' } });
});

test.each([
  ['a login', [() => appEvents.emit(UserLoginSuccessNoti, '')]],
  ['a return to the app', [() => appState.set('background'), () => appState.set('active')]],
])('refused attributes are loaded again after %s, and the entries stay', async (_, steps) => {
  sandbox.override(goodsTypesApi.attributes, { code: 1, message: '系统繁忙', times: 1 });
  await open(NEW_ACCOUNT.plain);
  fill('商品标题', '满级圣盾');
  // The switch needs the attributes, so its absence shows that the first load was refused.
  expect(screen.queryByRole('switch', { name: '截图认证' })).toBeNull();
  // Each step gets its own `act`, so that the app handles going to the background before it
  // becomes active again.
  for (const step of steps) act(step);
  await settle();
  expect(screen.getByRole('switch', { name: '截图认证' })).toBeOnTheScreen();
  expect(screen.getByLabelText('商品标题')).toHaveDisplayValue('满级圣盾');
});

test.each([
  ['is refused', { code: 1, message: '系统繁忙' }, '您输入的商品标题包含不允许内容'],
  ['is never answered', { drop: true }, '请检查您的网络是否已经连接'],
])('the seller stays on the step when the check of the title %s', async (_case, answer, toast) => {
  const app = await open(EDITED_ACCOUNT.plain);
  sandbox.override(publishingApi.hasSensitiveWords, answer);
  await pressNext();
  await passTime(100);
  expectTexts(toast);
  await app.expectRoute(FIRST);
  // The contact is asked for only after the checks have passed, so no call means that the step
  // stopped at the title.
  expect(sandbox.calls(userContactApi.get)).toHaveLength(0);
});

test('a picture or a word that is added during the checks is checked, too', async () => {
  const app = await open(EDITED_ACCOUNT.plain);
  // Held from the start, so in the first round the picture is still uploading when the check of
  // the words is answered.
  const uploaded = sandbox.hold(uploadApi.uploadFile);
  for (const add of [() => press('上传商品图片'), () => fill('商品标题', '加微信再谈')]) {
    // Holds the answer open while something is added. The old answer must not let the changed
    // draft pass, so both rounds end on this step.
    const checked = sandbox.hold(publishingApi.hasSensitiveWords);
    await pressNext();
    await add();
    checked();
    await settle();
    uploaded();
    await settle();
    await app.expectRoute(FIRST);
  }
  // Nothing is held any more, and this press checks the title that was typed in the second round.
  await pressNext();
  expectTexts('您输入的商品标题包含不允许内容');
});

test('a stored description that the step does not show is not checked', async () => {
  const app = await open(EDITED_ACCOUNT.plain);
  // The first check, that of the title, passes, and any further one would be refused. Reaching the
  // next step thus shows that the description was not sent.
  sandbox.override(publishingApi.hasSensitiveWords, { data: false, times: 1 });
  sandbox.override(publishingApi.hasSensitiveWords, { data: true });
  await pressNext();
  await app.expectRoute(SECOND);
});

test('a missing limit or name does not show as "null"', async () => {
  const equipment = choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Equipment, OrderDealType.Mall);
  // A complaint usually starts with the name of the attribute. Without a name it must consist of
  // "请选择" alone.
  const GoodsAttributesList = [{ TypeId: 1, TypeName: null, FormType: AttributeKind.Multiple }];
  sandbox.override(publishingApi.publishShop, { data: { MaxPublishCount: null, GoodsAttributesList } });
  await open(equipment);
  await pressNext();
  expectTexts('请选择');
  expect(screen.queryByText(/undefined|null/)).toBeNull();
});

test('goods other than accounts are checked, but open no next step', async () => {
  const equipment = choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Equipment, OrderDealType.Mall);
  const app = await open({ ...equipment, isEdit: true, shopNo: GOODS.sellerEquipment });
  await choose('radio', /^我已知晓/);
  // An emptied field has to fail the check for at least one piece.
  fill('发布件数', '');
  await pressNext();
  expectTexts('发布件数须大于1件');
  // Like a price above its limit, a count above its limit is corrected, here from 500 to 99, and
  // the seller has to press again.
  fill('发布件数', '500');
  await pressNext();
  expectTexts('请确认发布件数');
  expect(screen.getByLabelText('发布件数')).toHaveDisplayValue('99');
  expect(sandbox.calls(userContactApi.get)).toHaveLength(0);
  await pressNext();
  // The call shows that all checks have passed this time, so staying on the route is not due to a
  // complaint.
  expect(sandbox.calls(userContactApi.get)).toHaveLength(1);
  await app.expectRoute(FIRST);
});
