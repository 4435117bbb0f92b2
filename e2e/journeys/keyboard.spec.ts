/*
 * Works the app by keyboard and checks where the focus is after every kind of change: a screen
 * left, a sheet closed, a row deleted, a button disabled for a while. Controls are reached with
 * Tab presses instead of being focused by the test, so a control that the keyboard can't reach
 * fails it. Where a key must have no effect, the recorded API calls are counted, since the screen
 * alone might not show a stray request. The clock is installed before each test, which lets the
 * tests and their helpers steer time.
 */
import type { Locator } from '@playwright/test';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { publishedGoodsApi } from '#/core/api/goods/publishedGoods';
import { publishingApi } from '#/core/api/goods/publishing';
import { chatApi } from '#/core/api/imservice/chat';
import { OrderDealType } from '#/core/api/order/codes';
import { receiveRolesApi } from '#/core/api/order/receiveRoles';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { codeSentTo, readImageCode, solveCaptcha } from '#/e2e/support/login';
import { offerRow } from '#/e2e/support/merchantOffers';
import { letThrottlesPass, openCoinList } from '#/e2e/support/ordering';
import { goodsRow, searchPublished } from '#/e2e/support/publishedGoods';
import { answerQuestion, fillInCoins, skipCallOffer } from '#/e2e/support/publishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed } from '#/sandbox/world/catalogue/lookups';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';
import { choiceOf } from '#/testing/publishing';

/**
 * An upper limit on the Tab presses, so that an unreachable control ends in a failed check and not
 * in an endless loop.
 */
const MOST_TABS = 120;
/** How many receiving roles `buyer` has: more than the list draws at once. */
const ROLES = 25;
/**
 * The number of rows after which the Tab test below waits for the list to grow.
 */
const FIRST_PAGE = 20;

/** Reaches a control with the Tab key alone. */
async function tabTo({ page }: App, control: Locator) {
  await expect(control).toBeVisible();
  // The focus is checked before each press, so a control that already has it costs no key. The
  // check after the loop covers the last press, and gives the error if the control was not
  // reached.
  for (let presses = 0; presses < MOST_TABS; presses++) {
    if (await control.evaluate((each) => each === document.activeElement)) return;
    await page.keyboard.press('Tab');
  }
  await expect(control).toBeFocused();
}

/**
 * The key goes to the page and not to the control, because pressing on a locator would focus it
 * first and hide a lost focus. The wait comes between reaching the control and pressing it, so
 * that a press just before doesn't swallow this one.
 */
async function press(app: App, control: Locator, key: 'Enter' | 'Space') {
  await tabTo(app, control);
  await letThrottlesPass(app);
  await app.page.keyboard.press(key);
}

// Installed before the app loads, so its timers belong to the controlled clock. Time still runs by
// itself until a test pauses it.
test.beforeEach(({ page }) => page.clock.install());

test('the tab bar comes before the page, however long that is', async ({ app, page }) => {
  await app.open();
  await app.settle();
  await page.keyboard.press('Tab');
  await expect(app.tab('首页')).toBeFocused();

  // The second Tab moves on to the next tab without choosing it. Enter chooses it, and the focus
  // must stay there although the page below has changed.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(app.tab('我要买')).toHaveAttribute('aria-selected', 'true');
  await expect(app.tab('我要买')).toBeFocused();
});

test('Enter follows a link, and going back returns the focus to it', async ({ app }) => {
  await app.open();
  await app.navigate('Login');
  const link = app.role('link', '《隐私政策》');
  await press(app, link, 'Enter');
  // The link has to be gone before going back, or the focus found on it afterwards would prove
  // nothing.
  await expect(link).toHaveCount(0);

  await app.back();
  await expect(link).toBeFocused();
  await app.back();

  // A screen that asks for a login closes with it.
  await app.tab('我的').click();
  await press(app, app.button('设置'), 'Enter');
  await app.expectRoute('Login');
  await app.back();
  await expect(app.button('设置')).toBeFocused();
});

test('coins are bought by keyboard, and each sheet and dialog gives the focus back', async ({
  app,
  page,
}) => {
  await openCoinList(app);
  const filter = app.button('筛选');
  await press(app, filter, 'Space');
  // Opening the sheet must take the focus into it without a further key.
  await expect(app.role('dialog').locator(':focus')).toHaveCount(1);
  // Shift+Tab from the first control must come round to the last button of the sheet, not go out
  // to the page behind it.
  await page.keyboard.press('Shift+Tab');
  await expect(app.role('dialog').getByRole('button').last()).toBeFocused();
  await app.back();
  await expect(filter).toBeFocused();

  // This sheet is a screen of its own, above a list that stays visible.
  const buy = app.button('购买').first();
  await app.settle();
  await press(app, buy, 'Enter');
  // The focus is first moved well into the sheet, so that its return to the buy button is the work
  // of closing the sheet.
  await tabTo(app, app.field('收货角色'));
  await app.back();
  await expect(buy).toBeFocused();

  await press(app, buy, 'Enter');
  await tabTo(app, app.field('收货角色'));
  // The name is typed into whatever has the focus, and the next Tab has to lead straight to the
  // level.
  await page.keyboard.type('Ann');
  await page.keyboard.press('Tab');
  await expect(app.field('角色等级')).toBeFocused();
  await press(app, app.role('checkbox', '同意用户服务协议'), 'Space');
  await press(app, app.button(/^确认订单/), 'Enter');

  const pay = app.button('立即支付');
  await press(app, pay, 'Enter');
  await expect(app.field('支付密码')).toBeFocused();
  await app.back();
  await expect(pay).toBeFocused();

  // The dialog was opened with Enter before and is now opened with Space, as both keys have to
  // press a button.
  await press(app, pay, 'Space');
  await expect(app.field('支付密码')).toBeFocused();
  // No field is clicked here: the digits arrive only because the dialog has focused its password
  // field.
  await page.keyboard.type((await app.account('buyer')).payPassword);
  await page.keyboard.press('Enter');
  await expect(app.text('支付成功')).toBeVisible();
});

test('a key pressed again after an offer was deleted or shelved presses no other, and Tab goes on from its place', async ({
  app,
  page,
}) => {
  await app.open({ account: 'merchant' });
  await app.navigate('ReceivingStoreManagement');
  const offer = offerRow(app, '96.5000万金');
  // Once the offer is on the shelf, the button for taking it off stands in the row. The second
  // Enter below must not press that one, and Tab must go on from the same place in the row.
  await press(app, offer.button('上架'), 'Enter');
  await expect(offer.button('下架')).toBeVisible();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await expect(offer.button('收货设置')).toBeFocused();

  await press(app, offer.button('删除'), 'Enter');
  await expect(offer.row).toHaveCount(0);
  // The pressed button has left the page together with its row. Enter must not reach the next
  // offer, whose delete button is only the next stop for Tab.
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await expect(offerRow(app, '98.0000万金').button('删除')).toBeFocused();
  await app.settle();
  // Neither repeated Enter may have sent a request: nothing was taken off the shelf, and one offer
  // was deleted. The settling before gives a stray request time to show up.
  expect(await app.calls(receivingOffersApi.offShelf)).toHaveLength(0);
  expect(await app.calls(receivingOffersApi.deleteGoods)).toHaveLength(1);
});

test('a key pressed after a list has scrolled away presses no goods, and Tab goes on where the list stands', async ({
  app,
  page,
}) => {
  await openCoinList(app);
  const first = page.getByTestId('goods-list').locator('[data-cell="0"]');
  await tabTo(app, first.getByRole('button', { name: '购买' }));
  // Page Down is repeated until the first cell is out of the document and not merely out of sight,
  // because that is when the focused button is lost.
  await expect(async () => {
    await page.keyboard.press('PageDown');
    await app.settle();
    await expect(first).toHaveCount(0, { timeout: 100 });
  }).toPass();
  await page.keyboard.press('Enter');
  await app.settle();
  // Still being on the list shows that Enter bought nothing, neither from the lost row nor from
  // one that took its place.
  await app.expectRoute('GoodsListViewNew');
  await page.keyboard.press('Tab');
  // Tab must land in a cell that can be seen now, instead of starting again from the top of the
  // page.
  await expect(page.locator('[data-cell] :focus')).toBeInViewport();
});

test('a field that is used while a sheet still leaves keeps the focus', async ({ app, page }) => {
  await app.open({ account: 'merchant' });
  await app.navigate('NoReceiveSetting', {
    quFuName: '苍穹剑歌',
    goodsTypeIdName: '游戏币',
    gameId: GAMES.flagship.Id,
    goodsTypeId: goodsTypeNamed(GAMES.flagship, '游戏币').Id,
    goodsTypeId_z: '',
  });
  await app.button(/^交易时间/).click();
  const done = app.role('dialog').getByRole('button', { name: '确定' });
  await expect(done).toBeVisible();
  // The time is read inside the page, whose clock is the controlled one, and the pause is set a
  // minute ahead because the clock can't be paused in its past. With time stopped, the sheet stays
  // in the middle of leaving.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000));
  await done.click();
  const place = app.field('交易地点1');
  // The sheet still covers the window, and a click would wait until it has gone.
  await place.click({ force: true });
  await expect(place).toBeFocused();
  // One second of timers lets the sheet finish. Its end must not pull the focus back to the
  // control that had opened it.
  await page.clock.runFor(1000);
  await expect(app.role('dialog')).toHaveCount(0);
  await expect(place).toBeFocused();
});

test('Enter in a field sends the form, and a button that has done its work keeps the focus', async ({
  app,
}) => {
  await app.open();
  await app.navigate('Login', { isShowCode: true });
  await app.field('手机号').fill('13912345678');
  // In Safari, only its key code shows that an Enter ends an input method's composition.
  const composing = { key: 'Enter', keyCode: 229, bubbles: true, cancelable: true };
  // dispatchEvent returns false when a listener has prevented the default. True therefore means
  // that the form took no notice of this Enter, which the event has to be cancelable to show.
  const isLeftAlone = await app
    .field('手机号')
    .evaluate((field, init) => field.dispatchEvent(new KeyboardEvent('keydown', init)), composing);
  expect(isLeftAlone).toBe(true);
  await app.field('手机号').press('Enter');
  await expect(app.role('dialog', '用户协议和隐私政策')).toBeVisible();
  await app.button('同意').click();

  await app.button('账号密码登录').click();
  await app.field('账号').fill('linxiaoyu');
  // A wrong password keeps the login open, so the button that was pressed is still there to hold
  // the focus.
  await app.field('登录密码').fill('not-this-one');
  await app.role('checkbox', '我已阅读并同意').check();
  await press(app, app.button('登录'), 'Enter');
  await expect(app.text('用户名或密码错误')).toBeVisible();
  await expect(app.button('登录')).toBeFocused();
});

test('Enter saves a new price from its field, and not from the search box above the goods', async ({
  app,
}) => {
  const goods = goodsRow(app, GOODS.equipment);
  await app.open({ account: 'seller' });
  await app.navigate('GoodsPublishSearchList');
  await searchPublished(app, GOODS.equipment);
  await press(app, goods.button('改价'), 'Enter');
  await expect(goods.field('商品价格')).toBeFocused();
  await goods.field('商品价格').fill('250');
  // The new price is already typed in at this point, so an Enter in the search box that saved it
  // would show up as a second call below.
  await app.field('搜索内容').press('Enter');
  await goods.field('商品价格').press('Enter');
  await expect(app.text('已保存修改！')).toBeVisible();
  expect(await app.calls(publishedGoodsApi.changePrice)).toHaveLength(1);
});

test('what gets the focus comes out from under a header that floats above the page', async ({
  app,
  page,
}) => {
  await app.open({ account: 'seller' });
  await skipCallOffer(app);
  await app.navigate(
    'PublishGameCoins',
    choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Coins, OrderDealType.ServiceDelivery),
  );
  // Until all rows are there, the page can't scroll far enough.
  await app.settle();
  const first = app.button('重选');
  // Asks which element is drawn 10 pixels inside the button's top left corner. An element contains
  // itself, so the button counts as well as anything within it.
  const isOnTop = () =>
    first.evaluate((each) => {
      const { left, top } = each.getBoundingClientRect();
      return each.contains(document.elementFromPoint(left + 10, top + 10));
    });
  // The wheel acts on what lies under the pointer, so the pointer goes there first. The distance
  // is the button's top less 10: a button at 300 is scrolled by 290 and ends 10 pixels below the
  // window's edge.
  await first.hover();
  // A browser counts what lies behind the header as visible.
  await page.mouse.wheel(0, await first.evaluate((each) => each.getBoundingClientRect().top - 10));
  // The button has to be covered first, or the last check would pass without the page having
  // moved.
  await expect.poll(isOnTop).toBe(false);
  await tabTo(app, first);
  expect(await isOnTop()).toBe(true);
});

test('the arrow keys take the focus along as they turn a wheel', async ({ app, page }) => {
  await app.open({ account: 'unverified' });
  await app.navigate('RealNameFirstPage');
  await app.button(/^证件类型/).click();
  await app.role('radio', '港澳居民来往大陆通行证').click();
  await app.button(/^出生日期/).click();
  // The locator looks for the checked year anew at each use, so it follows the wheel. Focus on it
  // after a turn means that the focus went along with the choice.
  const year = app.role('radiogroup', '年').getByRole('radio', { checked: true });
  const before = await year.innerText();
  await tabTo(app, year);
  await page.keyboard.press('ArrowUp');
  await expect(year).not.toHaveText(before);
  await expect(year).toBeFocused();

  // If the browser scrolled the wheel by itself, a press during a turn would be lost.
  const key = { key: 'ArrowUp', bubbles: true, cancelable: true };
  // The result is false when the app has prevented the browser's own action, and that is what the
  // check asks for.
  const isLeftToBrowser = await year.evaluate(
    (each, init) => each.dispatchEvent(new KeyboardEvent('keydown', init)),
    key,
  );
  expect(isLeftToBrowser).toBe(false);
  // Both the real key and the dispatched one count, each going back one year: from 1990年 the wheel
  // would come to 1988年.
  await expect(year).toHaveText(`${Number.parseInt(before, 10) - 2}年`);
});

test('a code is sent for and typed over an older one without a key between', async ({ app, page }) => {
  await app.open({ account: 'newcomer' });
  await app.navigate('IdentityVerifyWithPhone');
  // An old code is put in first, so the new one has to replace it. Typed on behind these zeros, it
  // would not be the code that was sent.
  await app.field('手机验证码').fill('000000');
  await press(app, app.button('发送验证码'), 'Enter');
  await expect(app.field('手机验证码')).toBeFocused();
  await page.keyboard.type(await codeSentTo(app, (await app.account('newcomer')).phone));
  await letThrottlesPass(app);
  await page.keyboard.press('Enter');
  await app.expectRoute('InputNewPhoneAndVerify');
});

test('the arrow keys go through the choices, and a button that is slow after a question has the focus again', async ({
  app,
  page,
}) => {
  await app.open({ account: 'seller' });
  await skipCallOffer(app);
  await app.navigate(
    'PublishGameCoins',
    choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Coins, OrderDealType.ServiceDelivery),
  );
  await fillInCoins(app);
  // Set before the button is pressed, so that publishing fails, and does so a second late. The
  // button has time to lose the focus in between.
  await app.override(publishingApi.add, { code: 1, message: '系统繁忙', delayMs: 1000 });
  await press(app, app.button('确认发布'), 'Enter');

  const answers = app.role('dialog').getByRole('radio');
  await tabTo(app, answers.first());
  // The browser's own key for going back.
  await page.keyboard.press('Alt+ArrowLeft');
  // The focus must not move to another choice, as it would if the arrow were handled without
  // regard to Alt.
  await expect(answers.first()).toBeFocused();
  await page.keyboard.press('ArrowDown');
  await expect(answers.nth(1)).toBeFocused();
  await answerQuestion(app);
  await expect(app.text('系统繁忙')).toBeVisible();
  // The failure leaves the screen open, and the focus is back on the button that had started it,
  // not on the closed dialog's place.
  await expect(app.button('确认发布')).toBeFocused();
});

test('the Tab key goes through a long list as it is seen, and Enter deletes one row, however long it is held', async ({
  app,
  page,
}) => {
  await app.open({ account: 'buyer' });
  await app.navigate('ReceiveRoleManger');
  await tabTo(app, app.button(/^删除/).first());
  // A set counts a label once, however often the focus meets it, so skipped rows can't be made up
  // for by repeated ones.
  const reached = new Set<string | null>();
  for (let row = 0; row < ROLES; row++) {
    // The label is noted before Tab is pressed, so the first round records the row that was
    // reached above and 25 rounds record 25 rows.
    reached.add(await page.evaluate(() => document.activeElement?.ariaLabel ?? null));
    // On the last row, the key would leave the list if that has not grown yet.
    if (reached.size === FIRST_PAGE) await app.settle();
    await page.keyboard.press('Tab');
  }
  expect([...reached].filter((label) => label?.startsWith('删除'))).toHaveLength(ROLES);

  await tabTo(app, app.button(/^删除/).first());
  // The key goes down three times without coming up, which the browser reports as one held key
  // that repeats. The row deleted by the first must not be followed by the ones after it.
  for (let presses = 0; presses < 3; presses++) {
    await page.keyboard.down('Enter');
    await app.settle();
  }
  expect(await app.calls(receiveRolesApi.remove)).toHaveLength(1);
});

test('a chat is read back to earlier messages by Page Up', async ({ app, page }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.preparing, 'buyer'));
  await tabTo(app, app.role('log').locator('[tabindex="0"]').first());
  // The key is pressed again until a second request for the history has been made. The count is
  // exact, so the presses stop as soon as it is reached.
  await expect(async () => {
    await page.keyboard.press('PageUp');
    await app.settle();
    expect(await app.calls(chatApi.history)).toHaveLength(2);
  }).toPass();
});

test('a captcha page gives the focus back, and the code can be typed at once', async ({ app, page }) => {
  const { phone } = await app.account('buyer');
  await app.open();
  await app.navigate('FindPassword');
  await app.field('绑定手机号').fill(phone);
  await press(app, app.button('获取验证码'), 'Enter');
  await solveCaptcha(app);
  await codeSentTo(app, phone);
  // The captcha was in a frame, which takes the focus out of the page. It must come back to the
  // code field and not to the button that had asked for the code.
  await expect(app.field('验证码')).toBeFocused();
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('Enter in a field counts as its button, to which a closing dialog gives the focus back', async ({
  app,
  page,
}) => {
  await app.open({ account: 'seller' });
  await app.navigate('CashWithdrawal');
  // The account to be paid has to be on the screen before the form is filled in and sent.
  await app.text('尾号3308').waitFor();
  await app.field('提现金额').fill('100');
  // On a busy machine, a button that an answer has just enabled takes a press only a moment later.
  await app.settle();
  await page.keyboard.press('Enter');
  await expect(app.role('dialog')).toBeVisible();
  await app.back();
  // The key was pressed in the amount field, yet the focus goes to the button, because Enter there
  // stands for pressing it.
  await expect(app.button('确定提现')).toBeFocused();
});

test('a picture code is typed, confirmed and followed by the code without a key between', async ({
  app,
  page,
}) => {
  // Chosen before the app opens, so that the request for a code meets a picture and not another
  // kind of captcha.
  await app.act('set-captchas', { kind: 'image code' });
  await app.open({ account: 'newcomer' });
  await app.navigate('InputNewPhoneAndVerify');
  await app.field('新手机号码').fill('13912345678');
  await press(app, app.button('发送验证码'), 'Enter');
  // The picture's code is typed without a click, so it arrives only if the dialog has focused its
  // field by itself.
  await page.keyboard.type(await readImageCode(app));
  await expect(app.button('确定')).toBeEnabled();
  // On a busy machine, a button that an answer has just enabled takes a press only a moment later.
  await app.settle();
  await page.keyboard.press('Enter');
  await codeSentTo(app, '13912345678');
  await letThrottlesPass(app);
  // Once the message is sent, the focus has moved on to the next code's field, past the button
  // that had asked for it.
  await expect(app.field('手机验证码')).toBeFocused();
});
