import { CurrentRole } from '#/core/api/order/codes';
import { orderActionsApi, REMINDED_TOO_SOON } from '#/core/api/order/orderActions';
import type { OrderRecord } from '#/core/api/order/orders';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** For the detail and the order chat: a buyer reminds of the delivery, a seller of the receipt. */
export async function remindDeliver({ Id, CurrentRole: role }: OrderRecord) {
  const answer = await call(orderActionsApi.remind, { OrderId: Id }, { quiet: [REMINDED_TOO_SOON] });
  if (answer.ok) ToastUtil.showText(role === CurrentRole.Buyer ? '发货提醒已发送！' : '收货提醒已发送！');
  else if (answer.kind === 'refusal' && answer.code === REMINDED_TOO_SOON)
    ToastUtil.showText('每隔5分钟可再次提醒！');
}
