import { CurrentRole } from '#/core/api/order/codes';
import { orderActionsApi, REMINDED_TOO_SOON } from '#/core/api/order/orderActions';
import type { OrderRecord } from '#/core/api/order/orders';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** A buyer reminds the seller to deliver; a seller reminds the buyer to confirm. For the detail and the order chat. */
export async function remindDeliver({ Id, CurrentRole: role }: OrderRecord) {
  const answer = await call(orderActionsApi.remind, { OrderId: Id }, { quiet: [REMINDED_TOO_SOON] });
  if (answer.ok) ToastUtil.showText(role === CurrentRole.Buyer ? '发货提醒已发送！' : '收货提醒已发送！');
  else if (answer.kind === 'refusal' && answer.code === REMINDED_TOO_SOON)
    ToastUtil.showText('每隔5分钟可再次提醒！');
}
