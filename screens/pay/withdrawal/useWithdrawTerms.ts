import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { type WithdrawInfo, withdrawApi } from '#/core/api/newpay/withdraw';
import { type WithdrawCard, withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { call } from '#/core/request/call';
import { isDefaultCard } from '#/screens/pay/cards/isDefaultCard';

/** The cards and the limits, asked for on each focus. A failure leaves what was known. */
export function useWithdrawTerms() {
  const [cards, setCards] = useState<WithdrawCard[]>();
  /** The user's pick, which a list that arrives later leaves alone. */
  const [pickedId, setPickedId] = useState<string>();
  const [info, setInfo] = useState<WithdrawInfo>();
  const latest = useLatest();

  async function loadCards(isCurrent: () => boolean) {
    const answer = await call(withdrawCardsApi.list);
    if (answer.ok && isCurrent()) setCards(answer.data ?? []);
  }

  async function loadInfo(isCurrent: () => boolean) {
    const answer = await call(withdrawApi.info);
    if (answer.ok && isCurrent()) setInfo(answer.data);
  }

  const reload = useStableCallback(() => {
    const isCurrent = latest.begin();
    loadCards(isCurrent);
    loadInfo(isCurrent);
  });
  const startAfresh = useStableCallback(() => {
    setPickedId(undefined);
    reload();
  });
  useFocusEffect(startAfresh);

  return {
    /** Unset until the list has arrived. */
    cards,
    card: cards?.find(({ Id }) => Id === pickedId) ?? cards?.findLast(isDefaultCard) ?? cards?.[0],
    limit: info?.CanDrawMoney ?? undefined,
    freeQuota: info?.FreeWithdraw ?? 0,
    chooseCard: (index: number) => setPickedId(cards?.[index]?.Id),
    reload,
  };
}
