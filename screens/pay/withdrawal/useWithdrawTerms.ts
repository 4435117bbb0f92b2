import { useState } from 'react';
import { type WithdrawInfo, withdrawApi } from '#/core/api/newpay/withdraw';
import { type WithdrawCard, withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { useOnFront } from '#/core/navigation/useOnFront';
import { isUsableCard } from '#/core/queries/withdrawal';
import { call } from '#/core/request/call';
import { isDefaultCard } from '#/screens/pay/cards/isDefaultCard';

/** Offers cards under review only if no card is usable. Without any card, the form would ask the user to add one. */
function offered(all: WithdrawCard[] | undefined) {
  const usable = all?.filter(isUsableCard);
  return usable?.length ? usable : all;
}

/** What has not loaded is `undefined`. */
function termsOf(all: WithdrawCard[] | undefined, info: WithdrawInfo | undefined, pickedId?: string) {
  const cards = offered(all);
  return {
    cards,
    card: cards?.find(({ Id }) => Id === pickedId) ?? cards?.findLast(isDefaultCard) ?? cards?.[0],
    limit: info && (info.CanDrawMoney ?? 0),
    freeQuota: info && (info.FreeWithdraw ?? 0),
  };
}

/** Loads the data if it is missing. The user is told of a failure. */
async function dataOf<Data>({ data, reload }: Pick<ReturnType<typeof useLoad<Data>>, 'data' | 'reload'>) {
  if (data !== undefined) return data;
  const answer = await reload();
  return answer?.ok ? answer.data : undefined;
}

/** The cards and the limits, loaded on each return to the form and after each withdrawal. */
export function useWithdrawTerms() {
  const list = useLoad(async (options) => {
    const answer = await call(withdrawCardsApi.list, undefined, options);
    // For a user without any cards, the service may answer `null`.
    return answer.ok ? { ...answer, data: answer.data ?? [] } : answer;
  });
  const info = useLoad((options) => call(withdrawApi.info, undefined, options));
  const [pickedId, pick] = useState<string>();
  const terms = termsOf(list.data, info.data, pickedId);

  function reload() {
    void list.reload();
    void info.reload();
  }
  useAppEvent('BalanceWithdrawn', reload);
  useOnFront((returned) => {
    if (returned === 'app') return;
    pick(undefined);
    reload();
  });

  return {
    ...terms,
    isLoading: list.status === 'loading',
    chooseCard: (index: number) => pick(terms.cards?.[index]?.Id),
    reload,
    /** Call on a press. Returns the terms once everything missing has been loaded. */
    async settle() {
      const [cards, limits] = await Promise.all([dataOf(list), dataOf(info)]);
      return termsOf(cards, limits, pickedId);
    },
  };
}
