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
 * Opens the screens that many others lead to. Only the functions that replace a screen need to know the calling screen.
 */
export const NavigationHelper = {
  pushNextComponent: pushTitled,
  /** Does the same as `replaceNextComponent`. */
  replaceComponent: replaceTitled,
  replaceNextComponent: replaceTitled,
  goToLogin,

  pushToWebView: (title: string | undefined, url: string, content?: string) =>
    pushScreen('webView', { title, url, content }),

  /**
   * With `toList`, game coins open in their list. A caller that has awaited something before passes its `isStillThere`.
   */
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
        // Preset the type of these goods. The list would otherwise open with its first type and the remembered server,
        // and could leave these goods out.
        property: type?.Property,
        shopType: type?.Identtify,
      });
    }
  },

  /** After a payment: replaces the calling screen, which is no longer needed, with the goods. */
  async goReplceGoodsDetail(screen: ScreenHandle, ShopNumber: string) {
    const goods = await lookUpGoods(ShopNumber, () => replaceScreen(screen, 'CheckingView'));
    if (!goods) return;
    if (isCoins(goods)) replaceScreen(screen, 'GoodsPublishListController');
    else replaceScreen(screen, 'GoodsDetail', { ShopNumber });
  },

  /** Opens a notice or a help article, unless it can't be found or the user has left the screen. */
  async pushDetailWeb(title: string, id: string | number) {
    const isStillThere = markFront();
    const article = await getDetailById(id);
    if (article && isStillThere()) navigateTo('NoticeDetail', { title, content: article });
  },

  /** Returns to an open chat about the same goods, or to the general one. */
  goToRobotChat: (params?: RootStackParams['RobotChat']) =>
    returnOrPush('RobotChat', '', params, isAbout(params?.goodsNum)),

  /**
   * Like `goToRobotChat`, but first asks whether customer service will talk about the goods. Opens nothing if the user
   * has left the screen by then.
   */
  async goToRobotChatWithGoodsNum(params?: RootStackParams['RobotChat'], isStillThere = markFront()) {
    const goodsNum = params?.goodsNum;
    // A user with an open chat about these goods needs no check.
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

  /** Opens "Sell" from menus and links. Asks the login service, but does not check whether selling is frozen. */
  async modalPublishGameList() {
    const isStillThere = markFront();
    if ((await passLoginGate(isStillThere)) && (await passRealNameGate({ isStillThere }))) navigateTo('Sell');
  },
};
