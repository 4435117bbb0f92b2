/*
 * Drives the second step of publishing a game account, where the seller enters the login and a
 * phone number. One test works through the complaints until the step lets go, the other takes an
 * account that is already on sale through explanation, deposit and payment to the goods page. Both
 * start from the same opened step but sign in as different users.
 */
import { publishingApi } from '#/core/api/goods/publishing';
import { laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { complaintOn, press } from '#/e2e/support/ordering';
import { payAtCashier } from '#/e2e/support/payments';
import { choosePictures } from '#/e2e/support/pictures';
import { answerQuestion } from '#/e2e/support/publishing';
import { KNOWN_ACCOUNT } from '#/sandbox/world/publishing/gameAccounts';

async function openAccountStep(app: App, account: string) {
  // The clock has to be in place before the app loads, so that the page's timers run on it from
  // the start.
  await app.page.clock.install();
  await app.open({ account });
  await app.navigate('PublishAccountSecondPage', laterStepsOf(NEW_ACCOUNT.plain).second);
  await expect(app.field('游戏账号')).toBeVisible();
}

test('the second step tells what is still missing, and goes on once it is there', async ({ app }) => {
  await openAccountStep(app, 'seller');
  const expectComplaint = complaintOn(app, '下一步');

  await expectComplaint('游戏账号：请填写');
  await app.field('游戏账号').fill('feixue99');
  await expectComplaint('游戏密码：请填写');
  await app.field('游戏密码').fill('Fx#2025');
  await expectComplaint('联系电话：请填写');
  // Eleven digits, but with 2 as the second one, which `isTelNumber` refuses. The level's format
  // is complained about first, so this error shows only once the level is a number.
  await app.field('您的联系电话').fill('12345678901');
  await app.field('角色等级').fill('满级');
  await expectComplaint('角色等级：格式错误');
  await app.field('角色等级').fill('110');
  await expectComplaint('手机号码格式错误');
  // Choosing the usual number replaces the badly formed one, and nothing else is left to correct.
  await app.role('radio', '使用常用电话').click();
  await press(app, '下一步');
  await app.expectRoute('PublishAccountThirdPage');
});

test('an account that other goods have is sold with a deposit once its seller has explained it', async ({
  app,
}) => {
  // `merchant` pays by password, `seller` by code.
  await openAccountStep(app, 'merchant');
  await app.role('radio', '使用常用电话').click();
  await app.field('游戏密码').fill('Fx#2025');
  await app.field('游戏账号').fill(KNOWN_ACCOUNT);
  await press(app, '下一步');
  // Declining empties the account field, so the account has to be entered a second time below.
  await app.button('取消').click();
  await expect(app.field('游戏账号')).toHaveValue('');

  // Leaving the field also checks the account.
  await app.field('游戏账号').fill(KNOWN_ACCOUNT);
  await app.field('游戏账号').press('Tab');
  await app.tab('无法提供交易证明').click();
  await app.field('无法提供交易证明原因').fill('朋友转让，没有交易记录');
  await choosePictures(app, () => app.button('上传证据图片').click());
  await app.button('确定').click();
  await press(app, '下一步');

  await app.role('checkbox', /^30天服务期/).click();
  await app.role('switch', '押金赔付').click();
  await app.role('checkbox', '同意用户服务协议').click();
  await press(app, '支付押金');
  await answerQuestion(app);
  await payAtCashier(app);
  await app.expectRoute('GoodsDetail');
  // The list has one entry, so a second publishing request would fail the test. `IsCanProvide` is
  // expected as the text 'false', not a boolean, and `Url` must hold exactly the one uploaded
  // picture.
  expect(await app.calls(publishingApi.add)).toMatchObject([
    {
      body: {
        GoodAccountInfo: {
          JYZMNew: {
            IsCanProvide: 'false',
            UnableReason: '朋友转让，没有交易记录',
            Url: [expect.any(String)],
          },
        },
      },
    },
  ]);
});
