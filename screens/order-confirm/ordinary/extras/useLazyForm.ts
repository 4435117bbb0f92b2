import { useState } from 'react';
import { useForm } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';

type FormOptions = Parameters<typeof useForm>[0];

/** The `useForm` options for one of the screen's own forms. */
export function formOptions(
  { game, formGoods }: OrderedGoods,
  type: FormObjectType | number = FormObjectType.Buyer,
): FormOptions {
  return {
    layout: 'confirm',
    query: game && { ObjectId: game.id, TypeId: formGoods.goodsTypeId, ObjectType: type },
    // The picker splits these names at "/", so it can't find a longer route, joined by " | ". It then looks up the
    // servers by their ids, and offers them shuffled among others.
    goods: { ...formGoods, qu: game?.servers.join(' | ') },
  };
}

/** The form behind a switch. `load` loads it once. It then keeps what is entered, also while switched off. */
export function useLazyForm(options: FormOptions) {
  const [isWanted, setWanted] = useState(false);
  const form = useForm({ ...options, query: isWanted && options.query });
  function load() {
    if (!isWanted) setWanted(true);
    else if (form.fields.length === 0) form.reload();
  }
  return { form, load };
}
