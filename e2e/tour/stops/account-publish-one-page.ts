/*
 * Pictures the form that publishes an account on a single page. It is shown untouched, after a few
 * presses, for a user with a QQ login, and with an account being edited. The stops build on
 * `page`, which is itself the first of them.
 */
import { sellerApi } from '#/core/api/goods/seller';
import { EDITED_ACCOUNT, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import type { App } from '#/e2e/support/app';
import { skipCallOffer } from '#/e2e/support/publishing';
import { pressing, type Stop } from '#/e2e/tour/stop';

const page = {
  route: 'PublishGameAccount',
  account: 'seller',
  params: NEW_ACCOUNT.everyRow,
  before: skipCallOffer,
  shows: '您的联系电话',
} as const;

/** `buyer` has sold nothing yet, and would be warned of fraud over the notice about QQ. */
async function greetAsKnown(app: App) {
  // This runs in place of the shared `before`, so the call offer has to be skipped here too.
  await skipCallOffer(app);
  await app.override(sellerApi.info, { data: { SellerPraiseNum: 3 } });
}

async function offerAll(app: App) {
  await app.role('switch', '是否支持过户').click();
  await app.role('switch', '验号服务').click();
}

/**
 * The deposit's switch is among the options that the last 更多选项 unfolds, so that press comes first.
 */
async function unfoldTerms(app: App) {
  await app.button('更多选项').last().click();
  await app.role('switch', '押金赔付').click();
}

export const stops: Stop[] = [
  page,
  { ...page, variant: 'findings', steps: pressing('确认发布') },
  { ...page, variant: 'title', steps: pressing('商品标题'), shows: '0/300' },
  { ...page, variant: 'offers', steps: offerAll, shows: '交易地点' },
  { ...page, variant: 'terms', steps: unfoldTerms, shows: '支付押金' },
  { ...page, variant: 'qq-login', account: 'buyer', before: greetAsKnown, shows: '您的账户已绑定QQ登录' },
  { ...page, variant: 'edit', params: EDITED_ACCOUNT.plain },
];
