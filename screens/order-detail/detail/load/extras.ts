import { auditReportApi } from '#/core/api/goods/auditReport';
import { ALREADY_IN_GAME, deliveryApi } from '#/core/api/order/delivery';
import { orderActionsApi } from '#/core/api/order/orderActions';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { watermarkedAddresses } from '#/core/orders/screenshots';
import { call } from '#/core/request/call';
import { dataOrNull, hasNoAnswer } from '#/core/request/outcome';
import { tableRowOf } from '#/screens/order-detail/detail/bar/actionTable';
import { isAccountBuyer } from '#/screens/order-detail/detail/sides';
import type { Load } from './facts';

const toScreenshots = (addresses: string[]) => addresses.filter(Boolean).map((url) => ({ url }));

async function deliverImg({ orderId, updateFacts, options }: Load) {
  const addresses = await call(deliveryApi.pictures, { orderId }, options);
  if (addresses.ok) updateFacts({ screenshots: toScreenshots(addresses.data ?? []) });
  return addresses;
}

async function csScreenImg({ orderId, updateFacts, options }: Load) {
  // "asked" hides a button of the bar. A silent retry keeps the old value, so that the button stays.
  updateFacts(({ serviceScreenshots = 'asked' }) => ({
    serviceScreenshots: options?.isSilent ? serviceScreenshots : 'asked',
  }));
  const groups = await call(orderActionsApi.screenshots, { OrderId: orderId }, options);
  const screenshots = toScreenshots(watermarkedAddresses(dataOrNull(groups)));
  if (groups.ok) updateFacts({ screenshots, serviceScreenshots: screenshots.length > 0 ? 'some' : 'none' });
  else updateFacts({ serviceScreenshots: 'failed' });
  return groups;
}

async function shopAuditInfo(ShopNumber: string, { updateFacts, options }: Load) {
  const report = await call(auditReportApi.get, { ShopNumber }, options);
  if (report.ok) updateFacts({ report: report.data ?? undefined });
  return report;
}

async function rechargeAddr({ orderId, updateFacts, options }: Load) {
  const address = await call(deliveryApi.firstChargeAddress, { OrderId: orderId }, options);
  updateFacts({ firstChargeAddress: dataOrNull(address)?.Addr });
  return address;
}

export async function checkGameLogin({ orderId, updateFacts, options }: Load) {
  const answer = await call(deliveryApi.hasLoginGame, { OrderId: orderId }, { ...options, quiet: true });
  if (!answer.ok && answer.kind === 'refusal' && answer.code === ALREADY_IN_GAME)
    updateFacts({ isInGame: true });
  return !hasNoAnswer(answer);
}

/**
 * Loads what else the order's state needs. Old delivery pictures stay visible meanwhile. An account's old screenshots
 * are hidden, since its buyer must see the latest ones.
 */
export function loadExtras(order: CompletedOrder, { add, updateFacts }: Load) {
  const { extras } = tableRowOf(order);
  if (extras.includes('deliveryPictures')) add(deliverImg);
  else updateFacts({ screenshots: undefined, serviceScreenshots: undefined });
  if (extras.includes('firstChargeAddress')) add(rechargeAddr);
  if (extras.includes('gameLoginCheck')) add(checkGameLogin);

  if (!isAccountBuyer(order)) return;
  if (order.IsAllowScreenShot) add(csScreenImg);
  if (order.IsVerifyAccount) add((load) => shopAuditInfo(order.Goods[0]?.GoodsId ?? '', load));
}
