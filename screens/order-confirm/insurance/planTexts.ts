import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { coveredAmount, coverPeriodName } from '#/core/insurance/premium';
import { accDiv, accMul } from '#/core/money/arithmetic';
import { mathRound, saveNumber } from '#/core/money/format';

const NAMED_BY_PERIOD = [200, 202];
/** This insurer pays on the whole amount, also above its cap. */
const UNCAPPED_INSURER = 201;

export const planName = ({ InsuranceCompany, InsuranceTime, CustomConfigName }: InsuranceConfig) =>
  NAMED_BY_PERIOD.includes(Number(InsuranceCompany))
    ? coverPeriodName(InsuranceTime)
    : (CustomConfigName ?? '');

export function payoutOf(config: InsuranceConfig, amount: number) {
  const share = (base: number) => accDiv(accMul(config.LossRate, base), 100);
  return Number(config.InsuranceCompany) === UNCAPPED_INSURER
    ? mathRound(share(amount), 2)
    : saveNumber(share(coveredAmount(config, amount)), 2);
}

/** Without the paragraphs' margins and the spans' colours, so that the remark fits its badge. */
export const plainRemark = (remark: string) =>
  remark.replace(/<\/?span\b[^>]*>/gi, '').replace(/<p\b([^>]*)>/gi, (_tag, attributes: string) => {
    const margins = 'margin-top:0;margin-bottom:0';
    const styled = attributes.replace(/(\sstyle\s*=\s*)(["'])(.*?);?\2/i, `$1$2$3;${margins}$2`);
    return styled === attributes ? `<p${attributes} style="${margins}">` : `<p${styled}>`;
  });
