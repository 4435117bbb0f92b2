// These functions show their own failures, unless a comment says otherwise.
import { articlesApi } from '#/core/api/cms/articles';
import { type PromptQuery, promptsApi } from '#/core/api/cms/prompts';
import { sellerApi } from '#/core/api/goods/seller';
import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull } from '#/core/request/outcome';
import { wrapPage } from '#/core/text/wrapPage';

export function protocolKey(name: string) {
  if (name === '交易安全规范') return 'www_mobileproapi_safetips';
  if (name !== '购买须知' && name !== '用户服务协议') return '';
  return device.os === 'ios' ? 'www_iosproapi' : 'www_mobileproapi';
}

/** The first row's `ApollValue` is the address of the agreement's page. */
export const getServiceProtocol = (name: string, options?: CallOptions) =>
  call(publicConfigApi.get, { pubConfigKeys: protocolKey(name) }, options);

export const getPromptInfo = (query: PromptQuery, options?: CallOptions) =>
  call(promptsApi.get, query, options);

/** A notice or a help article; null when there is nothing to show. */
export const getDetailById = (id: string | number) => call(articlesApi.byId, { id }).then(dataOrNull);

/** What a first-time seller is warned of, as HTML. Null if there is nothing to read. */
export async function getReminder(options?: { quiet: true }) {
  const reminder = dataOrNull(await call(sellerApi.reminder, undefined, options));
  if (!reminder?.Title && !reminder?.Content) return null;
  return `${reminder.Title ?? ''}<br/>${reminder.Content ?? ''}`;
}

/** The page that warns a first-time seller of fraud. A refusal is not shown. */
export async function getReminderConfig() {
  const reminder = await getReminder({ quiet: true });
  return reminder && wrapPage(reminder);
}
