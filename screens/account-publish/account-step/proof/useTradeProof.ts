import { useRef, useState } from 'react';
import type { Form } from '#/components/form/useForm';
import { SpecialAttribute } from '#/core/api/form/codes';
import type { GoodAccountInfo } from '#/core/api/goods/publishing';
import { type FormRecord, textIn } from '#/core/forms/records';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';
import { lockOf } from '#/screens/account-publish/account-step/lock';
import { isInOtherGoods } from './sameAccount';

type TradeProof = GoodAccountInfo['JYZMNew'];

const isNumberField = (field: FormRecord) => Number(field.SpecialAttribute) === SpecialAttribute.GameAccount;

/** If other goods have the same game account, the seller must prove that they own it before going on. */
export function useTradeProof(info: WizardInfo, account: Form) {
  const { gameId, isEdit = false, editShop } = info;
  const isMounted = useIsMounted();
  const [isAsked, setAsked] = useState(false);
  // A new object after every change, so that a late answer can tell that it is outdated.
  const known = useRef<{ number: string; proof?: TradeProof }>(undefined);
  const enteredNumber = () => textIn(account.store.records(), SpecialAttribute.GameAccount);
  const knownNumber = () => known.current?.number ?? textIn(account.fields, SpecialAttribute.GameAccount);

  /** Stores the account number. If it has changed, drops the proof and returns true. */
  function storeNumber(number: string) {
    if (number === knownNumber()) return false;
    known.current = { number };
    return true;
  }

  function isElsewhere() {
    const asked = known.current;
    return isInOtherGoods(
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
    /** Call when a field has been edited. Asks for the proof if other goods have the entered account. */
    async onEndEditing(text: string, field: FormRecord) {
      if (isNumberField(field) && text !== '' && storeNumber(text) && (await isElsewhere())) setAsked(true);
    },
    /** Whether the seller may go on with the entered account. Asks for the proof if it is missing. */
    async isCleared() {
      storeNumber(enteredNumber());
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
        // Leave a locked row as it is: the seller could not fill it in again.
        if (!field || lockOf(info)(field)) return;
        storeNumber('');
        account.store.setValue(row, '');
      },
      goToRobotChat() {
        setAsked(false);
        NavigationHelper.goToRobotChat();
      },
    },
  };
}
