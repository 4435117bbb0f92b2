import { useRef, useState } from 'react';
import type { DraftStore } from '#/components/form/publish/draftStore';
import { usePublishing } from '#/components/form/publish/submit/usePublishing';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { AccountStepRequest, WizardParams } from '#/core/navigation/params/accountPublish';
import { useOnFront } from '#/core/navigation/useOnFront';
import { getInsuranceConfig } from '#/core/queries/insurance';
import { getUserCardList } from '#/core/queries/withdrawal';
import type { CallOptions } from '#/core/request/FetchManager';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { closeEarlierSteps } from '#/screens/account-publish/wizard/closeEarlierSteps';
import { useEntered } from '#/screens/account-publish/wizard/entered';
import { complaintAbout, completeRequest, NOT_INSURED, tradeDraft } from './terms';
import { useAuthorisation } from './useAuthorisation';
import { useGoodsCard } from './useGoodsCard';

/** Starts with the terms that the seller has set before going back, if any. */
function startDraft(draft: DraftStore, step: WizardParams<AccountStepRequest>) {
  const { isStarted, draft: former } = draft.state();
  draft.start(tradeDraft(step, isStarted ? former : undefined));
  return draft;
}

/** State of the wizard's last step, and how it publishes. Its rows take it as their `form`. */
export function useTradeStep(step: WizardParams<AccountStepRequest>) {
  const { info } = step;
  const { gameId, goodsTypeId, isEdit = false } = info;
  const { terms } = useEntered(info);
  const [draft] = useState(() => startDraft(terms, step));
  const isMounted = useIsMounted();
  const authorisation = useAuthorisation(step);
  /** A new object for each press without an insurance, so that the insurance row scrolls into view again. */
  const [insuranceFinding, setInsuranceFinding] = useState<object>();

  // Neither load toasts a refusal: the step shows that the cards are missing, and can do without the insurance.
  const cardsAnswer = useRef<Promise<unknown>>(undefined);
  const cards = useLoad((options) => {
    const answer = getUserCardList({ ...options, quiet: true });
    cardsAnswer.current = answer;
    return answer;
  });
  async function loadOffers(options: CallOptions) {
    // The insurance loads after the cards, even if these have failed.
    await cardsAnswer.current;
    return getInsuranceConfig({ LastId: gameId, GoodsTypeId: goodsTypeId, ObjectId: gameId }, options);
  }
  const offersAnswer = useRef<ReturnType<typeof loadOffers>>(undefined);
  const insurance = useLoad((options) => {
    const answer = loadOffers(options);
    offersAnswer.current = answer;
    return answer;
  });
  function reload() {
    void cards.reload();
    void insurance.reload();
  }
  useAppEvent('RefreshBankCardList', reload);
  // Cards may have been removed on the screen that the seller returns from.
  useOnFront((returned) => returned === 'screen' && reload());

  const toCheckedRequest = useStableCallback(async () => {
    // Wait for late offers: the seller must choose one if there are any.
    const answer = await offersAnswer.current;
    const offers = answer?.ok ? answer.data : insurance.data;
    const complaint = complaintAbout(draft.get(), offers ?? [], info.editShop);
    ToastUtil.showText(complaint);
    if (complaint === NOT_INSURED) setInsuranceFinding({});
    // Authorising takes minutes, so the goods are published even if the seller has opened another screen meanwhile.
    if (complaint || !(await authorisation.isAuthorised()) || !isMounted()) return undefined;
    return completeRequest(step, {
      draft: draft.get(),
      cards: cards.data ?? [],
      insurance: offers,
      authorizeId: authorisation.authorizeId(),
    });
  });

  const { submit, isPublished } = usePublishing({
    params: info,
    toCheckedRequest,
    toastsPlainFreeze: true,
    isEdit,
    isCoins: info.goodsTypeProperty === GoodsTypeProperty.Coins,
    stays: true,
    closeEarlierSteps,
    tellChat: useGoodsCard(step),
  });

  return {
    /** Ready once the cards have loaded, as the money may go to one of them. */
    status: cards.status,
    retry: reload,
    draft,
    params: info,
    shop: info.publishShop,
    stored: info.editShop,
    cards: cards.data ?? [],
    insurance: insurance.data ?? [],
    insuranceFinding,
    submit,
    isPublished,
  };
}

export type TradeStep = ReturnType<typeof useTradeStep>;
