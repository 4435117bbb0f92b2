import { OrderDealType as Deal } from '#/core/api/order/codes';
import { deliveryApi } from '#/core/api/order/delivery';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { getImageUrl } from '#/core/text/addresses';
import type { Screenshot } from './load/facts';

/** The most screenshots that prove a delivery. */
export const MAX_PROOFS = 6;

const BY_MERCHANT = [Deal.SellerDirect, Deal.Mall, Deal.Coupon, Deal.Renewal, Deal.TopUp, Deal.FirstCharge];

const deliverGoodsDo = (OrderId: string, dealType: Deal) =>
  BY_MERCHANT.includes(dealType)
    ? call(deliveryApi.merchantDeliver, { OrderId })
    : call(deliveryApi.deliver, { OrderId });

const imgViewerSourceReal = (screenshots: readonly Screenshot[]) =>
  screenshots.flatMap(({ url }) => getImageUrl(url) ?? []).map((FileUrl) => ({ FileUrl }));

/** Sends the screenshots, then reports the delivery done. Resolves to true if the service accepted the report. */
export async function deliverComplete(OrderId: string, dealType: Deal, screenshots: readonly Screenshot[]) {
  const FileInfos = imgViewerSourceReal(screenshots);
  if (FileInfos.length > 0) {
    const saved = await call(deliveryApi.savePictures, { OrderId, FileInfos });
    // Refused pictures don't stop the delivery. Unanswered ones do, since the seller can send them again.
    if (hasNoAnswer(saved)) return false;
  }
  return (await deliverGoodsDo(OrderId, dealType)).ok;
}
