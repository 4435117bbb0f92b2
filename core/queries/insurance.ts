import {
  type InsuranceConfig,
  type InsuranceQuery,
  insuranceApi,
  MAIN_INSURER,
} from '#/core/api/bx/insurance';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, type Outcome } from '#/core/request/outcome';
import { completeImageSources } from '#/core/text/html';
import { wrapPage } from '#/core/text/wrapPage';

/** The configurations that can be bought; null when there is no list. A refusal is not shown. */
export async function getInsuranceConfig(
  query: InsuranceQuery,
  options?: CallOptions,
): Promise<Outcome<InsuranceConfig[] | null>> {
  const answer = await call(insuranceApi.configurations, query, { ...options, quiet: true });
  if (!answer.ok) return answer;
  const offers = answer.data?.List?.filter(({ IsDisable, Rate }) => !IsDisable && Rate > 0);
  return { ok: true, data: offers ?? null };
}

/** The text's pictures are small icons, which must sit in the line. */
const shrinkIcons = (html: string) =>
  completeImageSources(html).replace(/<img\b(?=[^>]*?\ssrc\s*=\s*["']?http)/gi, '<img style="height:14px"');

/** An insurer's explanation or remark as a whole page. */
export const insuranceNoticePage = (html: string) => wrapPage(shrinkIcons(html));

/** The page that explains the insurance to sellers or to buyers; null when there is none. */
export async function getInsuredDesc(text: 'SellerInsuredDesc' | 'BuyerInsuredDesc' = 'SellerInsuredDesc') {
  const answer = dataOrNull(await call(insuranceApi.descriptions));
  const insurer = answer?.List?.find(({ CompanyCode }) => Number(CompanyCode) === MAIN_INSURER);
  return insurer ? insuranceNoticePage(insurer[text] ?? '') : null;
}
