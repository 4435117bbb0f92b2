/*
 * Fills in the first step of publishing an account, one complaint at a time, and checks what is
 * handed to the second step. The order of the complaints is part of the test: gaps are reported
 * before badly formed values, and a forbidden title comes last.
 */
import { NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { test } from '#/e2e/support/fixtures';
import { complaintOn, press } from '#/e2e/support/ordering';
import { choosePictures } from '#/e2e/support/pictures';
import { skipCallOffer } from '#/e2e/support/publishing';

test('the first step tells what is still missing, and hands on the goods as they are then', async ({
  app,
}) => {
  await app.page.clock.install();
  await app.open({ account: 'seller' });
  await skipCallOffer(app);
  await app.navigate('PublishAccountEquipmentFirstPage', { info: NEW_ACCOUNT.plain });
  const expectComplaint = complaintOn(app, '下一步');
  // Wait for the form: its button shows before it.
  await app.field('等级').waitFor();

  await expectComplaint('职业：请选择');
  await app.button('选择其他>').click();
  await app.field('搜索').fill('圣盾');
  await app.role('checkbox', '圣盾').click();
  // The list is left by a click at a fixed point of the viewport, so this line depends on the
  // layout.
  await app.page.mouse.click(200, 80);
  await expectComplaint('等级：请填写');
  // Counts as filled for now; its format is complained about only after the pictures are there.
  await app.field('等级').fill('满级');
  await app.field('战力').fill('186万');
  await app.role('radio', '男角色').click();
  await app.role('radio', '可换绑').click();
  await expectComplaint('商品标题未填写');
  await app.field('商品标题').fill('满级圣盾，加微信详谈');
  await expectComplaint('商品价格未填写');
  await app.field('商品价格').fill('3');
  await expectComplaint('商品最低价格5元');
  await expectComplaint('请上传商品图片');
  await choosePictures(app, () => app.button('上传商品图片').click(), 2);
  await expectComplaint('等级：格式错误');
  await app.field('等级').fill('110');
  await expectComplaint('您输入的商品标题包含不允许内容');
  await app.field('商品标题').fill('满级圣盾，六件神话');
  // At this price, an account is verified by screenshots.
  await app.field('商品价格').fill('1280');
  await press(app, '下一步');
  // The price arrives with two decimals, "1280" as "1280.00", and the title is the corrected one.
  await app.expectRoute('PublishAccountSecondPage', {
    info: { isSupportTransfer: true },
    params: {
      Title: '满级圣盾，六件神话',
      Price: '1280.00',
      Count: 1,
      GoodAccountInfo: { PictureInfoList: [{}, {}], IsScreenshotAuthentication: true },
    },
  });
});
