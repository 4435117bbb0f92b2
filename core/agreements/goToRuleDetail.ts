/*
 * Looks up the address of a legal document in the public configuration and opens it in a web view.
 * If the lookup fails or has no address, no page is opened.
 */
import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { markFront } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';

export enum RulePage {
  UserAgreement = '501',
  PrivacyPolicy = '502',
}

/**
 * iOS has its own configuration key for each document.
 */
export const RULE_PAGES = {
  [RulePage.UserAgreement]: { title: '用户服务协议', iosKey: 'www_iosproapi', key: 'www_mobileproapi' },
  [RulePage.PrivacyPolicy]: { title: '隐私政策', iosKey: 'www_iosprivacypolicy', key: 'www_privacypolicy' },
};

/** Opens the document on a new page, unless the user has left the screen before its address has loaded. */
export async function goToRuleDetail(page: RulePage, title = RULE_PAGES[page].title) {
  const { iosKey, key } = RULE_PAGES[page];
  // Must run before the request, to note which screen the user was on when asking.
  const isStillThere = markFront();
  const rows = dataOrNull(
    await call(publicConfigApi.get, { pubConfigKeys: device.os === 'ios' ? iosKey : key }),
  );
  const address = rows?.[0]?.ApollValue;
  if (address && isStillThere()) NavigationHelper.pushToWebView(title, address);
}
