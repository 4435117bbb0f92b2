import { useBilling } from '#/components/pay/useBilling';
import { FormObjectType } from '#/core/api/form/codes';
import type { FormValue } from '#/core/api/form/generalForm';
import { gameAccountApi } from '#/core/api/order/gameAccount';
import { ordersApi } from '#/core/api/order/orders';
import { ThemeColor } from '#/core/constants/colors';
import { useLoad } from '#/core/hooks/useLoad';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import type { ScreenProps } from '#/core/navigation/routes';
import { type CompletedOrder, completeOrder } from '#/core/orders/completeOrder';
import { ORDER_RETURN_URL } from '#/core/orders/returnUrl';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { checkedValues } from '#/screens/order-detail/form-editor/checkedValues';
import { FixedLine } from '#/screens/order-detail/form-editor/FixedLine';
import { OrderFormPage } from '#/screens/order-detail/form-editor/OrderFormPage';
import { useOrderForm } from '#/screens/order-detail/form-editor/useOrderForm';
import { additionTo } from '#/screens/order-detail/parts/additionTo';

async function loadOrder(OrderId: string, options: CallOptions) {
  const detail = await call(ordersApi.detail, { OrderId }, options);
  if (!detail.ok) return detail;
  if (!detail.data) return { ok: true, data: undefined } as const;
  return completeOrder(detail.data, options);
}

/** The buyer of an account adds its transfer to the order, and pays the fee. */
export function TransferAccount({ route }: ScreenProps<'TransferAccount'>) {
  const { orderId } = route.params;
  const billing = useBilling({ what: '过户申请', buys: `过户 ${orderId}`, ...additionTo(orderId) });
  const order = useLoad<CompletedOrder | undefined>((options) => loadOrder(orderId, options), {
    key: orderId,
  });
  const fee = useLoad((options) => call(gameAccountApi.transferFee, { OrderId: orderId }, options), {
    key: orderId,
  });
  const form = useOrderForm(order.data, {
    type: FormObjectType.Transfer,
    typeId: order.data?.Goods[0]?.ShopType,
  });

  const submit = (_: FormValue[], isStillThere: IsStillThere) =>
    billing.submit(
      isStillThere,
      () => checkedValues(form),
      (Data) =>
        call(gameAccountApi.transfer, {
          ObjectId: orderId,
          Data,
          IsWap: false,
          ReturnUrl: ORDER_RETURN_URL,
        }),
    );

  return (
    <OrderFormPage
      order={order}
      form={form}
      below={<FixedLine title="过户手续费" text={`¥ ${fee.data?.Value ?? ''}`} color={ThemeColor} />}
      submitText="提交过户"
      onSubmit={submit}
    />
  );
}
