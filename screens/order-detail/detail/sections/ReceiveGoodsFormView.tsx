import { useEffect } from 'react';
import { FormObjectType } from '#/core/api/form/codes';
import { detailFormApi, type FormValue } from '#/core/api/form/generalForm';
import { orderFormsApi } from '#/core/api/order/orderForms';
import { createStore } from '#/core/hooks/createStore';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { orderClientType } from '#/core/orders/orderClientType';
import { ORDER_RETURN_URL } from '#/core/orders/returnUrl';
import { call } from '#/core/request/call';
import type { DetailHost } from '#/screens/order-detail/detail/useDetailHost';
import { OrderFormEditor } from '#/screens/order-detail/form-editor/OrderFormEditor';
import { useOrderForm } from '#/screens/order-detail/form-editor/useOrderForm';

/** By order: what its merchant has entered. Kept until it is sent, even if they leave the screen. */
const entered = createStore<ReadonlyMap<string, readonly FormValue[]>>(new Map());

const keep = (orderId: string, values: readonly FormValue[]) =>
  entered.set(new Map(entered.get()).set(orderId, values));

interface ReceiveGoodsFormViewProps {
  orderId: string;
  order: CompletedOrder;
  exclusively: DetailHost['exclusively'];
}

/** The merchant of a paid receiving trade says where the goods are to go. */
export function ReceiveGoodsFormView({ orderId, order, exclusively }: ReceiveGoodsFormViewProps) {
  const form = useOrderForm(order, {
    type: FormObjectType.Receipt,
    endpoint: detailFormApi.get,
    saved: entered.get().get(orderId),
  });
  const { store } = form;
  useEffect(
    () => store.subscribe(() => store.state().isEntered && keep(orderId, store.values())),
    [store, orderId],
  );

  async function submit(Data: FormValue[]) {
    const answer = await call(orderFormsApi.submitReceipt, {
      ObjectId: orderId,
      Data,
      IsWap: false,
      ClientType: String(orderClientType()),
      ReturnUrl: ORDER_RETURN_URL,
    });
    if (answer.ok) keep(orderId, []);
  }

  return (
    <OrderFormEditor
      form={form}
      submitText="确认收货信息"
      isButtonInside
      onSubmit={(data) => exclusively(() => submit(data))}
    />
  );
}
