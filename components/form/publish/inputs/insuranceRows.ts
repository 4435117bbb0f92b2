import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { calculateBxFee, coverPeriodName, ratePremium } from '#/core/insurance/premium';
import { plainRemark } from '#/core/insurance/remark';
import { mathRound } from '#/core/money/format';

/** This insurer's configurations have names. Those of other insurers are named by their period. */
const NAMING_INSURER = 201;
const NO_DISCOUNT = 10;

function discountOf(config: InsuranceConfig, price: number) {
  const tenths = Number(config.DiscountRate);
  if (!tenths || tenths === NO_DISCOUNT) return undefined;
  const before = (Number(ratePremium(config, price)) / tenths) * NO_DISCOUNT;
  return { badge: `${Math.ceil(tenths)}折`, before: mathRound(before, 2) };
}

/** How one insurance configuration is shown to a seller at a price. */
export const toInsuranceRow = (config: InsuranceConfig, price: number) => ({
  id: config.ConfigurationId,
  name:
    Number(config.InsuranceCompany) === NAMING_INSURER
      ? (config.CustomConfigName ?? '')
      : coverPeriodName(config.InsuranceTime),
  premium: calculateBxFee(config, price),
  discount: discountOf(config, price),
  remark: plainRemark(config.Remark ?? ''),
});

export type InsuranceRow = ReturnType<typeof toInsuranceRow>;
