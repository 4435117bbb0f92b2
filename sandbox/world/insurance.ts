import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { gameOf } from '#/sandbox/world/catalogue/lookups';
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

/** What every game has. The last two must never be offered. */
export const INSURANCE_PLANS = [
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
