/*
 * Follows the ways a seller can permit a login to the game account while publishing: a code typed
 * for the goods service, a login on an outside page, and a WeChat scan. The first four tests begin
 * at the last step through `publish`, while the scan begins at the first step, since its permit is
 * asked for there. The tests that end in a listing check the goods page, and most also check that
 * the publishing request carries a permit. Waits of minutes are run through on the page's clock.
 */
import { publishingApi } from '#/core/api/goods/publishing';
import { thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';
import { agreeToTerms, awaitingLogin, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { describeAccount, identifyAccount } from '#/e2e/support/accountWizard';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { press } from '#/e2e/support/ordering';
import { answerQuestion, skipCallOffer } from '#/e2e/support/publishing';
import { GAME_LOGINS } from '#/sandbox/world/publishing/screenshotPermits';

/** A code is good for 100 seconds on screen. */
const CODE_LIFE_MS = 102_000;
/** The app waits three minutes for a typed code, and the outside page a little longer. */
const CODE_WAIT_MS = 181_000;
/**
 * Added to the wait for a code, this makes 181 s + 10 s = 191 s, enough for the outside page to
 * give up after the app has.
 */
const PAGE_WAITS_ON_MS = 10_000;

/**
 * Stops at the press of the button, because what follows depends on the choice and the game
 * account: a code field, an outside page or a question.
 */
async function publish(app: App, choice: WizardChoice, gameAccount: string) {
  await app.open({ account: 'seller' });
  await app.navigate('PublishAccountThirdPage', awaitingLogin(choice, gameAccount));
  await agreeToTerms(app);
  await app.button('确认发布').click();
}

/**
 * Gives one entry for each publishing request, so comparing with a one-entry list also proves that
 * the goods were published once. `Object(body)` keeps `Reflect.get` from throwing when a request
 * has no body.
 */
const permitsIn = async (app: App) =>
  (await app.calls(publishingApi.add)).map(({ body }) => Reflect.get(Object(body), 'ThirdAuthorizeId'));

async function enterCode(app: App, code: string) {
  await app.field('验证码').fill(code);
  await app.button('确定').click();
}

test('the goods service logs in with a code, which it asks for again after a wrong one', async ({ app }) => {
  await publish(app, NEW_ACCOUNT.checkedByService, GAME_LOGINS.needsCode);
  await enterCode(app, '001234');
  await expect(app.text('验证码有误，请重新填写')).toBeVisible();
  // The last message in the inbox holds the code that counts. With no message the field would be
  // filled with nothing, and the test would stop at the next step.
  const sent = (await app.inbox()).at(-1)?.code ?? '';
  await enterCode(app, sent);
  await answerQuestion(app);
  await app.expectRoute('GoodsDetail');
  expect(await permitsIn(app)).toEqual([expect.any(String)]);
});

test('the outside page logs in, once the seller does not stop it', async ({ app }) => {
  // The first registration is held back for 4 seconds, which leaves time to stop the login while
  // it is still under way.
  await app.override(thirdScreenshotApi.registerLogin, { times: 1, delayMs: 4000 });
  await publish(app, NEW_ACCOUNT.checkedOnPage, 'fengting01');
  await app.button('终止').click();
  // Listening starts before the click, as the response might otherwise arrive unnoticed. Once it
  // has come, the late answer must not bring the stopped login back.
  const isRegistered = app.page.waitForResponse(/ThirdScreenshotLogin/);
  await app.button('确定').click();
  await isRegistered;
  await expect(app.text('授权中')).toBeHidden();

  await app.button('确认发布').click();
  await answerQuestion(app);
  await app.expectRoute('GoodsDetail');
  expect(await permitsIn(app)).toEqual([expect.any(String)]);
  // Two logins were begun, but only the second may be confirmed.
  expect(await app.calls(thirdScreenshotApi.confirmLogin)).toHaveLength(1);
});

test('a login whose code came too late can start again, though the outside page has given it up', async ({
  app,
}) => {
  await app.page.clock.install();
  await publish(app, NEW_ACCOUNT.checkedOnPage, GAME_LOGINS.needsCode);
  await expect(app.field('验证码')).toBeVisible();
  // The app begins to wait a moment after the field shows.
  await app.settle();
  // Runs the app's three minutes out with one second to spare: 181 s against 180 s.
  await app.page.clock.runFor(CODE_WAIT_MS);
  await expect(app.button('重新发布')).toBeVisible();
  await app.page.clock.runFor(PAGE_WAITS_ON_MS);
  await app.button('重新发布').click();
  await expect(app.field('验证码')).toBeVisible();
  // Read only after the field is back, so that the code of the new login can be the last one in
  // the inbox.
  await enterCode(app, (await app.inbox()).at(-1)?.code ?? '');
  await answerQuestion(app);
  await app.expectRoute('GoodsDetail');
});

test('a login is sent only to the outside page, even if that page leads elsewhere', async ({ app }) => {
  // Both errors are expected here: the browser refuses to load the frame's new address, and
  // refuses a message whose target origin is not that of the frame.
  app.allowErrors(/Content Security Policy|target origin provided/);
  // Stands in for the outside page and at once leads its frame to an address on the app's own
  // origin.
  const body = `<script>location.href = '${app.origin}/_control/inbox'</script>`;
  await app.page.route('**/account-check', (route) => route.fulfill({ contentType: 'text/html', body }));
  const complaints: string[] = [];
  // The listener is attached before publishing starts, since the browser reports the blocked frame
  // only once.
  app.page.on('console', (message) => complaints.push(message.text()));
  await publish(app, NEW_ACCOUNT.checkedOnPage, 'fengting01');
  await expect.poll(() => complaints).toContainEqual(expect.stringContaining('frame-src'));
  await expect(app.text('授权中')).toBeVisible();
});

test('a scan with WeChat permits the screenshots, with a new code once the first has expired', async ({
  app,
}) => {
  await app.page.clock.install();
  await app.open({ account: 'seller' });
  await skipCallOffer(app);
  await app.navigate('PublishAccountEquipmentFirstPage', { info: NEW_ACCOUNT.scannedOnAndroid });
  await describeAccount(app);
  await app.field('商品价格').fill('300');
  await press(app, '下一步');
  await expect(app.text('请完成扫码授权')).toBeVisible();

  await app.button('去扫码授权').click();
  await expect(app.label('授权二维码')).toBeVisible();
  // Lets the app start counting the code's life before the clock is moved on; 102 s then exceeds
  // its 100 s.
  await app.settle();
  await app.page.clock.runFor(CODE_LIFE_MS);
  await app.button(/二维码已过期/).click();
  await expect(app.button(/二维码已过期/)).toBeHidden();
  await expect(app.label('授权二维码')).toBeVisible();
  // A second page in the same browser context plays the phone. Its address is fetched after the
  // renewal, so it belongs to the new code.
  const phone = await app.page.context().newPage();
  await phone.goto(await app.act<string>('scan-account-code'));
  await phone.getByRole('button', { name: '确认授权' }).click();
  await expect(app.button('已授权')).toBeDisabled();

  await press(app, '下一步');
  await identifyAccount(app, 'feixue99');
  await press(app, '下一步');
  await agreeToTerms(app);
  await press(app, '确认发布');
  await answerQuestion(app);
  await app.expectRoute('GoodsDetail');
  // An empty picture list must match exactly: the permit takes the place of uploaded screenshots.
  expect(await app.calls(publishingApi.add)).toMatchObject([
    {
      body: {
        ThirdAuthorizeId: expect.any(String),
        GoodAccountInfo: { IsThirdScreenshot: true, PictureInfoList: [] },
      },
    },
  ]);
});
