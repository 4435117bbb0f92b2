import { auditReportApi } from '#/core/api/goods/auditReport';
import { ALREADY_IN_GAME, deliveryApi } from '#/core/api/order/delivery';
import { orderActionsApi } from '#/core/api/order/orderActions';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { watermarkedAddresses } from '#/core/orders/screenshots';
import { call } from '#/core/request/call';
import { dataOrNull, isUnheard } from '#/core/request/outcome';
import { tableRowOf } from '#/screens/order-detail/detail/bar/actionTable';
import { isAccountBuyer } from '#/screens/order-detail/detail/sides';
import type { Load } from './facts';

const toScreenshots = (addresses: string[]) => addresses.filter(Boolean).map((url) => ({ url }));

async function deliverImg({ orderId, learn }: Load) {
  const addresses = await call(deliveryApi.pictures, { orderId });
  if (!addresses.ok) return false;
  const screenshots = toScreenshots(addresses.data ?? []);
  // The seller may have uploaded some for the delivery meanwhile.
  learn(({ areScreenshotsDraft }) => (areScreenshotsDraft ? {} : { screenshots }));
  return true;
}

async function csScreenImg({ orderId, learn }: Load) {
  learn({ serviceScreenshots: 'asked' });
  const groups = await call(orderActionsApi.screenshots, { OrderId: orderId });
  const screenshots = toScreenshots(watermarkedAddresses(dataOrNull(groups)));
  if (groups.ok) learn({ screenshots, serviceScreenshots: screenshots.length > 0 ? 'some' : 'none' });
  else learn({ serviceScreenshots: 'failed' });
  return groups.ok;
}

async function shopAuditInfo(ShopNumber: string, { learn }: Load) {
  const report = await call(auditReportApi.get, { ShopNumber });
  learn({ report: dataOrNull(report) ?? undefined });
  return report.ok;
}

async function rechargeAddr({ orderId, learn }: Load) {
  const address = await call(deliveryApi.firstChargeAddress, { OrderId: orderId });
  learn({ firstChargeAddress: dataOrNull(address)?.Addr });
  return address.ok;
}

export async function checkGameLogin({ orderId, learn }: Load) {
  const answer = await call(deliveryApi.hasLoginGame, { OrderId: orderId }, { quiet: true });
  if (!answer.ok && answer.kind === 'refusal' && answer.code === ALREADY_IN_GAME) learn({ isInGame: true });
  return !isUnheard(answer);
}

/** Asks for what the order's state calls for. */
export function runErrands(order: CompletedOrder, load: Load) {
  const { errands } = tableRowOf(order);
  const { add } = load;
  if (errands.includes('deliveryPictures')) add(() => deliverImg(load));
  if (errands.includes('firstChargeAddress')) add(() => rechargeAddr(load));
  if (errands.includes('gameLoginCheck')) add(() => checkGameLogin(load));

  if (!isAccountBuyer(order)) return;
  if (order.IsAllowScreenShot) add(() => csScreenImg(load));
  if (order.IsVerifyAccount) add(() => shopAuditInfo(order.Goods[0]?.GoodsId ?? '', load));
}
