import { useRef, useState } from 'react';
import { useDecision } from '#/components/dialogs/useDecision';
import { OrderInQuestion } from '#/components/order/OrderInQuestion';
import { ImageViewerModalForOrder } from '#/components/order/screenshots/ImageViewerModalForOrder';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { orderActionsApi } from '#/core/api/order/orderActions';
import type { OrderRecord } from '#/core/api/order/orders';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { type ImageBrowserItem, viewerPictures } from '#/core/media/imageBrowserItem';
import { findInOrder } from '#/core/orders/findInOrder';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { passViewingGate, watermarkedAddresses } from '#/core/orders/screenshots';
import { call } from '#/core/request/call';
import type { ActionOptions } from './options';

/** Keeps the order with its pictures, so that the account viewed is the one bought. */
interface Viewing {
  orderId: string;
  order: OrderRecord;
  images: ImageBrowserItem[];
  isCurrent(): boolean;
}

const awaitsPurchase = ({ Goods, Status }: OrderRecord) =>
  Goods[0]?.DealType === OrderDealType.Account && Status === OrderStatus.Verified;

/** Opens an account's screenshots, from which the buyer can confirm the purchase. */
export function useAccountPurchase({ hasViewingGate, closesViewerAtOnce }: ActionOptions) {
  const [viewing, setViewing] = useState<Viewing>();
  const decide = useDecision();
  const viewed = useRef({ orderId: '', positions: new Set<number>() });

  async function csScreenImg(order: OrderRecord, isCurrent: () => boolean) {
    const groups = await call(orderActionsApi.screenshots, { OrderId: order.Id });
    if (!groups.ok || !isCurrent()) return;
    const images = viewerPictures(watermarkedAddresses(groups.data));
    if (images.length === 0) return;
    if (!awaitsPurchase(order)) return ImageBrowserTool.showImage(images, 0);

    if (viewed.current.orderId !== order.Id) viewed.current = { orderId: order.Id, positions: new Set([0]) };
    setViewing({ orderId: order.Id, order, images, isCurrent });
  }

  /** Marks a picture as viewed. */
  const setImageList = (position: number) => viewed.current.positions.add(position);

  const purchase = useSafeRequest(
    (OrderId: string) => call(orderActionsApi.confirmBuy, { OrderId }),
    async (OrderId, sent) =>
      OrderId === sent
        ? findInOrder(OrderId, (order) => order.Status !== OrderStatus.Cancelled && !awaitsPurchase(order))
        : undefined,
  );

  const buy = useSubmitLock(async (_, bought: Viewing) => {
    if (hasViewingGate && !passViewingGate(viewed.current.positions, bought.images.length)) return;
    const about = <OrderInQuestion order={bought.order} />;
    if (!(await decide({ title: '您确定要购买此账号吗？', about }))) return;
    if (closesViewerAtOnce) setViewing(undefined);
    const answer = await purchase(bought.orderId);
    if (!answer.ok) return;
    setViewing((shown) => (shown === bought ? undefined : shown));
    if (bought.isCurrent()) openOrderDetail(bought.orderId);
  });

  const viewer = (
    <ImageViewerModalForOrder
      show={viewing !== undefined}
      images={viewing?.images ?? []}
      index={0}
      closeViewerModle={() => setViewing(undefined)}
      buyClick={() => viewing && buy(viewing)}
      onChangeListeners={setImageList}
    />
  );

  return { csScreenImg, viewer };
}
