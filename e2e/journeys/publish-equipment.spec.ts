/*
 * Publishes equipment through its form and follows it to the details page, a buyer's order and a
 * later edit. `openForm` sets up the account and the route stack, shared helpers fill in the
 * fields, and the tests then vary one side at a time: pictures, interruptions, mistakes, price
 * limits or a deposit. Checks look at the screen and the route stack first, and at the recorded
 * requests where the count or the contents matter.
 */
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { press } from '#/e2e/support/ordering';
import { payAtCashier } from '#/e2e/support/payments';
import { choosePictures } from '#/e2e/support/pictures';
import { shownGoods } from '#/e2e/support/publishedGoods';
import {
  addPictures,
  answerQuestion,
  chooseRole,
  enterPrice,
  fillInEquipment,
  skipCallOffer,
  stateAttributes,
} from '#/e2e/support/publishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { choiceOf } from '#/testing/publishing';

const { flagship, crossServer } = GAMES;
const { Equipment } = GoodsTypeProperty;

const EQUIPMENT = choiceOf(flagship, '剑啸九天', Equipment, OrderDealType.ServiceDelivery);

/**
 * `Sell` is put beneath the form so that going back has a known page to land on. The wait for the
 * phone field keeps a test from typing before the form is there.
 */
async function openForm(app: App, params: PublishRouteParams = EQUIPMENT, account = 'seller') {
  await app.open({ account });
  await skipCallOffer(app);
  await app.navigate('Sell', {});
  await app.navigate('PublishGameEquipments', params);
  await expect(app.field('您的联系电话')).toBeVisible();
}

test('equipment is published once, with its pictures, and sold to another user', async ({ app }) => {
  await openForm(app);
  await app.button('展开').click();
  await fillInEquipment(app);
  await addPictures(app, 3);
  await app.button('删除第3张商品图片').click();
  // The picture has to be gone before publishing, so that two of the three are sent and the
  // details page shows two.
  await expect(app.button('删除第3张商品图片')).toBeHidden();
  await app.button('确认发布').dblclick();
  await answerQuestion(app);

  await app.expectRoute('GoodsDetail');
  expect(await app.calls(publishingApi.add)).toHaveLength(1);
  await expect(app.button(/卖家上传截图 第/)).toHaveCount(2);
  // The number is read from the details page before leaving it, because the buyer needs it to open
  // the order form.
  const shopNumber = await shownGoods(app);
  await app.button('返回').click();
  await app.expectRoute('Sell');

  await app.signIn('buyer');
  await app.navigate('OrdinaryOrderSure', { shopNumber, goodsVersion: 1 });
  await app.field('收货角色').fill('慕容听雪');
  await app.role('checkbox', '同意用户服务协议').click();
  await app.button(/^确认订单/).click();
  await app.expectRoute('CashDesk');
});

test('a half-filled form outlasts a chat, the goods that it leads to and a notification', async ({ app }) => {
  await openForm(app);
  await app.field('商品标题').fill('霜寒长剑');
  await app.navigate('RobotChat', {});
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.equipment });
  await expect(app.button('立即购买')).toBeVisible();
  // The notification opens another page on top of the goods and the chat, which makes the stack
  // above the form three pages deep.
  await app.emit('SendRemoteNoti', { sysType: 1 });
  await app.expectRoute('SystemMessage');
  // Goes back through the stack in reverse order. The title survives only if the form underneath
  // was kept and not built anew.
  for (const route of ['GoodsDetail', 'RobotChat', 'PublishGameEquipments'] as const) {
    await app.button('返回').click();
    await app.expectRoute(route);
  }
  await expect(app.field('商品标题')).toHaveValue('霜寒长剑');
});

test('each mistake is shown where it is, until all are corrected', async ({ app }) => {
  await app.page.clock.install();
  await openForm(app, choiceOf(crossServer, '广东1区', Equipment, OrderDealType.Mall));
  const publish = () => press(app, '确认发布');
  await publish();
  // Two uploads are missing: the pictures of the goods and the screenshot of the role, which are
  // added further down.
  await expect(app.text('请上传')).toHaveCount(2);

  await stateAttributes(app);
  // Chinese numerals are no valid level. Together with the phone number 123 below, this makes the
  // two format errors expected after the next press.
  await app.field('等级').fill('八十');
  // The forbidden wording is reported once the field is left for the price, before publishing is
  // pressed.
  await app.field('商品标题').fill('送外挂的长剑');
  await enterPrice(app, '268');
  await expect(app.text('您输入的商品标题包含不允许内容')).toBeVisible();
  await app.field('商品标题').fill('+15 霜华长剑');
  await addPictures(app, 1);
  await app.field('游戏账号').fill('feixue99');
  await app.field('游戏密码').fill('Fx#2025');
  // Differs from the password in its last digit. This mistake is reported after the missing and
  // malformed fields have been put right.
  await app.field('确认密码').fill('Fx#2026');
  await chooseRole(app);
  await app.button('互通区服').click();
  await app
    .role('dialog')
    .getByText(/广东3区/)
    .click();
  await choosePictures(app, () => app.button('上传角色截图').click());
  await app.button('修改联系电话').click();
  await app.field('您的联系电话').fill('123');
  await app.button('更多选项').last().click();
  await app.role('switch', '指定买家购买').click();
  // Folds the section away while its purchase password is still empty. The error inside must
  // become visible all the same, and the field is later filled without unfolding it by hand.
  await app.button('收起').last().click();
  await publish();
  await expect(app.text('格式错误')).toHaveCount(2);
  await expect(app.text('请填写')).toBeVisible();

  await app.field('等级').fill('80');
  await app.button('修改联系电话').click();
  await app.field('您的联系电话').fill('13900001111');
  await app.field('设置购买密码').fill('668899');
  await publish();
  await expect(app.text('两次输入的密码不一致，请重新输入')).toBeVisible();
  await app.field('确认密码').fill('Fx#2025');
  await publish();
  // The agreement is the last check of the form. With it ticked, the press leads on to the
  // question.
  await expect(app.text('请勾选同意用户服务协议')).toBeVisible();
  await app.role('checkbox', '同意用户服务协议').click();
  await publish();
  await answerQuestion(app, '按对方的要求转账');
  await expect(app.text('回答错误')).toBeVisible();
  // Neither the rejected forms nor the wrong answer may have sent anything.
  expect(await app.calls(publishingApi.add)).toHaveLength(0);

  // After a wrong answer, publishing has to be pressed again to get the question back.
  await publish();
  await answerQuestion(app);
  await app.expectRoute('GoodsDetail');
});

test('a price beyond the bounds is corrected, and the income follows all that is chosen', async ({ app }) => {
  await openForm(app);
  // 6000 is above the limit of 5000, so the price is lowered and the message names the limit.
  await fillInEquipment(app, '6000');
  await addPictures(app, 1);
  await expect(app.text('商品最高价格5000元')).toBeVisible();
  const fee = app.text(/手续费大约/);
  await app.button('价格').click();
  // Keeps the fee shown for 5000 as the value to compare with. `textContent` can be null, hence
  // the fallback to a string.
  const feeOfHighest = (await fee.textContent()) ?? '';
  await app.field('价格').fill('6000');
  // While 6000 stands in the open field, the fee follows what is typed. Enter then brings both the
  // price and the fee back to those of 5000.
  await expect(fee).not.toHaveText(feeOfHighest);
  await app.field('价格').press('Enter');
  await app.button('价格').click();
  await expect(app.field('价格')).toHaveValue('5000.00');
  await expect(fee).toHaveText(feeOfHighest);
  await app.button('收费标准').click();
  await app.expectRoute('FeeCalculation');
  await expect(app.text('请选择游戏区服')).toBeVisible();
  await app.back();

  await app.role('checkbox', /^30天服务期/).click();
  await app.button('更多选项').last().click();
  // Takes whichever of the two controls is on the screen for the bank card, a button or a radio.
  await app.button('我的银行卡').or(app.role('radio', '我的银行卡')).click();
  await app.button('明细').click();
  for (const row of ['预估收入', '商品售价', '手续费', '保险费', '提现手续费'])
    await expect(app.text(row)).toBeVisible();
  await app.button('确认发布').click();
  await answerQuestion(app);
  await app.expectRoute('GoodsDetail');
  // The corrected price must be sent, not the 6000 typed, along with the insurance and some card's
  // id.
  expect(await app.calls(publishingApi.add)).toMatchObject([
    {
      body: {
        Price: '5000.00',
        InsuranceInfo: { InsuranceConfigId: 'bx-30' },
        TransactionOptionsInfo: { OutMoneyType: 0, CardId: expect.any(String) },
      },
    },
  ]);
});

test('equipment with a deposit is listed once that is paid, and edited from what it holds', async ({
  app,
}) => {
  // `merchant` pays by password, `seller` by code.
  await openForm(app, EQUIPMENT, 'merchant');
  await fillInEquipment(app);
  await addPictures(app, 2);
  await app.button('更多选项').last().click();
  await app.role('switch', '押金赔付').click();
  await app.field('件数').fill('3');
  // The sum follows the count: 3 pieces at 5.00 make 15.00. A different total would leave no
  // button with this name.
  await app.button('支付押金¥15.00').click();
  await answerQuestion(app);
  await payAtCashier(app);
  await app.expectRoute('GoodsDetail');
  const shopNo = await shownGoods(app);
  // Once the goods are listed, the form must have left the stack, or going back would open it
  // again for goods that already exist.
  expect(await app.routeNames()).not.toContain('PublishGameEquipments');

  await app.navigate('PublishGameEquipments', { ...EQUIPMENT, isEdit: true, shopNo });
  await expect(app.field('商品标题')).toHaveValue('+15 霜华长剑');
  await expect(app.button('价格')).toHaveText('268.00');
  for (const [field, value] of Object.entries({ 强化: '+15', 等级: '80', 件数: '3', 游戏账号: 'feixue99' }))
    await expect(app.field(field)).toHaveValue(value);
  await app.button('删除第2张商品图片').click();
  await app.button('明细').click();
  // Looks for a deduction other than zero: -¥ 1.50 would match, -¥ 0.00 would not.
  await expect(app.text(/^-¥ (?!0\.00)/)).toBeVisible();
  await app.role('checkbox', '同意用户服务协议').click();
  await app.button('确认发布').click();
  await answerQuestion(app);
  await app.expectRoute('GoodsPublishListController');
  // Of the two pictures, one was deleted, and the list in the request must have exactly one entry,
  // since array lengths are compared.
  expect(await app.calls(publishingApi.edit)).toMatchObject([
    { body: { ShopNo: shopNo, GoodEquipInfo: { PictureInfoList: [{ Url: expect.any(String) }] } } },
  ]);
});
