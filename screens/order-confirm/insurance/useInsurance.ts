import { useRef, useState } from 'react';
import { type InsuranceConfig, insuranceApi, type PremiumConfig } from '#/core/api/bx/insurance';
import { NO_INSURANCE } from '#/core/api/order/createOrder';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { calculateBxFee, offeredAt } from '#/core/insurance/premium';
import { useAutoRetry } from '#/core/navigation/useAutoRetry';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { type Failure, hasNoAnswer, type Outcome } from '#/core/request/outcome';
import { useAmountChoice } from '#/screens/order-confirm/amount/useAmountChoice';
import type { Load } from '#/screens/order-confirm/form/checks';

const NOT_ANSWERED = '请选择交易安全险';
const DROPPED = '交易安全险已取消';

interface InsuranceOptions {
  gameId: string | undefined;
  goodsTypeId: string | undefined;
  /** The amount that is insured. When it changes, the buyer's choice is dropped. */
  amount: number;
  /** Keeps the first rule that has loaded. Otherwise it is loaded again as long as it offers no insurance. */
  keepsFirstRule?: boolean;
}

/**
 * Whether an order can be insured, and the buyer's choice. The id in the request, the premium in the total and the
 * card's highlight all come from this choice. Call `decide` once the game is known.
 */
export function useInsurance({ gameId = '', goodsTypeId = '', amount, keepsFirstRule }: InsuranceOptions) {
  /** Unset until `decide` has finished once. `lost` is set if the rule or the plans failed to load. */
  const [decision, setDecision] = useState<{ isOffered: boolean; lost?: Failure }>();
  const isOffered = Boolean(decision?.isOffered);
  const [configs, setConfigs] = useState<InsuranceConfig[]>([]);
  /** A new object each time the order is pressed before the buyer has chosen or declined. */
  const [finding, setFinding] = useState<object>();
  const heldRule = useRef<PremiumConfig>(undefined);
  /** The rule or the plans failed to load, and are not being loaded again yet. */
  const needsRetry = useRef(false);
  const latest = useLatest();
  const isShown = isOffered && offeredAt(configs, amount).length > 0;
  /** `null` if the buyer declined. */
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
    // The same refusal is not shown twice.
    const options = { ...asked, quiet: needsRetry.current };
    needsRetry.current = false;
    const rule = await loadRule(options);
    if (!isCurrent()) return;
    if (!rule.ok) {
      needsRetry.current = true;
      return setDecision((before) => ({ isOffered: Boolean(before?.isOffered), lost: rule }));
    }
    const { Exists, LowestAmount = 0 } = rule.data;
    const offers = Boolean(Exists) && orderAmount >= Number(LowestAmount);
    if (offers || keepsFirstRule) heldRule.current = rule.data;
    const plans = offers && configs.length === 0 ? await getInsuranceList(options) : undefined;
    if (!isCurrent()) return;
    const lost = plans?.ok === false ? plans : undefined;
    needsRetry.current = lost !== undefined;
    setDecision({ isOffered: offers, lost });
  });
  useAutoRetry(
    () => needsRetry.current,
    (options) => decide(amount, options),
    decision?.lost && hasNoAnswer(decision.lost),
  );

  const withdraw = useStableCallback(() => {
    latest.cancel();
    needsRetry.current = false;
    setDecision({ isOffered: false });
  });

  const chosen = answer.choice ?? undefined;
  /** The card is on screen, and the buyer has neither chosen nor declined. */
  const awaitsAnswer = isShown && answer.choice === undefined;
  /** An order waits until it is known whether insurance is offered. It doesn't wait if that failed to load. */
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
    /** If the buyer has neither chosen nor declined, marks the card, scrolls to it and returns the text to toast. */
    complaint() {
      if (!awaitsAnswer) return undefined;
      setFinding({});
      return NOT_ANSWERED;
    },
    finding: awaitsAnswer ? finding : undefined,
    /**
     * `about` is the amount after the press has applied the typed count. The plan may not be offered for that amount.
     */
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
