import { publishingApi } from '#/core/api/goods/publishing';
import { thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';
import { agreeToTerms, awaitingLogin, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { answerQuestion } from '#/e2e/support/publishing';
import { GAME_LOGINS } from '#/sandbox/world/publishing/screenshotPermits';

async function publish(app: App, choice: WizardChoice, gameAccount: string) {
  await app.open({ account: 'seller' });
  await app.navigate('PublishAccountThirdPage', awaitingLogin(choice, gameAccount));
  await agreeToTerms(app);
  await app.button('确认发布').click();
}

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
  const sent = (await app.inbox()).at(-1)?.code ?? '';
  await enterCode(app, sent);
  await answerQuestion(app);
  await app.expectRoute('GoodsDetail');
  expect(await permitsIn(app)).toEqual([expect.any(String)]);
});

test('the outside page logs in, once the seller does not stop it', async ({ app }) => {
  await app.override(thirdScreenshotApi.registerLogin, { times: 1, delayMs: 4000 });
  await publish(app, NEW_ACCOUNT.checkedOnPage, 'fengting01');
  await app.button('终止').click();
  const isRegistered = app.page.waitForResponse(/ThirdScreenshotLogin/);
  await app.button('确定').click();
  await isRegistered;
  await expect(app.text('授权中')).toBeHidden();

  await app.button('确认发布').click();
  await answerQuestion(app);
  await app.expectRoute('GoodsDetail');
  expect(await permitsIn(app)).toEqual([expect.any(String)]);
  expect(await app.calls(thirdScreenshotApi.confirmLogin)).toHaveLength(1);
});

test('a login is told to the outside page alone, wherever that leads', async ({ app }) => {
  app.allowErrors(/Content Security Policy|target origin provided/);
  const body = `<script>location.href = '${app.origin}/_control/inbox'</script>`;
  await app.page.route('**/account-check', (route) => route.fulfill({ contentType: 'text/html', body }));
  const refusal = app.page.waitForEvent('console', (message) => message.text().includes('frame-src'));
  await publish(app, NEW_ACCOUNT.checkedOnPage, 'fengting01');
  await refusal;
  await expect(app.text('授权中')).toBeVisible();
});
