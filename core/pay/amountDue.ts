import { cashierApi, PayScene } from '#/core/api/newpay/cashier';
import { saveNumber } from '#/core/money/format';
import { call } from '#/core/request/call';

/** What the cashier of a pay order asks for, as a remark for a question; "" when that cannot be told. */
export async function amountDue(OrderId: string | undefined) {
  if (!OrderId) return '';
  const info = await call(cashierApi.payInfo, { OrderId, 'payScene[0]': PayScene.App }, { quiet: true });
  return info.ok && info.data ? `（¥${saveNumber(info.data.TotalPayMoney, 2)}）` : '';
}
