import { useRef, useState } from 'react';
import { type InsuranceConfig, insuranceApi, type PremiumConfig } from '#/core/api/bx/insurance';
import { NO_INSURANCE } from '#/core/api/order/createOrder';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { calculateBxFee, offeredAt } from '#/core/insurance/premium';
import { useNextChance } from '#/core/navigation/useNextChance';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { type Failure, isUnheard, type Outcome } from '#/core/request/outcome';
import { useAmountChoice } from '#/screens/order-confirm/amount/useAmountChoice';
import type { Load } from '#/screens/order-confirm/form/checks';

const NOT_ANSWERED = '请选择交易安全险';
const DROPPED = '交易安全险已取消';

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
  /** Missing until it has been decided once. `lost` is why the rule or the plans could not be had. */
  const [decision, setDecision] = useState<{ isOffered: boolean; lost?: Failure }>();
  const isOffered = Boolean(decision?.isOffered);
  const [configs, setConfigs] = useState<InsuranceConfig[]>([]);
  /** A new object for each press that lacked an answer. */
  const [finding, setFinding] = useState<object>();
  const heldRule = useRef<PremiumConfig>(undefined);
  /** Something has been lost, and is not being asked for again. */
  const isOwed = useRef(false);
  const latest = useLatest();
  const isShown = isOffered && offeredAt(configs, amount).length > 0;
  /** Null is the buyer's no. */
  const answer = useAmountChoice<InsuranceConfig | null>(
    amount,
    isOffered,
    (config) => config && (isShown ? `${DROPPED}，如需投保请重新选择` : DROPPED),
  );

  const query = { LastId: gameId, GoodsTypeId: goodsTypeId };

  async function loadRule(options: CallOptions): Promise<Outcome<PremiumConfig>> {
    if (heldRule.current) return { ok: true, data: heldRule.current };
    const rules = await call(insuranceApi.premiumRules, [query], options);
    return rules.ok ? { ok: true, data: rules.data?.[0] ?? {} } : rules;
  }

  async function getInsuranceList(options: CallOptions) {
    const loaded = await call(insuranceApi.configurations, query, options);
    if (loaded.ok) setConfigs(loaded.data?.List?.filter(({ IsDisable }) => !IsDisable) ?? []);
    return loaded;
  }

  /** Decides whether insurance is offered for an order of this amount. */
  const decide = useStableCallback(async (orderAmount: number, asked?: CallOptions) => {
    const isCurrent = latest.begin();
    // What has been refused before is not said again.
    const options = { ...asked, quiet: isOwed.current };
    isOwed.current = false;
    const rule = await loadRule(options);
    if (!isCurrent()) return;
    if (!rule.ok) {
      isOwed.current = true;
      return setDecision((before) => ({ isOffered: Boolean(before?.isOffered), lost: rule }));
    }
    const { Exists, LowestAmount = 0 } = rule.data;
    const offers = Boolean(Exists) && orderAmount >= Number(LowestAmount);
    if (offers || keepsFirstRule) heldRule.current = rule.data;
    const plans = offers && configs.length === 0 ? await getInsuranceList(options) : undefined;
    if (!isCurrent()) return;
    const lost = plans?.ok === false ? plans : undefined;
    isOwed.current = lost !== undefined;
    setDecision({ isOffered: offers, lost });
  });
  useNextChance(
    () => isOwed.current,
    (options) => decide(amount, options),
    decision?.lost && isUnheard(decision.lost),
  );

  const withdraw = useStableCallback(() => {
    latest.cancel();
    isOwed.current = false;
    setDecision({ isOffered: false });
  });

  const chosen = answer.choice ?? undefined;
  /** The card is on screen, and the buyer has neither chosen nor declined. */
  const awaitsAnswer = isShown && answer.choice === undefined;
  /** An order waits for the question, but not for one that could not be had. */
  const load: Load = {
    status: decision === undefined ? 'loading' : 'ready',
    isEnabled: gameId !== '',
    reload: () => {},
  };
  return {
    amount,
    isOffered,
    configs,
    chosen,
    isDeclined: answer.choice === null,
    InsuranceId: chosen?.ConfigurationId ?? NO_INSURANCE,
    premium: chosen ? Number(calculateBxFee(chosen, amount)) : 0,
    /** Where the buyer must answer: what to toast while they have not, which marks the card and brings it into view. */
    complaint() {
      if (!awaitsAnswer) return undefined;
      setFinding({});
      return NOT_ANSWERED;
    },
    finding: awaitsAnswer ? finding : undefined,
    /** `about` is the amount that the press has settled, which may be none for this plan. */
    choose(config: InsuranceConfig | null, about = amount) {
      if (!config || offeredAt([config], about).length > 0) answer.make(config, about);
    },
    drop: answer.drop,
    load,
    decide,
    /** Hides the card, for goods that cannot be insured. */
    withdraw,
  };
}

export type Insurance = ReturnType<typeof useInsurance>;
