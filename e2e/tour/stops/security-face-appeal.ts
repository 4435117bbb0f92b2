/*
 * Lists the tour's stops for changing a phone number by face check, with fillAppeal completing the
 * form without submitting it, so the filled state stays on screen.
 */
import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';

async function fillAppeal(app: App) {
  await app.field('Velmora用户名').fill('linxiaoyu');
  await app.field('实名姓名').fill('林晓宇');
  await app.field('身份证号码').fill('110105199506120039');
  await app.field('手机换绑原因').fill('原号码已经停用，无法再接收验证码。');
}

export const stops: Stop[] = [
  { route: 'PhoneAppealNew', shows: '支付宝人脸验证' },
  { route: 'PhoneAppealNew', variant: 'filled', steps: fillAppeal },
  { route: 'ModifyBindMobileIputNum', params: { token: 'face' }, shows: '获取验证码' },
  { route: 'ModifyMobileSucces', params: { moblie: '13911112222' }, shows: '您已成功换绑手机' },
];
