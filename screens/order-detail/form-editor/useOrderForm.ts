import { type FormOptions, useForm } from '#/components/form/useForm';
import type { FormObjectType } from '#/core/api/form/codes';
import type { CompletedOrder } from '#/core/orders/completeOrder';

interface OrderFormOptions extends Pick<FormOptions, 'saved' | 'prepare' | 'endpoint'> {
  type: FormObjectType;
  /** The goods type that the form is defined for; the order's top goods type unless given. */
  typeId?: string;
}

/** One form of an order's game, for `OrderFormEditor`. Nothing is loaded until there is an order. */
export function useOrderForm(order: CompletedOrder | undefined, { type, typeId, ...rest }: OrderFormOptions) {
  return useForm({
    ...rest,
    layout: 'compact',
    query: order && { ObjectId: order.gameId, TypeId: typeId ?? order.gameGoodsTypeStr, ObjectType: type },
    goods: {
      gameId: order?.gameId,
      lastId: order?.Goods[0]?.LastOtherId,
      goodsTypeId: order?.gameGoodsTypeStr,
    },
  });
}
