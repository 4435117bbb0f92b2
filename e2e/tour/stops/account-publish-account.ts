/*
 * Takes four pictures of the second step of publishing a game account, as a seller sees it. One is
 * the form as it opens with every row. The others start from the plain account, and flip switches
 * or go on to the proof of trade.
 */
import { laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';
import { KNOWN_ACCOUNT } from '#/sandbox/world/publishing/gameAccounts';

const step = { route: 'PublishAccountSecondPage', account: 'seller' } as const;

/**
 * Returns only once 交易证明 is there, so that the `no proof` stop can go straight on to the other
 * tab.
 */
async function askForProof(app: App) {
  await app.field('游戏账号').fill(KNOWN_ACCOUNT);
  await app.button('下一步').click();
  await app.text('交易证明').waitFor();
}

export const stops: Stop[] = [
  {
    ...step,
    params: laterStepsOf(NEW_ACCOUNT.everyRow).second,
    shows: '第二步，填写账号信息',
  },
  {
    ...step,
    params: laterStepsOf(NEW_ACCOUNT.plain).second,
    variant: 'switched on',
    shows: '游戏账号',
    async steps(app) {
      await app.role('switch', '是否支持过户').click();
      await app.role('switch', '上门验号服务').click();
      await app.field('交易地点').scrollIntoViewIfNeeded();
    },
  },
  {
    ...step,
    params: laterStepsOf(NEW_ACCOUNT.plain).second,
    variant: 'proof',
    shows: '游戏账号',
    steps: askForProof,
  },
  {
    ...step,
    params: laterStepsOf(NEW_ACCOUNT.plain).second,
    variant: 'no proof',
    shows: '游戏账号',
    async steps(app) {
      await askForProof(app);
      await app.tab('无法提供交易证明').click();
    },
  },
];
