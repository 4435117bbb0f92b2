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
  const [cardIndex, chooseCard] = useState(0);
  const [info, setInfo] = useState<WithdrawInfo>();
  const latest = useLatest();

  async function loadCards(isCurrent: () => boolean) {
    const answer = await call(withdrawCardsApi.list);
    if (!answer.ok || !isCurrent()) return;
    const listed = answer.data ?? [];
    setCards(listed);
    chooseCard(Math.max(listed.findLastIndex(isDefaultCard), 0));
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
  useFocusEffect(reload);

  return {
    /** Unset until the list has arrived. */
    cards,
    card: cards?.[cardIndex],
    limit: info?.CanDrawMoney ?? undefined,
    freeQuota: info?.FreeWithdraw ?? 0,
    chooseCard,
    reload,
  };
}
