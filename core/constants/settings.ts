// Write every name out whole, since the bundler replaces each `process.env.EXPO_PUBLIC_*` with its value. The build has
// checked them against `settingsTable.ts`.

const list = (joined = '') => joined.split(',').filter(Boolean);

export const platformDomain = process.env.EXPO_PUBLIC_DOMAIN ?? '';
export const gatewayUrl = process.env.EXPO_PUBLIC_GATEWAY_URL ?? '';
export const webSiteUrl = process.env.EXPO_PUBLIC_WEB_SITE_URL ?? '';
export const mobileSiteUrl = process.env.EXPO_PUBLIC_MOBILE_SITE_URL ?? '';
export const SHARE_URL = `${mobileSiteUrl}/#/`;
export const giftHtml = `${SHARE_URL}gift_shop`;
export const bindResultUrl = `${SHARE_URL}bind_result`;
/** The origins of the platform's own pages. */
export const trustedOrigins = [mobileSiteUrl, ...list(process.env.EXPO_PUBLIC_TRUSTED_ORIGINS)];
export const captchaPageUrl = `${process.env.EXPO_PUBLIC_CAPTCHA_ORIGIN}/default/txcode2.html`;
export const imHubUrl = process.env.EXPO_PUBLIC_IM_HUB_URL ?? '';
export const serviceHubUrl = process.env.EXPO_PUBLIC_SERVICE_HUB_URL ?? '';
export const emojiBaseUrl = process.env.EXPO_PUBLIC_EMOJI_BASE_URL ?? '';
export const serviceEmojiBaseUrl = process.env.EXPO_PUBLIC_SERVICE_EMOJI_BASE_URL ?? '';
export const messageDetailsHost = process.env.EXPO_PUBLIC_MESSAGE_DETAILS_HOST ?? '';
export const contractHosts = list(process.env.EXPO_PUBLIC_CONTRACT_HOSTS);

export const AliPayDev = process.env.EXPO_PUBLIC_ALIPAY_DEV ?? '';
export const AliPayRelease = process.env.EXPO_PUBLIC_ALIPAY_RELEASE ?? '';
export const AliPaySandboxDev = process.env.EXPO_PUBLIC_ALIPAY_SANDBOX_DEV ?? '';
export const AliPaySandboxRelease = process.env.EXPO_PUBLIC_ALIPAY_SANDBOX_RELEASE ?? '';
/** A prefix: the Alipay app opens the URI-encoded address after it in its own browser. */
export const AliPayLink = 'alipays://platformapi/startapp?appId=20000067&url=';
/** What `src="//` becomes in HTML that the app shows. */
export const ReplaceH5ImgSrc = 'src="https://';

export const pushConfigId = process.env.EXPO_PUBLIC_PUSH_CONFIG_ID ?? '';
export const RobotChatAppID = process.env.EXPO_PUBLIC_ROBOT_CHAT_APP_ID ?? '';
export const GoodsDetailServiceAppID = process.env.EXPO_PUBLIC_GOODS_SERVICE_APP_ID ?? '';
export const BeforeSaleBusinessID = process.env.EXPO_PUBLIC_BEFORE_SALE_BUSINESS_ID ?? '';
export const OrderBusinessID = process.env.EXPO_PUBLIC_ORDER_BUSINESS_ID ?? '';
export const AfterSaleBusinessID = process.env.EXPO_PUBLIC_AFTER_SALE_BUSINESS_ID ?? '';
export const IMBusinessID = process.env.EXPO_PUBLIC_IM_BUSINESS_ID ?? '';
export const ContactFormId = process.env.EXPO_PUBLIC_CONTACT_FORM_ID ?? '';
export const PermanentCompensationArticleId = process.env.EXPO_PUBLIC_COMPENSATION_ARTICLE_ID ?? '';
export const activityPageUrl = process.env.EXPO_PUBLIC_ACTIVITY_PAGE_URL ?? '';
/** The external page that checks the login of a game account, and the client channel that it is told. */
export const accountCheckUrl = process.env.EXPO_PUBLIC_ACCOUNT_CHECK_URL ?? '';
export const accountCheckChannel = process.env.EXPO_PUBLIC_ACCOUNT_CHECK_CHANNEL ?? '';
export const WithdrawalArticleId = process.env.EXPO_PUBLIC_WITHDRAWAL_ARTICLE_ID ?? '';
export const DepositArticleId = process.env.EXPO_PUBLIC_DEPOSIT_ARTICLE_ID ?? '';
export const ScreenshotArticleId = process.env.EXPO_PUBLIC_SCREENSHOT_ARTICLE_ID ?? '';
export const serviceHotline = process.env.EXPO_PUBLIC_SERVICE_HOTLINE ?? '';
export const siteContentClass = process.env.EXPO_PUBLIC_SITE_CONTENT_CLASS ?? '';
export const icpNumber = process.env.EXPO_PUBLIC_ICP_NUMBER ?? '';

export const packageName = process.env.EXPO_PUBLIC_PACKAGE_NAME ?? '';
export const WechatAppID = process.env.EXPO_PUBLIC_WECHAT_APP_ID ?? '';
export const QQAppID = process.env.EXPO_PUBLIC_QQ_APP_ID ?? '';
export const oneKeyAppIds = {
  android: process.env.EXPO_PUBLIC_ONE_KEY_ANDROID_APP_ID ?? '',
  ios: process.env.EXPO_PUBLIC_ONE_KEY_IOS_APP_ID ?? '',
};
export const oaidCertificate = process.env.EXPO_PUBLIC_OAID_CERTIFICATE ?? '';
export const crashDsn = process.env.EXPO_PUBLIC_CRASH_DSN ?? '';
export const channelMarks = {
  unnamed: process.env.EXPO_PUBLIC_CHANNEL_DEFAULT ?? '',
  noModule: process.env.EXPO_PUBLIC_CHANNEL_FALLBACK ?? '',
  otherPlatforms: process.env.EXPO_PUBLIC_CHANNEL_OTHER ?? '',
};
