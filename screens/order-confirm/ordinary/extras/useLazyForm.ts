import { useState } from 'react';
import { useForm } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';

type FormOptions = Parameters<typeof useForm>[0];

/** One of the screen's own forms for these goods. */
export function formOptions(
  { game, formGoods }: OrderedGoods,
  type: FormObjectType | number = FormObjectType.Buyer,
): FormOptions {
  return {
    layout: 'confirm',
    query: game && { ObjectId: game.id, TypeId: formGoods.goodsTypeId, ObjectType: type },
    // The picker splits names at "/". Those of a longer route it finds by their ids, and shuffles them among others.
    goods: { ...formGoods, qu: game?.servers.join(' | ') },
  };
}

/** The form behind a switch, which is not asked for until `load`. From then on it keeps what is entered. */
export function useLazyForm(options: FormOptions) {
  const [isWanted, setWanted] = useState(false);
  const form = useForm({ ...options, query: isWanted && options.query });
  function load() {
    if (!isWanted) setWanted(true);
    else if (form.fields.length === 0) form.reload();
  }
  return { form, load };
}
