import { type InsuranceQuery, insuranceApi } from '#/core/api/bx/insurance';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { completeImageSources } from '#/core/text/html';
import { wrapPage } from '#/core/text/wrapPage';

/** The insurer whose explanation sellers are shown. */
const MAIN_INSURER = 200;

/** The configurations that can be bought; null when there is no list. A refusal is not shown. */
export async function getInsuranceConfig(query: InsuranceQuery) {
  const answer = dataOrNull(await call(insuranceApi.configurations, query, { quiet: true }));
  return answer?.List?.filter(({ IsDisable, Rate }) => !IsDisable && Rate > 0) ?? null;
}

/** The text's pictures are small icons, which must sit in the line. */
const shrinkIcons = (html: string) =>
  completeImageSources(html).replace(/<img\b(?=[^>]*?\ssrc\s*=\s*["']?http)/gi, '<img style="height:14px"');

/** The page that explains the insurance to a seller; null when there is none. */
export async function getInsuredDesc() {
  const answer = dataOrNull(await call(insuranceApi.descriptions));
  const insurer = answer?.List?.find(({ CompanyCode }) => Number(CompanyCode) === MAIN_INSURER);
  return insurer ? wrapPage(shrinkIcons(insurer.SellerInsuredDesc ?? '')) : null;
}
