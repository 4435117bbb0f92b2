import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { coverPeriodName } from '#/core/insurance/premium';

const NAMED_BY_PERIOD = [200, 202];

export const planName = ({ InsuranceCompany, InsuranceTime, CustomConfigName }: InsuranceConfig) =>
  NAMED_BY_PERIOD.includes(Number(InsuranceCompany))
    ? coverPeriodName(InsuranceTime)
    : (CustomConfigName ?? '');
