import { FormObjectType } from '#/core/api/form/codes';
import type { FormValue } from '#/core/api/form/generalForm';
import type { OrderStatus } from '#/core/api/order/codes';
import { gameAccountApi } from '#/core/api/order/gameAccount';
import { ordersApi } from '#/core/api/order/orders';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { useLoad } from '#/core/hooks/useLoad';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { type CompletedOrder, completeOrder } from '#/core/orders/completeOrder';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { FixedLine } from '#/screens/order-detail/form-editor/FixedLine';
import { OrderFormPage } from '#/screens/order-detail/form-editor/OrderFormPage';
import { useOrderForm } from '#/screens/order-detail/form-editor/useOrderForm';
import { isAccountField, readStoredValues } from './storedValues';

/** Takes the order's status from the list that opened this screen. */
async function loadOrder(
  orderId: string,
  Status: OrderStatus,
  options: CallOptions,
): Promise<Outcome<CompletedOrder | undefined>> {
  // `Type` is always 6 in a lookup by order ids.
  const found = await call(ordersApi.byIds, { OrderIds: orderId, Type: 6 }, options);
  if (!found.ok) return found;
  const order = found.data?.[0];
  return order ? completeOrder({ ...order, Status }, options) : { ok: true, data: undefined };
}

/** The seller corrects what is stored with an order's game account, but not the account itself. */
export function EditForm({ route }: ScreenProps<'EditForm'>) {
  const { orderId, status } = route.params;
  const order = useLoad((options) => loadOrder(orderId, status, options), { key: orderId });
  const stored = useLoad((options) => call(gameAccountApi.storedValues, { OrderId: orderId }, options), {
    key: orderId,
    enabled: order.data !== undefined,
  });
  const { account, saved } = readStoredValues(stored.data ?? []);
  const isEditable = saved.length > 0;
  const form = useOrderForm(isEditable ? order.data : undefined, {
    type: FormObjectType.Account,
    saved,
    prepare: (fields) => fields.filter((field) => !isAccountField(field)),
  });

  async function submit(values: FormValue[]) {
    const answer = await call(gameAccountApi.modify, { ObjectId: orderId, Data: [account, ...values] });
    if (!answer.ok) return;
    ToastUtil.showText('表单修改成功');
    closeScreen(route.key);
  }

  return (
    <OrderFormPage
      order={order}
      form={form}
      rows={isEditable ? form : stored}
      above={<FixedLine title="游戏账号" text={account.FldValue} color={CommonLightGrayColor} />}
      submitText="确认修改"
      onSubmit={submit}
    />
  );
}
