import type { AreaScreens } from '#/core/navigation/routes';
import { BankBindWebView } from '#/screens/web-view/BankBindWebView';
import { CommonWebView } from '#/screens/web-view/common-web-view/CommonWebView';

export const screens: AreaScreens<'web-view'> = {
  webView: CommonWebView,
  bankBindWebView: BankBindWebView,
};
