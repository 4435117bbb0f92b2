// A user becomes a merchant.
import { certificateApi } from '#/core/api/merchant/certificate';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { asBuyer, paying, type Step } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { addCategory } from '#/e2e/support/merchants';
import { choosePictures } from '#/e2e/support/pictures';

/**
 * Settles first because `inputValue` reads a field as it is at that moment and does not wait for a
 * number that is filled in late.
 */
async function describeShop(app: App) {
  await app.settle();
  // The number is filled in already, unless the user's contacts did not load.
  if ((await app.field('联系电话').inputValue()) === '') await app.field('联系电话').fill('13812345678');
  // A name in the field means that an earlier try has filled in the form, so the logo is not
  // uploaded a second time. The phone number is checked on its own above, since it can be missing
  // independently.
  if ((await app.field('商家名称').inputValue()) !== '') return;
  await app.field('商家名称').fill('星河游戏商行');
  await app.field('联系QQ').fill('12345678');
  await app.field('商家简介').fill('专业经营游戏币五年，十分钟内发货。');
  await choosePictures(app, () => app.button('上传LOGO').click());
  await app.role('checkbox', '我已阅读并同意').check();
}

export const APPLICATION: Step[] = [
  {
    name: 'open the application',
    async shortcut(app) {
      await asBuyer(app);
      await app.navigate('MerchantApplication');
    },
    press: { control: (app) => app.button(/^商城商家/) },
    goal: (app) => app.field('商家名称'),
  },
  {
    name: 'go on to the categories',
    prepare: describeShop,
    press: { control: (app) => app.button('下一步') },
    goal: (app) => app.button(/^添加经营类目/),
  },
  {
    name: 'apply',
    async prepare(app) {
      // 提交 is hidden until a category has been added. On a further try it shows, and no second
      // category is added.
      if (await app.button('提交').isHidden()) await addCategory(app, '荒野方舟纪', '游戏币');
    },
    press: { control: (app) => app.button('提交') },
    goal: (app) => app.role('radio', '钻石支付'),
    action: certificateApi.apply,
  },
  ...paying('pay for the application', {
    // Contains the shop name that describeShop types in, so change both together.
    goal: (app) => app.text('星河游戏商行，欢迎您！'),
    detour: (app) => app.navigate('MerchantManagerCenter', { merchantType: MerchantType.Mall }),
  }),
];
