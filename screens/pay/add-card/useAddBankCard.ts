import { useState } from 'react';
import { citicApi } from '#/core/api/newpay/citic';
import { ADD_CARD_TOKEN_EXPIRED, type WithdrawCard, withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { RealNameState } from '#/core/api/newuser/codes';
import { realNameApi } from '#/core/api/newuser/realName';
import { appEvents } from '#/core/events/appEvents';
import { useLoad } from '#/core/hooks/useLoad';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { goToRealName } from '#/core/navigation/gates';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { realNameStateOrNone } from '#/core/queries/gates';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { toastFailure, toastSoon } from '#/core/request/failures';
import type { Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { openCardList, useAddCardPress } from '#/screens/pay/withdraw-cards/addCardFlow';
import {
  blankForm,
  type CardForm,
  type CardKind,
  checkNextBtnEnable,
  formComplaint,
  splitChannels,
} from './cardForm';

/** Sent while the bank list names no Alipay channel. */
const USUAL_ALIPAY_ID = '12';

/** The user's verified name, in which the card must be held. Sends a user without one to real-name verification. */
function useHolderName() {
  const { data } = useLoad(async (options, isCurrent) => {
    const record = await call(realNameApi.certificateStatus, undefined, options);
    if (!record.ok) return record;
    const state = realNameStateOrNone(record.data);
    if (state === RealNameState.Verified) return { ok: true, data: record.data.RealName };
    if (isCurrent()) goToRealName(state);
    return { ok: true, data: undefined };
  });
  return data ?? '';
}

/** The service masks the middle of a number. */
function isNumberOf({ CardNumber }: WithdrawCard, account: string) {
  const [start = '', ...rest] = CardNumber.split(/\*+/);
  const end = rest.at(-1);
  return end === undefined ? account === start : account.startsWith(start) && account.endsWith(end);
}

async function getCards(options?: CallOptions): Promise<Outcome<WithdrawCard[]>> {
  const cards = await call(withdrawCardsApi.list, undefined, { ...options, quiet: true });
  // For a user without any cards, the service may answer `null`.
  return cards.ok ? { ...cards, data: cards.data ?? [] } : cards;
}

const checkIsBindCitic = (options: CallOptions) =>
  call(citicApi.isBound, undefined, { ...options, quiet: true });
const getBankList = (options: CallOptions) => call(withdrawCardsApi.banks, undefined, options);

/** Whether bank cards can be added, or only Alipay accounts. Also the banks and the Alipay channel. */
function useChannels() {
  const binding = useLoad(checkIsBindCitic);
  // After a refusal, only Alipay is offered, as if the user were bound. Without any answer, the banks are not loaded.
  const isAnswered = binding.status === 'ready' || binding.failure?.kind === 'refusal';
  const channels = useLoad(getBankList, { enabled: isAnswered });

  const mayAddBankCard = binding.status === 'ready' && !binding.data;
  const kinds: CardKind[] = mayAddBankCard ? ['银行卡', '支付宝'] : ['支付宝'];
  return { kinds, ...splitChannels(channels.data ?? []) };
}

export function useAddBankCard(token: string) {
  const holder = useHolderName();
  const { kinds, banks, alipay } = useChannels();
  const [form, setForm] = useState(blankForm('支付宝'));
  const [bankIndex, chooseBank] = useState(0);
  const bank = banks[bankIndex];
  // Compare with the earlier cards. One may have the same number, such as a card that has not passed its review.
  const former = useLoad(getCards);

  async function findAdded({ account }: CardForm): Promise<Outcome<undefined> | undefined> {
    const known = former.data?.map(({ Id }) => Id);
    const cards = await getCards();
    if (!cards.ok) return cards;
    const added = cards.data.find((card) => known?.includes(card.Id) === false && isNumberOf(card, account));
    return added && { ok: true, data: undefined };
  }

  const send = useSafeRequest(({ kind, account, phone, bankId }: CardForm & { bankId: string }) => {
    const quiet = { quiet: true };
    return kind === '支付宝'
      ? call(withdrawCardsApi.addAlipay, { token, account, bankId }, quiet)
      : call(withdrawCardsApi.addBank, { token, bankId, account, bankPhone: phone }, quiet);
  }, findAdded);

  const submitData = useAddCardPress(async (isStillThere) => {
    dismissKeyboard();
    const complaint = formComplaint(form);
    if (complaint) return ToastUtil.showText(complaint);

    const bankId = form.kind === '支付宝' ? (alipay?.Id ?? USUAL_ALIPAY_ID) : (bank?.Id ?? '');
    const added = await send({ ...form, bankId });
    appEvents.emit('RefreshBankCardList');
    if (!added.ok) {
      const isExpired = added.kind === 'refusal' && added.code === ADD_CARD_TOKEN_EXPIRED;
      return isExpired ? toastSoon('身份验证失效！需要重新验证') : toastFailure(added);
    }
    ToastUtil.showText(form.kind === '支付宝' ? '支付宝添加成功' : '银行卡添加成功');
    // Empty the form, so that a user who comes back does not add the same card again.
    setForm(blankForm(form.kind));
    void former.reload();
    if (isStillThere()) openCardList();
  });

  return {
    holder,
    kinds,
    banks,
    bank,
    alipay,
    form,
    canSubmit: checkNextBtnEnable(form, bank),
    chooseBank,
    chooseKind: (kind: CardKind) => setForm(blankForm(kind)),
    edit: (change: Partial<CardForm>) => setForm((now) => ({ ...now, ...change })),
    submitData,
  };
}
