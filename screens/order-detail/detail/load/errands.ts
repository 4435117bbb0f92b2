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

async function deliverImg({ orderId, learn, options }: Load) {
  const addresses = await call(deliveryApi.pictures, { orderId }, options);
  if (addresses.ok) learn({ screenshots: toScreenshots(addresses.data ?? []) });
  return addresses;
}

async function csScreenImg({ orderId, learn, options }: Load) {
  if (!options?.isSilent) learn({ serviceScreenshots: 'asked' });
  const groups = await call(orderActionsApi.screenshots, { OrderId: orderId }, options);
  const screenshots = toScreenshots(watermarkedAddresses(dataOrNull(groups)));
  if (groups.ok) learn({ screenshots, serviceScreenshots: screenshots.length > 0 ? 'some' : 'none' });
  else learn({ serviceScreenshots: 'failed' });
  return groups;
}

async function shopAuditInfo(ShopNumber: string, { learn, options }: Load) {
  const report = await call(auditReportApi.get, { ShopNumber }, options);
  if (report.ok) learn({ report: report.data ?? undefined });
  return report;
}

async function rechargeAddr({ orderId, learn, options }: Load) {
  const address = await call(deliveryApi.firstChargeAddress, { OrderId: orderId }, options);
  learn({ firstChargeAddress: dataOrNull(address)?.Addr });
  return address;
}

export async function checkGameLogin({ orderId, learn, options }: Load) {
  const answer = await call(deliveryApi.hasLoginGame, { OrderId: orderId }, { ...options, quiet: true });
  if (!answer.ok && answer.kind === 'refusal' && answer.code === ALREADY_IN_GAME) learn({ isInGame: true });
  return !isUnheard(answer);
}

/** Asks for what the order's state calls for. */
export function runErrands(order: CompletedOrder, { add }: Load) {
  const { errands } = tableRowOf(order);
  if (errands.includes('deliveryPictures')) add(deliverImg);
  if (errands.includes('firstChargeAddress')) add(rechargeAddr);
  if (errands.includes('gameLoginCheck')) add(checkGameLogin);

  if (!isAccountBuyer(order)) return;
  if (order.IsAllowScreenShot) add(csScreenImg);
  if (order.IsVerifyAccount) add((load) => shopAuditInfo(order.Goods[0]?.GoodsId ?? '', load));
}
