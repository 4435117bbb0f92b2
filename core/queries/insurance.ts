import { type InsuranceQuery, insuranceApi, MAIN_INSURER } from '#/core/api/bx/insurance';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { completeImageSources } from '#/core/text/html';
import { wrapPage } from '#/core/text/wrapPage';

/** The configurations that can be bought; null when there is no list. A refusal is not shown. */
export async function getInsuranceConfig(query: InsuranceQuery) {
  const answer = dataOrNull(await call(insuranceApi.configurations, query, { quiet: true }));
  return answer?.List?.filter(({ IsDisable, Rate }) => !IsDisable && Rate > 0) ?? null;
}

/** The text's pictures are small icons, which must sit in the line. */
const shrinkIcons = (html: string) =>
  completeImageSources(html).replace(/<img\b(?=[^>]*?\ssrc\s*=\s*["']?http)/gi, '<img style="height:14px"');

/** An insurer's explanation or remark as a whole page. */
export const insuranceNoticePage = (html: string) => wrapPage(shrinkIcons(html));

/** The page that explains the insurance to one side of a trade; null when there is none. */
export async function getInsuredDesc(text: 'SellerInsuredDesc' | 'BuyerInsuredDesc' = 'SellerInsuredDesc') {
  const answer = dataOrNull(await call(insuranceApi.descriptions));
  const insurer = answer?.List?.find(({ CompanyCode }) => Number(CompanyCode) === MAIN_INSURER);
  return insurer ? insuranceNoticePage(insurer[text] ?? '') : null;
}
