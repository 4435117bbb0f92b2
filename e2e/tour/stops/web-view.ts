/*
 * Opens web pages and given HTML inside the app's web views. What the page holds is awaited in
 * `steps` through `pageShows`, while `shows` checks the app's own text around it, such as a title.
 */
import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';
import { faceCheckAddress } from '#/sandbox/pages/faceCheck';

const SITE = 'https://m.velmora.test';

/**
 * Looks inside the frame, where the page's text lives. `first()` is needed because Playwright
 * refuses to wait on a locator that matches several elements.
 */
const pageShows = (text: string) => (app: App) => app.frame().getByText(text).first().waitFor();

export const stops: Stop[] = [
  {
    route: 'webView',
    params: { url: `${SITE}/#/gift_shop` },
    steps: pageShows('积分好礼'),
    shows: '积分商城',
  },
  { route: 'webView', variant: 'login', params: { url: `${SITE}/#/login` }, steps: pageShows('网页登录') },
  {
    route: 'webView',
    variant: 'face-check',
    params: {
      title: '人脸验证',
      url: faceCheckAddress({ account: 'buyer', from: 'veltrade', returnUrl: 'veltrade://realNameAuth' }),
    },
    steps: pageShows('验证通过'),
  },
  {
    route: 'webView',
    variant: 'content',
    params: {
      title: '交易须知',
      content: '<h3>交易须知</h3><p>请在平台内完成沟通与付款，切勿私下转账。</p>',
    },
    steps: pageShows('切勿私下转账'),
  },
  {
    route: 'bankBindWebView',
    account: 'buyer',
    params: {
      titletText: '招商银行',
      content: '<p>正在前往银行的绑卡页面…</p>',
      velThirdOrderId: 'V1',
      requestNo: 'R1',
      orderId: 'P1',
      isFinish: false,
      isDismiss: false,
    },
    steps: pageShows('绑卡页面'),
    shows: '招商银行',
  },
];
