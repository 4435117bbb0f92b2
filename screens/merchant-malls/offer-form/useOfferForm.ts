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
  /** What a unit costs at the initial price, where the offer says it itself. */
  initialYuan?: string;
  unit: string;
  /** False while the unit only stands in for one that is not known. */
  hasUnit?: boolean;
  /** What else the merchant has chosen about the offer, and whether that is complete. */
  choices?: readonly unknown[];
  isReady?: boolean;
  /** Runs at the press, once the price is settled. False ends it there. */
  mayGoOn?: () => Promise<boolean>;
  /** Runs once the merchant may trade, too. */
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

  /** False when the price had to change, which the merchant must see before it counts. */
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
    /** A press on the chosen state takes the choice back. */
    toggleStatus: (status: OfferStatus) =>
      setTerms((now) => ({ ...now, status: now.status === status ? undefined : status })),
    isReady,
    canSubmit: isReady && !missingTerm(terms, rules),
    submit,
  };
}

export type OfferForm = ReturnType<typeof useOfferForm>;
