/*
 * Works out fees without an account, on a page reached by an address of the mobile site. The
 * amount comes from the keypad and the rest from the chooser, and an incomplete entry is refused
 * with a message before any request is made.
 */
import { feesApi } from '#/core/api/order/fees';
import { expect, test } from '#/e2e/support/fixtures';
import { pick } from '#/e2e/support/pickers';

test('a visitor works out the fees of two games', async ({ app }) => {
  await app.page.clock.install();
  await app.open();
  await app.openURL('https://m.velmora.test/#/fee_calculator');
  await app.expectRoute('FeeCalculation');

  // Amount and choice are both lacking here; the amount is complained about first.
  await app.button('计算').click();
  await expect(app.text('订单金额必须大于 0 ！')).toBeVisible();
  // Leaves a trailing point, so "12." has to count as 12. The fee of 0.60 expected below is 5% of
  // that.
  for (const key of ['1', '2', '.']) await app.button(key).click();
  await app.button('计算').click();
  await expect(app.text('请选择完整查询条件！')).toBeVisible();

  await app.button('请选择游戏区服').click();
  await pick(app, '网络游戏', '苍穹剑歌', '电信一区', '剑啸九天', '游戏币', '客服代发', '普通交易');
  await expect(app.button('游戏币')).toBeVisible();
  await app.button('计算').click();
  await expect(app.text('0.60')).toBeVisible();

  await app.button('复位').click();
  await app.button('8').click();
  await app.button('0').click();
  await app.button('请选择游戏区服').click();
  // This game asks for the goods type before the server.
  await pick(app, '网络游戏', '玄甲军魂', '装备', '武器', '电信二区', '碧海潮生', '卖家发货', '普通交易');
  await expect(app.text('玄甲军魂/电信二区/碧海潮生')).toBeVisible();
  await app.button('计算').click();
  // The amount is 80 after the reset, so this fee comes to 6%.
  await expect(app.text('4.80')).toBeVisible();
  // Of the four taps on 计算, the two refused ones must not have asked for a fee.
  expect(await app.calls(feesApi.fee)).toHaveLength(2);
});
