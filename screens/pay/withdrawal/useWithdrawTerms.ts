import { useFocusEffect } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type WithdrawInfo, withdrawApi } from '#/core/api/newpay/withdraw';
import { type WithdrawCard, withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { useAppEvent } from '#/core/events/useAppEvent';
import { createStore, useStore } from '#/core/hooks/createStore';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useNextChance } from '#/core/navigation/useNextChance';
import { isUsableCard } from '#/core/queries/withdrawal';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { isUnheard } from '#/core/request/outcome';
import { isDefaultCard } from '#/screens/pay/cards/isDefaultCard';

interface Known {
  cards?: WithdrawCard[];
  /** The user's pick, which a list that arrives later leaves alone. */
  pickedId?: string;
  info?: WithdrawInfo;
}

/** A card under review shows only where there is no other, since without any the form would ask for one. */
function offered(all: WithdrawCard[] | undefined) {
  const usable = all?.filter(isUsableCard);
  return usable?.length ? usable : all;
}

function termsOf({ cards: all, pickedId, info }: Known) {
  const cards = offered(all);
  return {
    /** Unset until the list has arrived. */
    cards,
    card: cards?.find(({ Id }) => Id === pickedId) ?? cards?.findLast(isDefaultCard) ?? cards?.[0],
    /** What the next two are, the service has said. */
    isInfoKnown: info !== undefined,
    limit: info?.CanDrawMoney ?? undefined,
    freeQuota: info?.FreeWithdraw ?? 0,
  };
}

/**
 * The cards and the limits, asked for on each focus and after each withdrawal. A failure leaves what was known, and they are
 * asked for again at the next chance.
 */
export function useWithdrawTerms() {
  const [known] = useState(() => createStore<Known>({}));
  const terms = termsOf(useStore(known));
  const [isLoading, setLoading] = useState(true);
  const answers = useRef<Promise<unknown>>(undefined);
  const latest = useLatest();
  /** The last answers have not all come, and what was known may be from before a withdrawal. */
  const isOwed = useRef(false);
  const [isLost, setLost] = useState(false);
  const note = (news: Known) => known.set({ ...known.get(), ...news });

  async function loadCards(isCurrent: () => boolean, options?: CallOptions) {
    const answer = await call(withdrawCardsApi.list, undefined, options);
    if (answer.ok && isCurrent()) note({ cards: answer.data ?? [] });
    return answer;
  }

  async function loadInfo(isCurrent: () => boolean, options?: CallOptions) {
    const answer = await call(withdrawApi.info, undefined, options);
    if (answer.ok && isCurrent()) note({ info: answer.data });
    return answer;
  }

  const reload = useStableCallback(async (options?: CallOptions) => {
    const isCurrent = latest.begin();
    if (!options) setLoading(true);
    const loading = Promise.all([loadCards(isCurrent, options), loadInfo(isCurrent, options)]);
    answers.current = loading;
    const found = await loading;
    if (!isCurrent()) return;
    isOwed.current = found.some(({ ok }) => !ok);
    setLost(found.some(isUnheard));
    answers.current = undefined;
    setLoading(false);
  });
  const startAfresh = useStableCallback(() => {
    note({ pickedId: undefined });
    void reload();
  });
  useFocusEffect(startAfresh);
  useAppEvent('BalanceWithdrawn', () => reload());

  const isUnknown = () => !known.get().cards || !known.get().info;
  useNextChance(() => !answers.current && isOwed.current, reload, isLost);

  /** The terms as they are once all has arrived. What has failed is asked for again. */
  async function settle() {
    if (isUnknown()) await (answers.current ?? reload());
    return termsOf(known.get());
  }

  return {
    ...terms,
    isLoading,
    chooseCard: (index: number) => note({ pickedId: offered(known.get().cards)?.[index]?.Id }),
    reload,
    settle,
  };
}
