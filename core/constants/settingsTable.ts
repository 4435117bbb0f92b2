/** What each setting means and what it must look like. Plain TypeScript: the build script reads it too. */

interface Form {
  pattern: RegExp;
  description: string;
}

const form = (pattern: RegExp, description: string): Form => ({ pattern, description });

const ORIGIN_SOURCE = 'https://[a-z0-9.-]+(:\\d+)?';
const DOMAIN = form(/^([a-z0-9-]+\.)+[a-z]+$/, 'a domain name');
const ORIGIN = form(new RegExp(`^${ORIGIN_SOURCE}$`), 'https:// and a host, with no path');
const ORIGINS = form(new RegExp(`^${ORIGIN_SOURCE}(,${ORIGIN_SOURCE})*$`), 'https origins joined by commas');
const ADDRESS = form(/^https:\/\/\S+$/, 'an https address');
const HEX_32 = form(/^[0-9a-f]{32}$/, '32 lower-case hexadecimal digits');
const UPPER_GUID = form(/^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$/, 'an upper-case GUID');
const LOWER_GUID = form(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/, 'a lower-case GUID');
const ONE_KEY_ID = form(/^[A-Za-z0-9]{8}$/, '8 letters and digits');
const WORD = form(/^\S+$/, 'a text without spaces');
const TEXT = form(/\S/, 'a text');

const setting = (meaning: string, { pattern, description }: Form) => ({ meaning, pattern, description });

export const SETTINGS_TABLE = {
  EXPO_PUBLIC_DOMAIN: setting("The platform's domain; a service's host is <segment>.<domain>", DOMAIN),
  EXPO_PUBLIC_GATEWAY_URL: setting('The gateway through which the web build reaches every service', ORIGIN),
  EXPO_PUBLIC_WEB_SITE_URL: setting("The platform's web site, also WeChat's universal link", ORIGIN),
  EXPO_PUBLIC_MOBILE_SITE_URL: setting("The platform's mobile web site", ORIGIN),
  EXPO_PUBLIC_TRUSTED_ORIGINS: setting('Further origins whose pages may log the app in', ORIGINS),
  EXPO_PUBLIC_CAPTCHA_ORIGIN: setting('The host of the captcha page /default/txcode2.html', ORIGIN),
  EXPO_PUBLIC_IM_HUB_URL: setting('The IM hub', ORIGIN),
  EXPO_PUBLIC_SERVICE_HUB_URL: setting('The customer-service hub', ORIGIN),
  EXPO_PUBLIC_EMOJI_BASE_URL: setting('The host of the standard emoji pictures', ORIGIN),
  EXPO_PUBLIC_SERVICE_EMOJI_BASE_URL: setting('The host of the customer-service emoji pictures', ORIGIN),
  EXPO_PUBLIC_MESSAGE_DETAILS_HOST: setting(
    'The host of the outside customer-service system, whose message details are pictures',
    DOMAIN,
  ),
  EXPO_PUBLIC_CONTRACT_HOSTS: setting("The e-contract service's live and test host, joined by a comma", WORD),
  EXPO_PUBLIC_ALIPAY_DEV: setting("Alipay's open-API base for development", ADDRESS),
  EXPO_PUBLIC_ALIPAY_RELEASE: setting("Alipay's open-API base for production", ADDRESS),
  EXPO_PUBLIC_ALIPAY_SANDBOX_DEV: setting("The base of Alipay's own development sandbox", ADDRESS),
  EXPO_PUBLIC_ALIPAY_SANDBOX_RELEASE: setting("The base of Alipay's own release sandbox", ADDRESS),

  EXPO_PUBLIC_PUSH_CONFIG_ID: setting("The app's configuration id at the push hub", HEX_32),
  EXPO_PUBLIC_ROBOT_CHAT_APP_ID: setting('The app id of the general customer-service chat', HEX_32),
  EXPO_PUBLIC_GOODS_SERVICE_APP_ID: setting('The app id of the customer-service chat about a goods', HEX_32),
  EXPO_PUBLIC_BEFORE_SALE_BUSINESS_ID: setting('The chat business of pre-sale inquiries', HEX_32),
  EXPO_PUBLIC_ORDER_BUSINESS_ID: setting('The chat business of order chats', UPPER_GUID),
  EXPO_PUBLIC_AFTER_SALE_BUSINESS_ID: setting('The chat business of after-sale chats', HEX_32),
  EXPO_PUBLIC_IM_BUSINESS_ID: setting('The chat business of user-to-user chats', HEX_32),
  EXPO_PUBLIC_CONTACT_FORM_ID: setting('The object id of the contact-details form', LOWER_GUID),
  EXPO_PUBLIC_COMPENSATION_ARTICLE_ID: setting('The help article on permanent compensation', WORD),
  EXPO_PUBLIC_ACTIVITY_PAGE_URL: setting('The activity that some sellers must join to publish', ADDRESS),
  EXPO_PUBLIC_ACCOUNT_CHECK_URL: setting("The outside page that checks a game account's login", ADDRESS),
  EXPO_PUBLIC_ACCOUNT_CHECK_CHANNEL: setting('The client channel that this page is told', WORD),
  EXPO_PUBLIC_WITHDRAWAL_ARTICLE_ID: setting('The help article on what withdrawals cost', WORD),
  EXPO_PUBLIC_DEPOSIT_ARTICLE_ID: setting("The help article on sellers' deposits", WORD),
  EXPO_PUBLIC_SCREENSHOT_ARTICLE_ID: setting("The help article on the platform's free screenshots", WORD),
  EXPO_PUBLIC_SERVICE_HOTLINE: setting(
    'The phone number of customer service',
    form(/^\+?\d[\d-]+$/, 'a phone number of digits and hyphens'),
  ),
  EXPO_PUBLIC_SITE_CONTENT_CLASS: setting(
    "The class of the main content on the mobile web site's article pages",
    form(/^[A-Za-z][\w-]*$/, 'a class name'),
  ),
  EXPO_PUBLIC_ICP_NUMBER: setting("The web site's ICP registration number", TEXT),

  EXPO_PUBLIC_PACKAGE_NAME: setting(
    "The app's Android package name",
    form(/^[a-z]\w*(\.[a-z]\w*)+$/, 'a package name'),
  ),
  EXPO_PUBLIC_UPDATE_URL: setting('Where the phone builds look for updates of their script', ADDRESS),
  EXPO_PUBLIC_WECHAT_APP_ID: setting(
    "The app's id at the WeChat open platform",
    form(/^[a-z]{2}[0-9a-f]{16}$/, 'two letters and 16 hexadecimal digits'),
  ),
  EXPO_PUBLIC_QQ_APP_ID: setting("The app's id at QQ connect", form(/^\d{9}$/, '9 digits')),
  EXPO_PUBLIC_ONE_KEY_ANDROID_APP_ID: setting('The one-key login app id on Android', ONE_KEY_ID),
  EXPO_PUBLIC_ONE_KEY_IOS_APP_ID: setting('The one-key login app id on iOS', ONE_KEY_ID),
  EXPO_PUBLIC_OAID_CERTIFICATE: setting(
    "The OAID SDK's app certificate",
    form(/^-----BEGIN CERTIFICATE-----[\s\S]+-----END CERTIFICATE-----\s*$/, 'a PEM certificate block'),
  ),
  EXPO_PUBLIC_CRASH_DSN: setting(
    'Where crash reports go',
    form(/^https:\/\/[0-9a-f]{32}@[^/\s]+\/\d+$/, 'https://<public key>@<host>/<project number>'),
  ),
  EXPO_PUBLIC_CHANNEL_DEFAULT: setting(
    'The channel mark of an Android build that names no channel',
    form(/^[A-Za-z]{2}\d{4}$/, 'two letters and four digits'),
  ),
  EXPO_PUBLIC_CHANNEL_FALLBACK: setting(
    'The channel mark of an Android build without the channel module',
    form(/^\d{3}$/, 'three digits'),
  ),
  EXPO_PUBLIC_CHANNEL_OTHER: setting(
    'The channel mark on iOS and the web',
    form(/^[A-Za-z0-9]{6}$/, 'six letters and digits'),
  ),
};

export type SettingName = keyof typeof SETTINGS_TABLE;

/** One line for each setting that is missing or malformed. */
export function findSettingFaults(values: Record<string, string | undefined>): string[] {
  return Object.entries(SETTINGS_TABLE).flatMap(([name, { meaning, pattern, description }]) => {
    const value = values[name];
    if (!value) return [`${name} is missing. ${meaning}.`];
    return pattern.test(value) ? [] : [`${name} must be ${description}. ${meaning}.`];
  });
}
