import { ShopState, shopDetailApi } from '#/core/api/goods/shopDetail';
import { goodsTypesOf, isCoins } from '#/core/goods/shopSummary';
import { passLoginGate, passRealNameGate } from '#/core/navigation/gates';
import { goToLogin } from '#/core/navigation/loginEntry';
import {
  isRouteOpen,
  markFront,
  navigateTo,
  pushScreen,
  pushTitled,
  replaceScreen,
  replaceTitled,
  returnOrPush,
  returnTo,
  type ScreenHandle,
} from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';
import { firstVisit, isBarred } from '#/core/queries/consultation';
import { getDetailById } from '#/core/queries/texts';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** The goods, unless the lookup fails or they are under review, which has a page of its own. */
async function lookUpGoods(ShopNumber: string, showReview: () => void, isStillThere = () => true) {
  const goods = await call(shopDetailApi.get, { ShopNumber });
  if (!goods.ok || !isStillThere()) return undefined;
  ToastUtil.hideAllTips();
  if (goods.data?.ShopState !== ShopState.AwaitingReview) return goods.data ?? undefined;
  showReview();
  return undefined;
}

/** Finds the open chat about these goods; without any, the general one. */
const isAbout =
  (goodsNum = '') =>
  (open: RootStackParams['RobotChat']) =>
    (open?.goodsNum ?? '') === goodsNum;

/** Whether customer service will talk to this user about the goods. */
async function mayConsult(goodsNum: string) {
  const visit = await firstVisit(goodsNum);
  return visit.ok && !isBarred(visit.data);
}

/**
 * The ways into the screens that many others open. Only the operations that replace a screen need
 * to be told which one is calling.
 */
export const NavigationHelper = {
  pushNextComponent: pushTitled,
  replaceComponent: replaceTitled,
  replaceNextComponent: replaceTitled,
  goToLogin,

  pushToWebView: (title: string | undefined, url: string, content?: string) =>
    pushScreen('webView', { title, url, content }),

  /** `toList` looks coins up in their list. A caller that has waited before hands over its `isStillThere`. */
  async goGoodsDetail(ShopNumber: string, { toList = false, isStillThere = markFront() } = {}) {
    const goods = await lookUpGoods(ShopNumber, () => navigateTo('CheckingView'), isStillThere);
    if (!goods) return;
    // Game coins are traded from lists and have no detail page.
    if (!isCoins(goods)) pushScreen('GoodsDetail', { ShopNumber });
    else if (toList) {
      const [type] = goodsTypesOf(goods);
      pushTitled('GoodsListViewNew', '', {
        gameId: goods.GameInfo?.GameInfo?.Id,
        seacherTitle: ShopNumber,
        // With its own type, and past any remembered server, or the list would leave it out.
        property: type?.Property,
        shopType: type?.Identtify,
      });
    }
  },

  /** After a payment: puts the goods in the place of the calling screen, which has nothing more to say. */
  async goReplceGoodsDetail(screen: ScreenHandle, ShopNumber: string) {
    const goods = await lookUpGoods(ShopNumber, () => replaceScreen(screen, 'CheckingView'));
    if (!goods) return;
    if (isCoins(goods)) replaceScreen(screen, 'GoodsPublishListController');
    else replaceScreen(screen, 'GoodsDetail', { ShopNumber });
  },

  async pushDetailWeb(title: string, id: string | number) {
    const isStillThere = markFront();
    const article = await getDetailById(id);
    if (article && isStillThere()) navigateTo('NoticeDetail', { title, content: article });
  },

  /** Returns to an open chat about the same goods, or to the general one. */
  goToRobotChat: (params?: RootStackParams['RobotChat']) =>
    returnOrPush('RobotChat', '', params, isAbout(params?.goodsNum)),

  /** The same, but asks first whether customer service will talk about the goods. The user may have gone on by then. */
  async goToRobotChatWithGoodsNum(params?: RootStackParams['RobotChat'], isStillThere = markFront()) {
    const goodsNum = params?.goodsNum;
    // Whoever talks about them already has been let in.
    const isLetIn = !goodsNum || isRouteOpen('RobotChat', isAbout(goodsNum));
    if (isLetIn || ((await mayConsult(goodsNum)) && isStillThere())) NavigationHelper.goToRobotChat(params);
  },

  goViewRefund: (orderID: string, isPriceReduction?: boolean, ID?: string) =>
    pushScreen('ReducePriceRefund', { orderID, isPriceReduction, ID }),

  /** The only way into the cashier. `orderId` is the pay order's; only that order's cashier is returned to. */
  goModalCashDesk(isFinish: boolean, orderId: string, title?: string, isDismiss = false) {
    if (returnTo('CashDesk', (open) => open.orderId === orderId)) return;
    pushScreen('CashDesk', { isFinish, orderId, title, isDismiss });
  },

  gotoExtractAccount: (orderID: string, isFirstCharge?: boolean) =>
    pushScreen('ExtractAccount', { orderID, isFirstCharge }),

  gotoCashWithdrawal: () => pushTitled('CashWithdrawal', '提现'),

  /** The sell gate of menus and links: it asks the login service, and does not look for a freeze. */
  async modalPublishGameList() {
    const isStillThere = markFront();
    if ((await passLoginGate(isStillThere)) && (await passRealNameGate({ isStillThere }))) navigateTo('Sell');
  },
};
