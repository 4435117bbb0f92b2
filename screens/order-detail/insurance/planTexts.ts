import { type InsuranceConfig, MAIN_INSURER } from '#/core/api/bx/insurance';
import { calculateBxFee, coverPeriodName, payoutOf, ratePremium } from '#/core/insurance/premium';
import { saveUpNumber } from '#/core/money/format';

const FULL_PRICE = 10;

/** The struck-through price ignores the minimum premium, so it can be lower than the price to pay. */
function discountOf(config: InsuranceConfig, amount: number) {
  const tenths = Number(config.DiscountRate);
  if (tenths === FULL_PRICE || !(tenths > 0)) return undefined;
  return {
    badge: `${Math.ceil(tenths)}折`,
    struckPrice: `¥${saveUpNumber((Number(ratePremium(config, amount)) / tenths) * FULL_PRICE)}`,
  };
}

export function planTexts(config: InsuranceConfig, amount: number) {
  const isMain = Number(config.InsuranceCompany) === MAIN_INSURER;
  return {
    title: isMain ? coverPeriodName(config.InsuranceTime) : (config.CustomConfigName ?? ''),
    premium: calculateBxFee(config, amount),
    discount: discountOf(config, amount),
    promise: isMain ? '若证实被找回、封号等，可赔付' : '若证实被找回，可赔付',
    payout: `¥${payoutOf(config, amount)}`,
  };
}
