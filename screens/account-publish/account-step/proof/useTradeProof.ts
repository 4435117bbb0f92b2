import { useRef, useState } from 'react';
import type { Form } from '#/components/form/useForm';
import { SpecialAttribute } from '#/core/api/form/codes';
import type { GoodAccountInfo } from '#/core/api/goods/publishing';
import { type FormRecord, textIn } from '#/core/forms/records';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';
import { lockOf } from '#/screens/account-publish/account-step/lock';
import { standsInOtherGoods } from './sameAccount';

type TradeProof = GoodAccountInfo['JYZMNew'];

const isNumberField = (field: FormRecord) => Number(field.SpecialAttribute) === SpecialAttribute.GameAccount;

/** Lets an account that stands in other goods go on only with a proof that it is the seller's. */
export function useTradeProof(info: WizardInfo, account: Form) {
  const { gameId, isEdit = false, editShop } = info;
  const isMounted = useIsMounted();
  const [isAsked, setAsked] = useState(false);
  // Replaced with every change, so that an answer can tell whether it still matters.
  const known = useRef<{ number: string; proof?: TradeProof }>(undefined);
  const enteredNumber = () => textIn(account.store.records(), SpecialAttribute.GameAccount);
  const knownNumber = () => known.current?.number ?? textIn(account.fields, SpecialAttribute.GameAccount);

  /** Gives up the proof for another account. Tells whether this is one. */
  function note(number: string) {
    if (number === knownNumber()) return false;
    known.current = { number };
    return true;
  }

  function isElsewhere() {
    const asked = known.current;
    return standsInOtherGoods(
      {
        AccountNo: knownNumber(),
        GameId: gameId,
        IsEdit: isEdit,
        OldShopNumber: editShop?.GoodsNo ?? '',
      },
      () => isMounted() && known.current === asked && enteredNumber() === knownNumber(),
    );
  }

  return {
    /** Takes note of an account once it has been typed. */
    async onEndEditing(text: string, field: FormRecord) {
      if (isNumberField(field) && text !== '' && note(text) && (await isElsewhere())) setAsked(true);
    },
    /** Whether the seller may go on with the account that is entered. Asks for a proof where one is due. */
    async isCleared() {
      note(enteredNumber());
      if (knownNumber() === '') return true;
      const needsProof = await isElsewhere();
      if (!needsProof || known.current?.proof) return needsProof !== undefined;
      setAsked(true);
      return false;
    },
    given: () => known.current?.proof,
    dialog: {
      visible: isAsked,
      sureClick(hasProof: boolean, UnableReason: string, Url: string[]) {
        known.current = {
          number: knownNumber(),
          proof: { IsCanProvide: String(hasProof), UnableReason, Url },
        };
        setAsked(false);
      },
      cancelClick() {
        setAsked(false);
        const row = account.fields.findIndex(isNumberField);
        const field = account.fields[row];
        // The seller could not fill a locked row again.
        if (!field || lockOf(info)(field)) return;
        note('');
        account.store.setValue(row, '');
      },
      goToRobotChat() {
        setAsked(false);
        NavigationHelper.goToRobotChat();
      },
    },
  };
}
