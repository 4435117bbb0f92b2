import { useState } from 'react';
import { CASE_WAITING, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useHoldsDraft } from '#/core/navigation/drafts';
import type { ScreenHandle } from '#/core/navigation/navigate';
import { getAfterOrderInfos } from '#/core/orders/afterSaleChat';
import type { NamedOrder } from '#/core/orders/gameNames';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { UploadedPicture } from '#/core/uploads/pictures';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { isRightPhone } from '#/core/validation/contact';
import { isFilled } from '#/core/validation/emptiness';

const MAX_PICTURES = 6;
const CHAT_DELAY_MS = 2500;

export function useApplication(order: NamedOrder, screen: ScreenHandle) {
  const [texts, setTexts] = useState({ Title: '', Desc: '', Mobile: '' });
  const uploads = usePictureUploads({ max: MAX_PICTURES });
  const [caseId, setCaseId] = useState<string>();
  const delay = useTimeout();
  useHoldsDraft(
    () => caseId === undefined && (Object.values(texts).some(isFilled) || uploads.pictures.length > 0),
  );

  const openChat = (ServiceInfoId: string) =>
    getAfterOrderInfos({ ...order, ServiceInfoId }, { replace: screen });

  const file = useSafeRequest(
    (complaint: typeof texts & { ImageList: string[] }) =>
      call(serviceInfoApi.create, { OrderId: order.Id, ...complaint }),
    findFiled,
  );

  async function findFiled(): Promise<Outcome<string> | undefined> {
    const briefs = await call(serviceInfoApi.briefs, { OrderIds: [order.Id] }, { quiet: true });
    if (!briefs.ok) return briefs;
    const open = briefs.data?.find(({ ServiceState }) => ServiceState === CASE_WAITING);
    return open?.ServiceInfoId ? { ok: true, data: open.ServiceInfoId } : undefined;
  }

  const isCanClick = isFilled(texts.Title) && isFilled(texts.Desc);

  // Sends the texts as they are now, since the user may have edited them while a picture was uploading.
  const apply = useStableCallback(async (pictures: readonly UploadedPicture[]) => {
    if (!isCanClick) return;
    if (isFilled(texts.Mobile) && !isRightPhone(texts.Mobile)) return ToastUtil.showText('您的联系电话有误');

    const created = await file({ ...texts, ImageList: pictures.map(({ url }) => url) });
    if (!created.ok) return;
    setCaseId(created.data);
    ToastUtil.showText('提交成功');
    await new Promise<void>((resolve) => delay.start(resolve, CHAT_DELAY_MS));
    return openChat(created.data);
  });

  const commit = useSubmitLock(async () => {
    // The case exists, but its chat did not open: a second press must not file a second case.
    if (caseId !== undefined) return openChat(caseId);
    const pictures = await uploads.whenArrived();
    if (pictures) await apply(pictures);
  });

  return {
    /** The props of a text field. */
    field: (key: keyof typeof texts) => ({
      value: texts[key],
      onChangeText: (text: string) => setTexts((now) => ({ ...now, [key]: text })),
    }),
    uploads,
    /** The case is being sent, or has been: later changes to its pictures would be lost. */
    isSent: commit.busy || caseId !== undefined,
    isCanClick,
    commit,
  };
}
