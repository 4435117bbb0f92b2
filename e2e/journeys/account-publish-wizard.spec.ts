/*
 * Walks a user through the steps of publishing a game account, once from nothing and then as an
 * edit of stored goods, and checks the requests that come out of it. The first test reads the
 * number of the goods it has just published and opens the wizard again with it, so its second half
 * depends on everything before. The second test makes the stored goods and then the account form
 * fail to load, and checks that the wizard holds its step until they are there.
 */
import { generalFormApi } from '#/core/api/form/generalForm';
import { publishingApi } from '#/core/api/goods/publishing';
import { EDITED_ACCOUNT, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import {
  addPictures,
  describeAccount,
  identifyAccount,
  offerExtras,
  setTerms,
} from '#/e2e/support/accountWizard';
import type { App } from '#/e2e/support/app';
import { wait } from '#/e2e/support/clock';
import { expect, test } from '#/e2e/support/fixtures';
import { letThrottlesPass, press } from '#/e2e/support/ordering';
import { shownGoods } from '#/e2e/support/publishedGoods';
import { answerQuestion, readFraudNotice, readSellerNotices, skipCallOffer } from '#/e2e/support/publishing';

// Playwright's fake clock has to be in place before the page's scripts start using timers, so it
// is installed ahead of each test's `app.open`.
test.beforeEach(({ app }) => app.page.clock.install());

const next = (app: App) => press(app, '下一步');

test('an account is listed once with all that goes with it, and edited from what it holds', async ({
  app,
}) => {
  test.slow();
  // `buyer` has never sold anything, so gets every notice.
  await app.open({ account: 'buyer' });
  await app.navigate('PublishAccountEquipmentFirstPage', { info: NEW_ACCOUNT.plain });
  await readSellerNotices(app);
  await describeAccount(app);
  await addPictures(app);
  await app.field('商品价格').fill('6000');
  // The first press does not leave the page: 6000 comes back as 5000.00, and only the second press
  // goes on with that price.
  await next(app);
  await expect(app.field('商品价格')).toHaveValue('5000.00');
  await next(app);
  await app.expectRoute('PublishAccountSecondPage', { params: { Price: '5000.00' } });

  await identifyAccount(app, 'feixue99');
  await offerExtras(app);
  await next(app);
  await setTerms(app);
  await letThrottlesPass(app);
  // A double click must still publish once. The expected array below has a single entry, so a
  // second `add` request would fail the match.
  await app.button('确认发布').dblclick();
  await answerQuestion(app);
  await wait(app, 1500);
  await app.expectRoute('GoodsDetail');
  expect(await app.calls(publishingApi.add)).toMatchObject([
    {
      body: {
        Price: '5000.00',
        InsuranceInfo: { InsuranceConfigId: 'bx-30' },
        TransactionOptionsInfo: { ValidityDay: 7 },
        GoodAccountInfo: {
          PictureInfoList: [{}, {}],
          TransferFormInfo: [{ FldValue: '何雨辰' }, { FldValue: '' }],
          ServiceList: [{ IsOpen: true, ServiceForm: [{ FldValue: '13800001234' }] }],
        },
      },
    },
  ]);

  const shopNo = await shownGoods(app);
  await app.navigate('PublishAccountEquipmentFirstPage', {
    info: { ...NEW_ACCOUNT.plain, isEdit: true, shopNo },
  });
  await readFraudNotice(app);
  await expect(app.field('商品标题')).toHaveValue('【110级圣盾】六件神话毕业装');
  await expect(app.field('战力')).toHaveValue('186万');
  await expect(app.role('radio', '可换绑')).toBeChecked();
  await expect(app.button(/^删除第\d张商品图片$/)).toHaveCount(2);
  await app.field('商品价格').fill('4800');
  await next(app);
  await expect(app.field('游戏账号')).toHaveValue('feixue99');
  await expect(app.field('实名人姓名')).toHaveValue('何雨辰');
  await expect(app.field('换绑手机号')).toHaveValue('13800001234');
  await next(app);
  await expect(app.role('checkbox', /^30天服务期/)).toBeChecked();
  await expect(app.text('7天')).toBeVisible();

  // Steps back from the terms to the account's details, to switch off the transfer that the stored
  // goods came with.
  await app.button('返回').click();
  await app.role('switch', '是否支持过户').click();
  await next(app);
  await app.role('checkbox', '同意用户服务协议').click();
  await press(app, '确认发布');
  await answerQuestion(app);
  await wait(app, 1500);
  await app.expectRoute('GoodsPublishListController');
  await expect(app.text(/4800/).first()).toBeVisible();
  const [edit] = await app.calls(publishingApi.edit);
  expect(edit).toMatchObject({ body: { ShopNo: shopNo, Price: '4800.00', GoodAccountInfo: {} } });
  // `toMatchObject` ignores extra keys, so the empty `GoodAccountInfo` above proves nothing about
  // the transfer form. Searching the whole request as text does.
  expect(JSON.stringify(edit)).not.toContain('TransferFormInfo');
});

test('an edit does not go on until the stored goods and the form for the account have loaded', async ({
  app,
}) => {
  await app.open({ account: 'seller' });
  await skipCallOffer(app);
  await app.override(publishingApi.editShop, { code: 1, message: '系统繁忙', times: 1 });
  await app.navigate('PublishAccountEquipmentFirstPage', { info: EDITED_ACCOUNT.plain });
  await expect(app.text('系统繁忙')).toBeVisible();
  // With nothing loaded the title is empty, so validation stops the press here.
  await next(app);
  await expect(app.text('商品标题未填写')).toBeVisible();
  await app.button('重新加载').click();
  await expect(app.field('商品标题')).not.toHaveValue('');
  await app.expectRoute('PublishAccountEquipmentFirstPage');

  await app.override(generalFormApi.get, { code: 1, message: '表单加载失败', times: 2 });
  await next(app);
  await app.expectRoute('PublishAccountSecondPage');
  await expect(app.text('表单加载失败')).toBeVisible();
  // The form is still missing, so this press has to stay on the second page. The account field
  // then fills from the stored goods.
  await next(app);
  await expect(app.field('游戏账号')).not.toHaveValue('');
  await app.expectRoute('PublishAccountSecondPage');
});
