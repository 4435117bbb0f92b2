import type { InsuranceConfig } from '#/core/api/bx/insurance';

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

/** The same for every game. The last two must never be offered. */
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
