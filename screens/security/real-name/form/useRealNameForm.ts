import { useState } from 'react';
import { useFaceCheck } from '#/components/user/useFaceCheck';
import { realNameApi } from '#/core/api/newuser/realName';
import { AppScheme } from '#/core/constants/build';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { verifyName } from '#/core/validation/texts';
import { IDENTITY_CARDS, type IdentityCard } from '#/screens/security/real-name/cardTypes';

const RETURN_URL = `${AppScheme}://realNameAuth`;

export interface Entries {
  name: string;
  number: string;
  /** This and the next two belong to the travel permits. */
  birthDate: string;
  sex?: 1 | 2;
  /** The URL of the card's photo. */
  photo?: string;
}

const EMPTY: Entries = { name: '', number: '', birthDate: '' };

const isComplete = ({ name, number, birthDate, sex, photo }: Entries, { isTravelPermit }: IdentityCard) =>
  [name, number].every(isFilled) && (!isTravelPermit || [birthDate, sex, photo].every(isFilled));

function startParams({ name, number, birthDate, sex, photo }: Entries, card: IdentityCard) {
  const ofPermit = { BirthDate: birthDate, Sex: sex, CardImg: photo };
  return {
    RealName: name,
    CardNo: number,
    CardType: card.code,
    Source: '2',
    From: AppScheme,
    ReturnUrl: RETURN_URL,
    ...(card.isTravelPermit && ofPermit),
  };
}

async function askForFaceCheck(entries: Entries, card: IdentityCard) {
  const registered = await call(realNameApi.register, startParams(entries, card));
  if (!registered.ok) return registered;
  return call(realNameApi.faceCheckPage, {
    certifyId: registered.data,
    from: AppScheme,
    ReturnUrl: RETURN_URL,
  });
}

/** The form of the real-name verification, up to the start of the face check. */
export function useRealNameForm() {
  const last = useLoad((options) => call(realNameApi.lastEntries, undefined, options));
  const [cardIndex, setCardIndex] = useState(0);
  const [choices, setChoices] = useState(0);
  // The entries of last time fill only what has not been touched.
  const [typed, setTyped] = useState<Partial<Entries>>({});
  useHoldsDraft(() => Object.keys(typed).length > 0);
  const startFaceCheck = useFaceCheck();

  const card = IDENTITY_CARDS[cardIndex] as IdentityCard;
  const { RealName, CardNo } = last.data ?? {};
  const entries: Entries = { ...EMPTY, name: RealName ?? '', number: CardNo ?? '', ...typed };

  const submit = useSubmitLock(async () => {
    dismissKeyboard();
    if (!verifyName(entries.name)) return ToastUtil.showText('姓名格式不正确');
    if (!card.isCardNumber(entries.number)) return ToastUtil.showText('证件号码格式不正确');
    const page = await askForFaceCheck(entries, card).finally(ToastUtil.showLoading());
    if (page.ok) startFaceCheck(page.data, { returnUrl: RETURN_URL });
  });

  return {
    cardIndex,
    card,
    /** Counts the choices of a card. An upload that began before the latest choice is dropped. */
    choices,
    entries,
    change: (change: Partial<Entries>) => setTyped((now) => ({ ...now, ...change })),
    /** Every choice empties the form, even if the same card is chosen again. */
    chooseCard(index: number) {
      setTyped({ ...EMPTY, sex: undefined, photo: undefined });
      setCardIndex(index);
      setChoices(choices + 1);
    },
    isComplete: isComplete(entries, card),
    submit,
  };
}
