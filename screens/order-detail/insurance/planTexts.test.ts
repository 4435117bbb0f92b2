import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { planTexts } from './planTexts';

const PLAN: InsuranceConfig = {
  ConfigurationId: 'bx',
  InsuranceCompany: 200,
  InsuranceTime: 30,
  CustomConfigName: '安心保',
  Rate: 3,
  LossRate: 100,
  HighestAmount: 1000,
  LowestAmount: 0,
  LowestPremium: 10,
  DiscountRate: 8,
};

test.each<[number, Partial<InsuranceConfig>, object]>([
  [
    500,
    {},
    {
      title: '30天服务期',
      premium: '15.00',
      discount: { badge: '8折', struckPrice: '¥18.75' },
      payout: '¥500.00',
    },
  ],
  [2000, {}, { premium: '30.00', payout: '¥1000.00', promise: '若证实被找回、封号等，可赔付' }],
  [2000, { InsuranceCompany: 201, LossRate: 80 }, { payout: '¥1600.00', promise: '若证实被找回，可赔付' }],
  [2000, { InsuranceCompany: 202 }, { title: '安心保', payout: '¥1000.00' }],
  [100, {}, { premium: '10.00', discount: { struckPrice: '¥3.75' } }],
  [123.1, { Rate: 1, LowestPremium: 0, DiscountRate: 8.5 }, { premium: '1.24', discount: { badge: '9折' } }],
  [500, { DiscountRate: 10, InsuranceTime: 365 }, { title: '永久包赔', discount: undefined }],
  [500, { DiscountRate: 0 }, { discount: undefined }],
])('insuring %d with %j', (amount, details, texts) => {
  expect(planTexts({ ...PLAN, ...details }, amount)).toMatchObject(texts);
});
