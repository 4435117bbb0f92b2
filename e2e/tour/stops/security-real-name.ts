/*
 * Lists the tour's stops for real-name checks, from choosing a method to the final outcome. The
 * form stops build on chooseTravelPermit, and the outcomes come from accounts in different states.
 */
import type { App } from '#/e2e/support/app';
import { pressing, type Stop } from '#/e2e/tour/stop';

/**
 * Waits for the upload button, so that callers carry on with the permit version of the form and
 * don't click while it is still changing.
 */
async function chooseTravelPermit(app: App) {
  await app.button(/^证件类型/).click();
  await app.role('radio', '港澳居民来往大陆通行证').click();
  await app.button('上传证件照').waitFor();
}

async function openDates(app: App) {
  await chooseTravelPermit(app);
  await app.button(/^出生日期/).click();
}

async function openExample(app: App) {
  await chooseTravelPermit(app);
  await app.button('查看实例').click();
}

export const stops: Stop[] = [
  { route: 'RealNameChooseWay', account: 'unverified', shows: '支付宝人脸认证' },
  { route: 'RealNameFirstPage', account: 'failed', shows: '核对身份证件信息' },
  { route: 'RealNameFirstPage', account: 'unverified', variant: 'cards', steps: pressing(/^证件类型/) },
  { route: 'RealNameFirstPage', account: 'unverified', variant: 'permit', steps: chooseTravelPermit },
  { route: 'RealNameFirstPage', account: 'unverified', variant: 'dates', steps: openDates },
  { route: 'RealNameFirstPage', account: 'unverified', variant: 'example', steps: openExample },
  { route: 'RealNameCompleted', account: 'buyer', shows: '您已完成实名认证' },
  { route: 'RealNameCompleted', account: 'waiting', variant: 'waiting', shows: '等待审核' },
  { route: 'RealNameCompleted', account: 'failed', variant: 'refused', shows: '认证失败' },
];
