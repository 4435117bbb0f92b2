import type { App } from '#/e2e/support/app';
import { orderAccount } from '#/e2e/support/ordering';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { pictures } from '#/sandbox/art/pictures';
import { FIRST_CHARGE_ACCOUNTS } from '#/sandbox/world/firstChargeAccounts';
import { GOODS } from '#/sandbox/world/goods/seeds';
import type { RouteParams } from '#/testing/routes';

const detail = (ShopNumber: string) =>
  ({ route: 'GoodsDetail', account: 'buyer', params: { ShopNumber } }) as const;

const jumpTo = (tab: string) => async (app: App) => {
  await app.role('heading', tab).evaluate((node) => {
    node.style.scrollMarginTop = '60px';
    node.scrollIntoView();
  });
  await app.tab(tab).waitFor();
};

export const stops: Stop[] = [
  { ...detail(GOODS.account), shows: '联系卖家' },
  { ...detail(GOODS.account), variant: 'info', steps: jumpTo('商品信息') },
  { ...detail(GOODS.account), variant: 'report', steps: jumpTo('验证报告') },
  { ...detail(GOODS.account), variant: 'flow', steps: jumpTo('交易流程') },
  {
    ...detail(GOODS.account),
    variant: 'folded',
    steps: (app) => app.button('展开全部').evaluate((node) => node.scrollIntoView({ block: 'center' })),
  },
  { ...detail(GOODS.account), variant: 'share', steps: pressing('分享'), shows: '分享到' },
  {
    ...detail(GOODS.everyGuarantee),
    variant: 'guarantees',
    steps: pressing('查看服务保障'),
  },
  { ...detail(GOODS.merchantAccount), variant: 'merchant', shows: '咨询客服' },
  { ...detail(GOODS.firstCharge), variant: 'top-up', shows: '4.5折' },
  { ...detail(GOODS.edited), variant: 'edited', shows: '无法购买' },
  {
    ...detail(GOODS.account),
    variant: 'ordered',
    async params(app) {
      await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.account, goodsVersion: 1 });
      await orderAccount(app);
      return { ShopNumber: GOODS.account };
    },
    shows: '查看订单',
  },
  { ...detail('ZH00000000000000-00000'), variant: 'unknown', shows: '重新加载' },
  {
    route: 'SimilarShops',
    params: { shopNumber: GOODS.account, name: '剑心不改', dellNum: 460, img: pictures.avatar('seller') },
  },
  { route: 'Error', shows: '很抱歉，您要访问的页面不存在' },
  { route: 'FirstChargeVerification', params: { account: FIRST_CHARGE_ACCOUNTS.renewable } },
  {
    route: 'ChooseFirstChargeGame',
    shows: '暂无续充商品',
    async params(app) {
      await app.navigate('FirstChargeVerification', { account: FIRST_CHARGE_ACCOUNTS.severalGames });
      await app.button('立即验证').click();
      await app.expectRoute('ChooseFirstChargeGame');
      return (await app.routes()).at(-1)?.params as RouteParams['ChooseFirstChargeGame'];
    },
  },
];
