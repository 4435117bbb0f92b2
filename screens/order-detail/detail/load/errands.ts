import { auditReportApi } from '#/core/api/goods/auditReport';
import { ALREADY_IN_GAME, deliveryApi } from '#/core/api/order/delivery';
import { orderActionsApi } from '#/core/api/order/orderActions';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { watermarkedAddresses } from '#/core/orders/screenshots';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { tableRowOf } from '#/screens/order-detail/detail/bar/actionTable';
import { isAccountBuyer } from '#/screens/order-detail/detail/sides';
import type { Load } from './facts';

const toScreenshots = (addresses: string[]) => addresses.filter(Boolean).map((url) => ({ url }));

async function deliverImg({ orderId, learn }: Load) {
  const addresses = dataOrNull(await call(deliveryApi.pictures, { orderId }));
  learn({ screenshots: toScreenshots(addresses ?? []) });
}

async function csScreenImg({ orderId, learn }: Load) {
  learn({ serviceScreenshots: 'asked' });
  const groups = await call(orderActionsApi.screenshots, { OrderId: orderId });
  if (!groups.ok) return learn({ serviceScreenshots: 'failed' });
  const screenshots = toScreenshots(watermarkedAddresses(groups.data));
  learn({ screenshots, serviceScreenshots: screenshots.length > 0 ? 'some' : 'none' });
}

async function shopAuditInfo(ShopNumber: string, { learn }: Load) {
  learn({ report: dataOrNull(await call(auditReportApi.get, { ShopNumber })) ?? undefined });
}

async function rechargeAddr({ orderId, learn }: Load) {
  const address = await call(deliveryApi.firstChargeAddress, { OrderId: orderId });
  learn({ firstChargeAddress: dataOrNull(address)?.Addr });
}

export async function checkGameLogin({ orderId, learn }: Load) {
  const answer = await call(deliveryApi.hasLoginGame, { OrderId: orderId }, { quiet: true });
  if (!answer.ok && answer.kind === 'refusal' && answer.code === ALREADY_IN_GAME) learn({ isInGame: true });
}

/** Asks for what the order's state calls for. */
export function runErrands(order: CompletedOrder, load: Load) {
  const { errands } = tableRowOf(order);
  if (errands.includes('deliveryPictures')) deliverImg(load);
  if (errands.includes('firstChargeAddress')) rechargeAddr(load);
  if (errands.includes('gameLoginCheck')) checkGameLogin(load);

  if (!isAccountBuyer(order)) return;
  if (order.IsAllowScreenShot) csScreenImg(load);
  if (order.IsVerifyAccount) shopAuditInfo(order.Goods[0]?.GoodsId ?? '', load);
}
