/*
 * Pictures how a seller lets the game account be checked: by the QR code on the first page, or by
 * the login that follows publishing on the third. Both login stops go through `publish` and differ
 * in the login they are given. With `needsCode`, the page goes on to ask for a code.
 */
import { agreeToTerms, awaitingLogin, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import type { App } from '#/e2e/support/app';
import { skipCallOffer } from '#/e2e/support/publishing';
import type { Stop } from '#/e2e/tour/stop';
import { GAME_LOGINS } from '#/sandbox/world/publishing/screenshotPermits';

const { silent, needsCode } = GAME_LOGINS;

/**
 * Ends while the login is still under way, at 授权中, and leaves entering or awaiting a code to the
 * caller.
 */
async function publish(app: App) {
  await agreeToTerms(app);
  await app.button('确认发布').click();
  await app.text('授权中').waitFor();
}

const login = { route: 'PublishAccountThirdPage', account: 'seller', shows: '交易安全险' } as const;

export const stops: Stop[] = [
  {
    route: 'PublishAccountEquipmentFirstPage',
    account: 'seller',
    before: skipCallOffer,
    params: { info: NEW_ACCOUNT.scannedOnAndroid },
    variant: 'scan',
    shows: '请打开手机微信扫码',
    async steps(app) {
      await app.button('去扫码授权').click();
      await app.label('授权二维码').waitFor();
    },
  },
  {
    ...login,
    variant: 'login',
    params: awaitingLogin(NEW_ACCOUNT.checkedByService, silent),
    steps: publish,
  },
  {
    ...login,
    variant: 'login code',
    params: awaitingLogin(NEW_ACCOUNT.checkedOnPage, needsCode),
    async steps(app) {
      await publish(app);
      await app.field('验证码').waitFor();
    },
  },
];
