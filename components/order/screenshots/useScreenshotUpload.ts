import { useState } from 'react';
import { accountImagesApi } from '#/core/api/goods/accountImages';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { FileInfoType } from '#/core/api/upload/upload';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type UploadedPicture, uploadPicture } from '#/core/uploads/pictures';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';

const REPORT_DELAY_MS = 2000;

type Entry = string | { fileId?: string; url?: string | null } | null | undefined;

export interface UploadImageDialogProps {
  visible: boolean;
  title?: string;
  /** The pictures that each opening starts with: URLs or uploaded pictures. */
  uploadImageList?: readonly Entry[];
  /** The greatest number of pictures. */
  allLength?: number;
  /** If false, the pictures can only be viewed. */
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

async function recordAccountScreenshots(
  OrderId: string,
  ShopNo: string,
  pictures: readonly UploadedPicture[],
) {
  const stored = await call(accountImagesApi.upload, { ShopNo, ImagesUrl: pictures.map(({ url }) => url) });
  if (!stored.ok) return false;
  const marked = await call(orderActionsApi.markScreenshotsUploaded, { OrderId });
  if (marked.ok) ToastUtil.showText('截图上传成功! ');
  return marked.ok;
}

/**
 * Uploads to a URL that doesn't expire. A signed URL would expire while buyers still view the account's screenshots.
 */
const uploadLasting = (file: PickedMedia) => uploadPicture(file, FileInfoType.Evidence, { isLasting: true });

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
    upload: isAccountOrder ? uploadLasting : undefined,
  });
  // Set once the pictures are sent. Until then the user can close the dialog, however long the press waits for uploads.
  const [confirmed, setConfirmed] = useState<readonly UploadedPicture[]>();
  const delay = useTimeout();

  const report = useStableCallback((pictures: readonly UploadedPicture[]) => {
    uploads.commit();
    sureClick?.([...pictures]);
  });

  const confirm = useSubmitLock(async () => {
    const pictures = await uploads.whenArrived();
    if (!pictures) return;
    if (pictures.length === 0) return ToastUtil.showText('请选择图片');
    setConfirmed(pictures);
    if (isAccountOrder && !(await recordAccountScreenshots(orderId, shopId, pictures))) {
      return setConfirmed(undefined);
    }
    delay.start(() => report(pictures), REPORT_DELAY_MS);
  });

  const isFrozen = confirmed !== undefined;
  return {
    ...uploads,
    pictures: confirmed ?? uploads.pictures,
    allLength,
    isFrozen,
    isConfirming: confirm.busy || isFrozen,
    confirm() {
      if (!isFrozen) confirm();
    },
    /** While a press on "确认上传" waits for uploads, closing the dialog also cancels that press. */
    cancel() {
      if (!isFrozen) cancelClick?.();
    },
  };
}
