import type { CardBinding } from '#/core/navigation/params/pay';

export interface WebViewParams {
  webView: { url?: string; content?: string };
  bankBindWebView: CardBinding & { content: string; titletText?: string };
}
