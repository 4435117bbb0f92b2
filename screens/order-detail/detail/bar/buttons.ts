import type { CompletedOrder } from '#/core/orders/completeOrder';
import { isBuyer } from '#/screens/order-detail/detail/sides';

interface Face {
  label: string;
  width?: number;
  variant?: 'outline' | 'primary';
}

/** Every button, in the order in which the bar draws them. */
const FACES = {
  applyAfterSale: { label: '申请售后' },
  viewAfterSale: { label: '查看售后' },
  uploadProof: { label: '上传截图' },
  contactService: { label: '联系客服', width: 86 },
  cancelOrder: { label: '取消订单' },
  viewRefund: { label: '查看退款' },
  remind: { label: '提醒发货' },
  viewAccount: { label: '查看账号' },
  revoke: { label: '撤销交易' },
  cancelPurchase: { label: '取消购买' },
  callService: { label: '申请客服介入', width: 96 },
  confirmReceipt: { label: '确认收货', variant: 'outline' },
  reportDelivery: { label: '发货完成', variant: 'outline' },
  requestCancel: { label: '申请取消' },
  submitShipment: { label: '我要发货', variant: 'outline' },
  confirmPurchase: { label: '确认购买', variant: 'outline' },
  reportInGame: { label: '我已登录游戏', width: 96, variant: 'outline' },
  extractAccount: { label: '提取账号' },
  comment: { label: '评价', width: 48 },
  tip: { label: '打赏', width: 48 },
  reviewScreenshots: { label: '看图确认' },
  uploadAccountShots: { label: '上传截图' },
  viewAccountShots: { label: '查看截图' },
  recharge: { label: '续充此号' },
  pay: { label: '立即支付', variant: 'primary' },
} satisfies Record<string, Face>;

export type BarButton = keyof typeof FACES;

export const BAR_ORDER = Object.keys(FACES) as BarButton[];

export function faceOf(button: BarButton, order?: Pick<CompletedOrder, 'CurrentRole' | 'IsComment'>): Face {
  if (button === 'remind' && order && !isBuyer(order)) return { label: '提醒收货' };
  if (button === 'comment' && order?.IsComment) return { ...FACES.comment, label: '已评' };
  return FACES[button];
}
