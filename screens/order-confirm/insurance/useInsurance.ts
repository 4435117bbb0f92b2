import { useRef, useState } from 'react';
import { type InsuranceConfig, insuranceApi, type PremiumConfig } from '#/core/api/bx/insurance';
import { NO_INSURANCE } from '#/core/api/order/createOrder';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { calculateBxFee, offeredAt } from '#/core/insurance/premium';
import { call } from '#/core/request/call';

const NOT_ANSWERED = '请选择交易安全险';

interface InsuranceOptions {
  gameId: string | undefined;
  goodsTypeId: string | undefined;
  /** What premiums are taken on. When it changes, the choice goes. */
  amount: number;
  /** Otherwise a rule that has not offered insurance is asked for again. */
  keepsFirstRule?: boolean;
}

/**
 * Whether an order can be insured, and what the buyer chose. The id that is sent, the premium in the total
 * and the card's highlight all follow from that one choice. Call `decide` once the game is known.
 */
export function useInsurance({ gameId = '', goodsTypeId = '', amount, keepsFirstRule }: InsuranceOptions) {
  const [isOffered, setOffered] = useState(false);
  const [configs, setConfigs] = useState<InsuranceConfig[]>([]);
  /** A null `config` is the buyer's no. */
  const [answer, setAnswer] = useState<{ config: InsuranceConfig | null; amount: number }>();
  /** A new object for each press that lacked an answer. */
  const [finding, setFinding] = useState<object>();
  const heldRule = useRef<PremiumConfig>(undefined);
  const latest = useLatest();
  if (answer && (answer.amount !== amount || !isOffered)) setAnswer(undefined);

  const query = { LastId: gameId, GoodsTypeId: goodsTypeId };

  async function loadRule() {
    const rules = await call(insuranceApi.premiumRules, [query]);
    return rules.ok ? (rules.data?.[0] ?? {}) : undefined;
  }

  async function getInsuranceList() {
    const loaded = await call(insuranceApi.configurations, query);
    if (loaded.ok) setConfigs(loaded.data?.List?.filter(({ IsDisable }) => !IsDisable) ?? []);
  }

  /** Decides whether insurance is offered for an order of this amount. */
  const decide = useStableCallback(async (orderAmount: number) => {
    const isCurrent = latest.begin();
    const rule = heldRule.current ?? (await loadRule());
    if (!rule || !isCurrent()) return;
    const offers = Boolean(rule.Exists) && orderAmount >= Number(rule.LowestAmount ?? 0);
    if (offers || keepsFirstRule) heldRule.current = rule;
    setOffered(offers);
    if (offers && configs.length === 0) await getInsuranceList();
  });

  const withdraw = useStableCallback(() => {
    latest.cancel();
    setOffered(false);
  });

  const chosen = answer?.config ?? undefined;
  /** The card is on screen, and the buyer has neither chosen nor declined. */
  const awaitsAnswer = isOffered && !answer && offeredAt(configs, amount).length > 0;
  return {
    amount,
    isOffered,
    configs,
    chosen,
    isDeclined: answer?.config === null,
    InsuranceId: chosen?.ConfigurationId ?? NO_INSURANCE,
    premium: chosen ? Number(calculateBxFee(chosen, amount)) : 0,
    /** Where the buyer must answer: what to toast while they have not, which marks the card and brings it into view. */
    complaint() {
      if (!awaitsAnswer) return undefined;
      setFinding({});
      return NOT_ANSWERED;
    },
    finding: awaitsAnswer ? finding : undefined,
    choose: (config: InsuranceConfig | null) => setAnswer({ config, amount }),
    drop: () => setAnswer(undefined),
    decide,
    /** Hides the card, for goods that cannot be insured. */
    withdraw,
  };
}

export type Insurance = ReturnType<typeof useInsurance>;
