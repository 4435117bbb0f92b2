import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { accDiv, accMul } from '#/core/money/arithmetic';
import { mathRound, saveNumber, saveUpNumber } from '#/core/money/format';

type Terms = Pick<InsuranceConfig, 'Rate' | 'HighestAmount' | 'LowestPremium'>;

/** The part of the price that the insurance covers. */
const coveredAmount = ({ HighestAmount }: Pick<Terms, 'HighestAmount'>, price: number) =>
  price > HighestAmount ? Number(HighestAmount) : price;

/** The premium by the rate alone, raised to whole cents. */
export const ratePremium = (terms: Terms, price: number) =>
  saveUpNumber((coveredAmount(terms, price) * terms.Rate) / 100);

/** What the insurance costs, with two decimals: the rate's premium, but at least the lowest one. */
export function calculateBxFee(terms: Terms, price: number) {
  const premium = ratePremium(terms, price);
  return Number(premium) < terms.LowestPremium ? saveUpNumber(Number(terms.LowestPremium)) : premium;
}

/** This insurer pays on the whole amount, also above its cap. */
const UNCAPPED_INSURER = 201;

export function payoutOf(config: InsuranceConfig, amount: number) {
  const share = (base: number) => accDiv(accMul(config.LossRate, base), 100);
  return Number(config.InsuranceCompany) === UNCAPPED_INSURER
    ? mathRound(share(amount), 2)
    : saveNumber(share(coveredAmount(config, amount)), 2);
}

/** The configurations that a price qualifies for, in their order. */
export const offeredAt = (configs: readonly InsuranceConfig[], price: number) =>
  configs.filter(({ LowestAmount }) => (LowestAmount ?? 0) <= price);

/** The configurations for goods that are to be sold: none without a price, since there is nothing to insure. */
export const offeredForSale = (configs: readonly InsuranceConfig[], price: string) =>
  Number(price) > 0 ? offeredAt(configs, Number(price)) : [];

const PERMANENT_DAYS = 365;

export const coverPeriodName = (days: number) => (days >= PERMANENT_DAYS ? '永久包赔' : `${days}天服务期`);
