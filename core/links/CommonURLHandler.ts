import { ComponentNameMap, type PageName } from '#/core/links/ComponentNameMap';
import { pollFaceCheck } from '#/core/links/faceCheckPoll';
import { firstPairParams, getComponent, goodsListParams, nativeTwinOf } from '#/core/links/pageNames';
import { paySuccessGoPage } from '#/core/links/paySuccessGoPage';
import { isAppLink } from '#/core/links/query';
import { passStoredSessionGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { endFlowAt, markFront, pushScreen } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { LoginTool } from '#/core/session/LoginTool';
import { isFilled } from '#/core/validation/emptiness';

async function openNativeTwin(pageName: PageName, url: string) {
  const page = ComponentNameMap[pageName];
  if ('checkToken' in page && !(await passStoredSessionGate())) return;

  switch (page.name) {
    case 'sell_index':
      return NavigationHelper.modalPublishGameList();
    case 'Home':
    case 'Buy':
      return endFlowAt(page.name, firstPairParams(url));
    case 'GoodsListViewNew':
      return NavigationHelper.pushNextComponent(page.name, '', goodsListParams(url));
    case 'GoodsDetail':
      return NavigationHelper.pushNextComponent(page.name, '', { ShopNumber: '', ...firstPairParams(url) });
    default:
      return NavigationHelper.pushNextComponent(page.name, page.title);
  }
}

async function openWebPage(url: string, title: string) {
  const isStillThere = markFront();
  const refreshToken = await LoginTool.getRefreshToken();
  if (!isStillThere()) return;
  if (refreshToken && device.os === 'web') pushScreen('webView', { url });
  else NavigationHelper.pushToWebView(title, url);
}

/** Turns links into screens. */
export const CommonURLHandler = {
  getComponent,
  paySuccessGoPage,

  /**
   * Opens a page's native screen if it has one, or else the page itself under `title`. A link in the app's own scheme
   * is the return from a face check. `extra.from` is then the text with which that check was started.
   */
  async openURL(url: string | null | undefined, title = '', extra?: { from?: string }): Promise<void> {
    if (!isFilled(url)) return;
    if (isAppLink(url)) return pollFaceCheck(url, extra);

    const twin = nativeTwinOf(url);
    if (twin !== undefined) await openNativeTwin(twin, url);
    else if (getComponent(url).componentName !== 'goods_list') await openWebPage(url, title);
    else if (url.startsWith('http')) NavigationHelper.pushToWebView(title, url);
  },
};
