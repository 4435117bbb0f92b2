import { certificateApi } from '#/core/api/merchant/certificate';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { expect, test } from '#/e2e/support/fixtures';
import { addCategory } from '#/e2e/support/merchants';
import { payAtCashier } from '#/e2e/support/payments';
import { choosePictures } from '#/e2e/support/pictures';
import { at } from '#/e2e/support/place';
import { TOP_UP_MERCHANT } from '#/sandbox/world/merchants/kinds';

test('a user becomes a mall merchant', async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'buyer' });
  await app.tab(/我的/).click();
  await app.button('商家认证').click();
  await app.button(/^商城商家/).click();

  await app.field('商家名称').fill('星河游戏商行');
  await app.field('联系QQ').fill('12345678');
  await app.field('商家简介').fill('专业经营游戏币五年，十分钟内发货。');
  await choosePictures(app, () => app.button('上传LOGO').click());
  await app.role('link', '《商家服务协议》').click();
  await expect(app.frame().getByRole('heading', { name: '商家服务协议' })).toBeVisible();
  await app.button('返回').click();

  await app.role('checkbox', '我已阅读并同意').click();
  await app.button('下一步').click();
  await expect(app.button('提交')).toBeHidden();
  await addCategory(app, '苍穹剑歌', '游戏币', '电信一区', '剑啸九天');
  await expect(app.text('苍穹剑歌/电信一区/剑啸九天/游戏币')).toBeVisible();
  await addCategory(app, '荒野方舟纪', '游戏币');
  await expect(app.button('添加经营类目(2/30) ')).toBeVisible();
  await addCategory(app, '荒野方舟纪', '游戏币');
  await expect(app.text('您选择的类目已存在！')).toBeVisible();
  await app.button('提交').click();
  await payAtCashier(app);

  await app.expectRoute('MerchantManagerCenter', { merchantType: '6' });
  await expect(app.text('星河游戏商行，欢迎您！')).toBeVisible();
  const [application] = await app.calls(certificateApi.apply);
  expect(application?.body).toMatchObject({
    logoImgUrl: expect.stringContaining('uploads'),
    ranges: [{}, {}],
  });
  await app.navigate('MerchantApplication');
  await expect(app.button(/^商城商家\s*正在营业/)).toBeVisible();
});

test('the name of a merchant takes a second line only while it needs one', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('ApplyMechant', { merchantType: 8, name: '收货商家' });
  const name = app.field('商家名称');
  const place = () => name.boundingBox();
  await name.fill('星河游戏商行专营苍穹剑歌游戏币与装备');
  await expect.poll(place).toEqual(at({ height: 40 }));
  await name.fill('星河\n游戏');
  await name.press('Enter');
  await expect(name).toHaveValue('星河游戏');
  await expect(name).toBeFocused();
  await expect.poll(place).toEqual(at({ height: 20 }));
});

test('a user who may not apply is sent to the real-name check or to customer service', async ({ app }) => {
  await app.open({ account: 'unverified' });
  await app.navigate('MerchantApplication');
  await app.button(/^收货商家/).click();
  await app.expectRoute('RealNameChooseWay');

  await app.signIn('frozen');
  await app.navigate('MerchantApplication');
  await app.button(/^收货商家/).click();
  await app.role('link', '联系客服').click();
  await app.expectRoute('RobotChat');
});

test('an application is withdrawn, and a refused one made again', async ({ app }) => {
  await app.open({ account: 'seller' });
  await app.navigate('MerchantApplication');
  await app.button(/^账号商家\s*等待审核/).click();
  await app.button('撤销申请').click();
  await app.button('确定').click();
  await expect(app.button(/^账号商家\s*立即申请/)).toBeVisible();

  await app.button(/^充值商家\s*审核失败/).click();
  await app.button('重新申请').click();
  await expect(app.text('200.00元')).toBeVisible();
  await app.button('返回').click();
  await expect(app.button(/^充值商家\s*立即申请/)).toBeVisible();
});

test('a merchant leaves, and gets the deposit back', async ({ app }) => {
  const merchant = `trader/${TOP_UP_MERCHANT}`;
  const order = await app.act('stage-order', {
    dealType: OrderDealType.FirstCharge,
    status: OrderStatus.Paid,
    seller: 'trader',
  });
  await app.open({ account: 'trader' });
  await app.navigate('MerchantApplication');
  await app.button(/^充值商家\s*正在营业/).click();

  async function applyToLeave() {
    await app.field('退出理由').fill('不再经营充值业务');
    await app.button('下一步').click();
  }
  await app.button('退出商家').click();
  await applyToLeave();
  await expect(app.text('您还有未完成的商家订单，请将订单处理完毕后再试！')).toBeVisible();
  await app.button('我知道了').click();
  await app.act('complete-order', { order });
  await app.button('下一步').click();
  await app.button('撤销申请').click();
  await app.button('确定').click();
  await app.expectRoute('MerchantManagerCenter');

  await app.button('退出商家').click();
  await applyToLeave();
  await expect(app.text('申请已提交，请等待审核！')).toBeVisible();
  await app.act('reject-merchant', { merchant, reason: '您还有未处理的售后申请。' });
  await app.button('返回').click();
  await app.button(/^退出商家/).click();
  await expect(app.text('失败原因：您还有未处理的售后申请。')).toBeVisible();
  await app.button('重新申请').click();
  await applyToLeave();
  await expect(app.text('申请已提交，请等待审核！')).toBeVisible();
  await app.act('approve-merchant', { merchant });

  await app.navigate('MerchantApplication');
  await app.button(/^充值商家\s*撤销成功/).click();
  await app.button('我知道了').click();
  await expect(app.button(/^充值商家\s*立即申请/)).toBeVisible();
  await app.navigate('BalanceRecord');
  await expect(app.text('退还保证金').first()).toBeVisible();
});
