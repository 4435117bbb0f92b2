import Big from 'big.js';
import type { InsuranceConfig, PremiumConfig } from '#/core/api/bx/insurance';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { NO_INSURANCE } from '#/core/api/order/createOrder';
import { NOT_INSURED } from '#/core/api/order/orders';
import { refuse } from '#/sandbox/gateway/refusal';
import { gameOf, goodsTypesOf } from '#/sandbox/world/catalogue/lookups';
import { FULL_FORMS_GAME } from '#/sandbox/world/forms/forms';

const plan = (ConfigurationId: string, details: Partial<InsuranceConfig>): InsuranceConfig => ({
  ConfigurationId,
  InsuranceCompany: 200,
  InsuranceTime: 30,
  CustomConfigName: '',
  Rate: 5,
  LossRate: 100,
  HighestAmount: 20_000,
  LowestAmount: 10,
  LowestPremium: 2,
  DiscountRate: 10,
  Remark: '',
  IsDisable: false,
  ...details,
});

/** The plans of every game. The app must never offer the last two. */
const INSURANCE_PLANS = [
  plan('bx-30', { Remark: '<p>30天内账号被找回，按成交价赔付</p>' }),
  plan('bx-90', { InsuranceTime: 90, Rate: 8, DiscountRate: 9 }),
  plan('bx-forever', {
    InsuranceTime: 365,
    Rate: 12,
    LowestAmount: 100,
    Remark: '<p>不限时间，找回即赔</p>',
  }),
  plan('bx-withdrawn', { InsuranceTime: 15, Rate: 3, IsDisable: true }),
  plan('bx-unpriced', { InsuranceCompany: 201, CustomConfigName: '体验保障', Rate: 0 }),
];

const OTHER_INSURERS = [
  plan('bx-capped', {
    InsuranceCompany: 201,
    CustomConfigName: '安心保',
    Rate: 1.5,
    HighestAmount: 500,
    DiscountRate: 8,
  }),
  plan('bx-floored', {
    InsuranceCompany: 202,
    CustomConfigName: '轻量保',
    InsuranceTime: 7,
    Rate: 1,
    LowestPremium: 5,
    LossRate: 80,
  }),
  plan('bx-premium', {
    InsuranceCompany: 202,
    CustomConfigName: '大额保',
    InsuranceTime: 180,
    LowestAmount: 5000,
  }),
];

/** The game with the full forms is also covered by the other insurers. */
export const insurancePlansOf = (lastId: string | undefined) =>
  gameOf(lastId) === FULL_FORMS_GAME ? [...INSURANCE_PLANS, ...OTHER_INSURERS] : INSURANCE_PLANS;

/** Everything but coupons can be insured. */
export const premiumRuleOf = (goodsTypeId: string | undefined): PremiumConfig => ({
  Exists: goodsTypesOf(goodsTypeId)[0]?.Property !== GoodsTypeProperty.Coupons,
  LowestAmount: 20,
});

export const INSURANCE = '交易安全险';

/** The order's field that tells whether it is insured. */
export const insuredFor = (premium: number) => ({ BuyInsuranceType: premium > 0 ? 1 : NOT_INSURED });

/** The premium for an order's `InsuranceId` at this amount. */
export function premiumOf(lastId: string, insuranceId: string | undefined, amount: number) {
  if (!insuranceId || insuranceId === NO_INSURANCE) return 0;
  const chosen = insurancePlansOf(lastId).find(({ ConfigurationId }) => ConfigurationId === insuranceId);
  if (!chosen || chosen.IsDisable || amount < chosen.LowestAmount) return refuse('所选交易安全险不可用');
  const byRate = Big(Math.min(amount, chosen.HighestAmount)).times(chosen.Rate).div(100);
  return Math.max(byRate.round(4).round(2, Big.roundUp).toNumber(), chosen.LowestPremium);
}
