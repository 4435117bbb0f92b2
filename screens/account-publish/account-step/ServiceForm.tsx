/*
 * Creates the form for one offered service, hands it to the owner through `hold`, and shows it
 * under a switch.
 */
import { useEffect } from 'react';
import { useForm } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';
import { SwitchedForm } from '#/screens/account-publish/parts/SwitchedForm';
import type { OfferedService } from './useAccountForms';

/** One value-added service, with a form of its own. */
export function ServiceForm({
  Id,
  Name,
  SellExplain,
  saved,
  isOn,
  turn,
  hold,
  info,
}: OfferedService & { info: WizardInfo }) {
  const { gameId, lastId, goodsTypeId } = info;
  const form = useForm({
    layout: 'wizard',
    query: { ObjectId: gameId, TypeId: Id, ObjectType: FormObjectType.SellerService },
    goods: { gameId, lastId, goodsTypeId },
    saved,
  });
  // Whatever `hold` returns goes back to React, which runs a returned function as clean-up on
  // unmounting or before a new form is held.
  useEffect(() => hold(form), [hold, form]);

  return <SwitchedForm title={Name ?? ''} explanation={SellExplain} form={form} isOn={isOn} turn={turn} />;
}
