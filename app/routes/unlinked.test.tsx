import { screen } from '@testing-library/react-native';
import { ROUTE_TABLE, type RouteRow } from '#/app/routes/routeTable';
import type { Opening } from '#/sandbox/acts/unlinkedScreens';
import { renderApp } from '#/testing/renderApp';
import type { RouteName, RouteParams } from '#/testing/routes';
import { sandbox } from '#/testing/sandbox';

const text = (shown: string) => () => screen.getAllByText(shown);

/** What each screen shows once it has loaded. */
const CONTENT: Partial<Record<RouteName, () => unknown>> = {
  FindPasswordFirst: text('下一步'),
  GoodsList: text('优选推荐'),
  SimilarShops: text('剑心不改'),
  ShippingOrderSure: text('铁血远征/不限/游戏币'),
  ShowBindBanKResult: text('换绑其他卡'),
  ProductInquiryList: text('卖家在线'),
  GoodsBuyListNew: text('立即支付'),
  GoodsSaleListNew: text('申请售后'),
  GoodsPublishListNew: text('审核成功'),
  WebShowImage: () => screen.getByLabelText('交易证明'),
  PublishGameAccount: text('游戏账号'),
  PublishAccountEquipmentFirstPage: text('商品标题'),
};

const unlinked = Object.values(ROUTE_TABLE)
  .flatMap((area) => Object.entries<RouteRow>(area))
  .flatMap(([name, [, ...marks]]) => (marks.includes('unlinked') ? (name as RouteName) : []));

test.each(unlinked)('the desk opens %s, to which no screen leads', async (name) => {
  const { opening } = (await sandbox.act(`open-${name}`)) as { opening: Opening };
  const params = opening.params as RouteParams[typeof name];
  const app = await renderApp({ account: opening.account, route: name, params });
  await app.expectRoute(name);
  expect(CONTENT[name]?.()).toBeTruthy();
});
