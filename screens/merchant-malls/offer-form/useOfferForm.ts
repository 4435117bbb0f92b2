import { useState } from 'react';
import type { OfferStatus } from '#/core/api/goods/merchantOffers';
import type { MerchantType } from '#/core/api/merchant/merchantInfo';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { mayTrade } from '#/screens/merchant-malls/offers/mayTrade';
import { useStillEntered } from '#/screens/merchant-malls/parts/useStillEntered';
import {
  cleanPrice,
  cleanQuantity,
  missingTerm,
  type OfferTerms,
  settledPrice,
  type TermRules,
  yuanPerUnit,
} from './terms';

interface OfferFormSetup {
  rules: TermRules;
  merchant: MerchantType;
  initial: OfferTerms;
  /** The initial price of one unit, in yuan, if the offer states it. */
  initialYuan?: string;
  unit: string;
  /** False while `unit` is only a stand-in for an unknown one. */
  hasUnit?: boolean;
  /** What else the merchant has chosen about the offer, and whether that is complete. */
  choices?: readonly unknown[];
  isReady?: boolean;
  /** Runs on submit, once the price is settled. False cancels the submission. */
  mayGoOn?: () => Promise<boolean>;
  /** Runs last, if the merchant may trade. */
  save: (terms: OfferTerms) => Promise<unknown>;
}

/** The terms of one offer while its merchant enters them. */
export function useOfferForm({
  rules,
  merchant,
  initial,
  initialYuan,
  unit,
  hasUnit = true,
  choices = [],
  isReady = true,
  mayGoOn = async () => true,
  save,
}: OfferFormSetup) {
  const [terms, setTerms] = useState(initial);
  const set = (change: Partial<OfferTerms>) => setTerms((now) => ({ ...now, ...change }));
  const yuan = initialYuan && terms.price === initial.price ? initialYuan : yuanPerUnit(terms.price);

  /** False if the price was corrected: the merchant must see it before it is sent. */
  function settlePrice() {
    const price = settledPrice(terms.price, initial.price, rules);
    if (price === terms.price) return true;
    set({ price });
    return false;
  }

  const isStillEntered = useStillEntered(terms, ...choices);
  const [isUntouched] = useState(() => isStillEntered);
  useHoldsDraft(() => !isUntouched());
  const submit = useSubmitLock(async () => {
    if (!settlePrice() || !(await mayGoOn()) || !(await mayTrade(merchant))) return;
    if (isStillEntered()) await save(terms);
  });

  return {
    rules,
    terms,
    unit,
    conversion: hasUnit || terms.price !== '' ? `1${unit}=${yuan}元` : '',
    setQuantity: ({ name, isUnlimited }: TermRules['quantities'][number], typed: string) =>
      set({ [name]: cleanQuantity(typed, isUnlimited) }),
    setPrice: (typed: string) => set({ price: cleanPrice(typed, rules) }),
    settlePrice,
    /** Pressing the chosen state again clears the choice. */
    toggleStatus: (status: OfferStatus) =>
      setTerms((now) => ({ ...now, status: now.status === status ? undefined : status })),
    isReady,
    canSubmit: isReady && !missingTerm(terms, rules),
    submit,
  };
}

export type OfferForm = ReturnType<typeof useOfferForm>;
