import { useState } from 'react';
import { accountImagesApi } from '#/core/api/goods/accountImages';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { appEvents } from '#/core/events/appEvents';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { UploadedPicture } from '#/core/uploads/pictures';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';

const REPORT_DELAY_MS = 2000;

type Entry = string | { fileId?: string; url?: string | null } | null | undefined;

export interface UploadImageDialogProps {
  visible: boolean;
  title?: string;
  /** What each opening starts from: addresses or uploaded pictures, in either mode. */
  uploadImageList?: readonly Entry[];
  /** The most pictures that it holds. */
  allLength?: number;
  /** Off, the pictures can only be looked at. */
  isUpload?: boolean;
  /** Confirming records the pictures as the account screenshots of `orderId` and its goods, `shopId`. */
  isAccountOrder?: boolean;
  orderId?: string;
  shopId?: string;
  cancelClick?: () => void;
  sureClick?: (pictures: UploadedPicture[]) => void;
}

function toPictures(entry: Entry): UploadedPicture[] {
  const { fileId = '', url } = typeof entry === 'string' ? { url: entry } : (entry ?? {});
  return url ? [{ fileId, url }] : [];
}

async function recordAccountScreenshots(OrderId: string, ShopNo: string, pictures: UploadedPicture[]) {
  const stored = await call(accountImagesApi.upload, { ShopNo, ImagesUrl: pictures.map(({ url }) => url) });
  if (!stored.ok) return false;
  const marked = await call(orderActionsApi.markScreenshotsUploaded, { OrderId });
  appEvents.emit('orderChanged', { orderId: OrderId });
  if (marked.ok) ToastUtil.showText('截图上传成功! ');
  return marked.ok;
}

/** One opening of the upload dialog. */
export function useScreenshotUpload({
  uploadImageList = [],
  allLength = 1,
  isAccountOrder = false,
  orderId = '',
  shopId = '',
  cancelClick,
  sureClick,
}: UploadImageDialogProps) {
  const uploads = usePictureUploads({
    max: allLength,
    initial: uploadImageList.flatMap(toPictures),
    allOrNone: true,
  });
  const [confirmed, setConfirmed] = useState<UploadedPicture[]>();
  const delay = useTimeout();

  const report = useStableCallback((pictures: UploadedPicture[]) => {
    uploads.commit();
    sureClick?.(pictures);
  });

  const confirm = useSubmitLock(async () => {
    const pictures = [...uploads.pictures];
    if (pictures.length === 0) return ToastUtil.showText('请选择图片');
    if (isAccountOrder && !(await recordAccountScreenshots(orderId, shopId, pictures))) return;
    setConfirmed(pictures);
    delay.start(() => report(pictures), REPORT_DELAY_MS);
  });

  const isFrozen = confirm.busy || confirmed !== undefined;
  return {
    ...uploads,
    pictures: confirmed ?? uploads.pictures,
    allLength,
    isFrozen,
    confirm() {
      if (!isFrozen) confirm();
    },
    cancel() {
      if (!isFrozen) cancelClick?.();
    },
  };
}
