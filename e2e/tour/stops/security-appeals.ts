/*
 * Lists the tour's stops for account appeals: unblocking, changing a phone, correcting a real
 * name, and the list of results.
 */
import { choosePictures } from '#/e2e/support/pictures';
import type { Stop } from '#/e2e/tour/stop';

export const stops: Stop[] = [
  {
    route: 'AccountUnblock',
    async steps(app) {
      await app.field('Velmora用户名').fill('qinzimo');
      // The text is 28 characters long with its punctuation, which gives the 28/500 in shows; edit
      // both together.
      await app.field('账户解封原因').fill('商品截图均为本人账号实拍，附上游戏内录屏，请核实后解封。');
      // The click is passed as a function, so the helper decides when the picker opens.
      await choosePictures(app, () => app.button('上传相关图片').click());
      await choosePictures(app, () => app.button('上传相关图片').click());
    },
    shows: '28/500',
  },
  { route: 'PhoneAppeal', account: 'buyer', shows: '获取验证码' },
  {
    route: 'PhoneAppeal',
    variant: 'photos',
    account: 'buyer',
    async steps(app) {
      await choosePictures(app, () => app.button('上传身份证正面').click());
      await app.field('您的QQ号码').fill('10086');
    },
  },
  { route: 'ModifyRealNameAppeals', account: 'buyer', shows: '0/500' },
  {
    route: 'ModifyRealNameAppeals',
    variant: 'photos',
    account: 'buyer',
    steps: (app) => choosePictures(app, () => app.button('上传手持身份证').click()),
  },
  { route: 'AppealResult', account: 'buyer', steps: (app) => app.button('处理失败').first().click() },
  { route: 'AppealResult', variant: 'empty', account: 'seller', shows: '什么都没找到呢～' },
];
