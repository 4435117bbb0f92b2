/*
 * Files appeals the way users do and then settles them as staff would, through `act`. One journey
 * starts from a locked account and ends with the decision found after login. The other replaces a
 * lost phone, then appeals for a new name and is refused with a reason. Forms are checked by their
 * notice of success, and the effects by the login, the account's data or the list of results.
 */
import { appealsApi } from '#/core/api/exception/appeals';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { codeSentTo, logInByPassword, solveCaptcha } from '#/e2e/support/login';
import { choosePictures } from '#/e2e/support/pictures';
import { scrollToEnd } from '#/e2e/support/scrolling';

const NEW_PHONE = '13911112222';
const FILED = '提交成功，工作人员会尽快处理您的申诉！';

/**
 * `title` is the label without its verb, so the same words name the upload button and the photo.
 * The press is handed over as a function for `choosePictures` to run.
 */
const addPicture = (app: App, title: string) => choosePictures(app, () => app.button(`上传${title}`).click());

test('a locked-out user appeals from the lock notice, and finds the decision after logging in', async ({
  app,
}) => {
  await app.open();
  await app.navigate('Login');
  // Logging in to a locked account brings up the notice that carries the link to the appeal.
  await logInByPassword(app, 'qinzimo');
  await app.role('link', '账户解封申诉').click();

  await app.field('Velmora用户名').fill('qinzimo');
  await app.field('账户解封原因').fill('截图均为本人账号实拍');
  for (const place of [1, 2, 3, 4]) {
    await addPicture(app, '相关图片');
    // Waits for each picture to be in place before the next is added, as the numbers in the names
    // depend on their order.
    await expect(app.button(`删除第${place}张相关图片`)).toBeVisible();
  }
  // Four pictures are the limit: the upload button goes away at the fourth and comes back once one
  // is deleted.
  await expect(app.button('上传相关图片')).toHaveCount(0);
  await app.button('删除第2张相关图片').click();
  await expect(app.button('上传相关图片')).toBeVisible();
  await app.field('您的联系电话').fill('13800000101');
  await app.field('您的QQ号码').fill('10086');
  await app.button('提交').click();
  await solveCaptcha(app);
  await expect(app.text(FILED)).toBeVisible();
  await app.expectRoute('Login');
  // Three addresses joined by bars, as in a|b|c: four were added and one was deleted.
  expect(await app.calls(appealsApi.unblock)).toMatchObject([
    { body: { RelateImgurls: expect.stringMatching(/^[^|]+\|[^|]+\|[^|]+$/) } },
  ]);

  await app.act('settle-appeal', { account: 'locked' });
  // The login form still holds the name and password, so after the appeal is granted one press is
  // enough.
  await app.button('登录').click();
  await app.expectRoute('Tabbar');
  await app.button('客服中心').click();
  await app.button('申诉结果查询').click();
  await expect(app.text('账户解封申诉')).toBeVisible();
  await expect(app.text('处理成功')).toBeVisible();
});

test('a lost phone is replaced once staff have agreed, and a changed name is appealed for and read up', async ({
  app,
}) => {
  await app.open({ account: 'buyer' });
  await app.navigate('ChooseIdentityVerifyWithPhone', { title: '手机换绑' });
  await app.button('手机换绑申诉').click();
  await app.field('Velmora用户名').fill('linxiaoyu');
  await app.field('实名姓名').fill('林晓宇');
  await app.field('身份证号码').fill('110105199506120039');
  await app.field('新手机号码').fill(NEW_PHONE);
  await app.button('获取验证码').click();
  await solveCaptcha(app);
  await app.field('手机验证码').fill(await codeSentTo(app, NEW_PHONE));
  await app.field('手机换绑原因').fill('原号码已经停用');
  await addPicture(app, '身份证正面');
  await addPicture(app, '身份证反面');
  // A data address: with any other, the photo would stay in the browser's cache.
  await expect(app.role('img', '身份证反面')).toHaveAttribute('src', /^data:/);
  await app.field('您的QQ号码').fill('10086');
  await app.button('提交').click();
  await expect(app.text(FILED)).toBeVisible();
  await app.expectRoute('ChooseIdentityVerifyWithPhone');
  // Staff have to agree before the account is read, since filing the appeal is not what changes
  // the phone.
  await app.act('settle-appeal', { account: 'buyer' });
  expect(await app.account('buyer')).toMatchObject({ phone: NEW_PHONE });

  await app.navigate('ModifyRealNameAppeals');
  await app.field('新实名姓名').fill('林晓雨');
  await app.field('新身份证号码').fill('110105199506120039');
  await app.field('修改实名原因').fill('派出所更正了名字');
  // One photo after another, because each has its own button and goes through the picker by
  // itself.
  for (const photo of ['新身份证人像面', '新身份证国徽面', '手持身份证']) await addPicture(app, photo);
  await app.button('提交').click();
  await expect(app.text(FILED).first()).toBeVisible();

  // Passing a reason turns the decision into a refusal, and the user must be able to read that
  // reason in the results.
  await app.act('settle-appeal', { account: 'buyer', refusal: '请补充户口本照片' });
  await app.navigate('AppealResult');
  await app.button('处理失败').first().click();
  await expect(app.text('请补充户口本照片')).toBeVisible();
  await scrollToEnd(app);
  // Counted after scrolling to the end, so that requests set off by the scrolling are included.
  expect(await app.calls(appealsApi.results)).toHaveLength(2);
});
