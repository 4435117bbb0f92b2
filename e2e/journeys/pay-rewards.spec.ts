/*
 * Checks what users get and redeem around the wallet: diamonds, red packets, gift codes, prizes
 * and exchanged gifts. Most tests enter through `openFromWallet` with an account and a menu entry,
 * while the gift code test takes the menu itself. They then follow one item through its change and
 * look at the same place again, to see that the list, the tab or the form reflects it.
 */
import { presentsApi } from '#/core/api/gift/presents';
import { expect, test } from '#/e2e/support/fixtures';
import { choosePictures } from '#/e2e/support/pictures';
import { passRealName } from '#/e2e/support/realName';
import { openFromWallet } from '#/e2e/support/wallet';

test('an unverified user can buy diamonds once they have proved their name', async ({ app }) => {
  await openFromWallet(app, 'unverified', '钻石兑换');
  await app.button('立即兑换').click();
  await passRealName(app);
  // Proving the name doesn't resume the purchase, so the button has to be pressed a second time.
  await app.button('立即兑换').click();
  await app.expectRoute('CashDesk');
});

test("a red packet's conditions unfold, and an expired one is deleted", async ({ app }) => {
  await openFromWallet(app, 'buyer', '我的红包');
  await app.button('适用部分游戏商品').nth(1).click();
  await expect(app.text('苍穹剑歌 / 账号 苍穹剑歌 / 装备')).toBeVisible();

  await app.tab('已过期').click();
  await expect(app.text('全场通用红包')).toBeHidden();
  const newest = app.text(/^[\d.]{10} 至 /).first();
  // The locator is resolved anew at each use and would point to the next packet after the
  // deletion. Keeping the text of the dates makes it possible to check that this very packet is
  // gone.
  const validity = await newest.innerText();
  await app.button('删除').first().click();
  await expect(app.text('红包记录已删除')).toBeVisible();
  await expect(app.text(validity)).toBeHidden();
  await expect(app.tab('已过期')).toHaveAttribute('aria-selected', 'true');
});

test('a menu link opens the gift codes; one is refused, one is accepted and listed', async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'buyer' });
  await app.tab('我的').click();
  await app.button('兑换码').click();
  const code = app.field('请输入兑换码');
  await code.fill('VIP');
  await app.button('确定兑换').click();
  await expect(app.text('兑换码不存在，请核对后重试')).toBeVisible();
  // A refused code stays in the field to be corrected, whereas an accepted one is cleared below.
  await expect(code).toHaveValue('VIP');

  await app.page.clock.fastForward(1000);
  await code.fill('VIP#8&8%');
  await app.button('确定兑换').click();
  await expect(app.text('兑换成功')).toBeVisible();
  await expect(code).toHaveValue('');
  await app.button('兑换记录').click();
  await expect(app.text('CDK：VIP#8&8%')).toBeVisible();
});

test("a prize's receiver information is given, and then viewed from the same tab", async ({ app }) => {
  const { phone } = await app.account('buyer');
  await openFromWallet(app, 'buyer', '中奖记录');
  await app.tab('处理中').click();
  await expect(app.text('88积分')).toBeHidden();
  await app.button('完善收货信息').click();

  await expect(app.field('联系电话')).toHaveValue(phone);
  await app.field('收件人').fill('林晓');
  await app.field('游戏账号').fill('linxiao_2019');
  // The contact data alone isn't enough: the role and its screenshot are still missing.
  await expect(app.button('提交')).toBeDisabled();
  await app.button('选择其他>').click();
  await app.role('radio', '炼金术士').click();
  // The click is handed over as a function, so that `choosePictures` decides when it happens.
  await choosePictures(app, () => app.button('上传角色截图').click());
  await expect(app.button('删除角色截图')).toBeVisible();
  await app.button('提交').click();

  await expect(app.tab('处理中')).toHaveAttribute('aria-selected', 'true');
  await app.button('查看收货信息').click();
  for (const text of ['苍穹剑歌限定武器', '林晓', '炼金术士', phone])
    await expect(app.text(text)).toBeVisible();
  await app.button('查看角色截图').click();
  await expect(app.button('查看角色截图')).toBeHidden();
});

test('gift exchanges load a tab once, and open their detail', async ({ app }) => {
  await openFromWallet(app, 'buyer', '我兑换的礼品');
  await expect(app.text('等待发货').first()).toBeVisible();
  for (const tab of ['兑换失败', '全部', '兑换失败']) await app.tab(tab).click();
  await app
    .button(/兑换失败.*电竞耳机/)
    .first()
    .click();

  await app.expectRoute('MyRedeemedGiftsDetail', { ID: '73897' });
  await expect(app.text('80400')).toBeVisible();
  await expect(app.text('礼品库存不足，积分已退回')).toBeVisible();
  // State 0 was requested on opening and state 3 at the first visit to 兑换失败. Going back to 全部 and
  // then to 兑换失败 again sends nothing, so four views cost two requests.
  expect((await app.calls(presentsApi.list)).map(({ query }) => query.State)).toEqual(['0', '3']);
});
