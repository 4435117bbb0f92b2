import { cashierApi, PayScene } from '#/core/api/newpay/cashier';
import { saveNumber } from '#/core/money/format';
import { call } from '#/core/request/call';

/** The amount that the cashier of a pay order asks for, such as "（¥20.00）". For use in a question. "" if unknown. */
export async function amountDue(OrderId: string | undefined) {
  if (!OrderId) return '';
  const info = await call(cashierApi.payInfo, { OrderId, 'payScene[0]': PayScene.App }, { quiet: true });
  return info.ok && info.data ? `（¥${saveNumber(info.data.TotalPayMoney, 2)}）` : '';
}
