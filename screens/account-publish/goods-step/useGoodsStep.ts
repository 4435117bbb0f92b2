import { useLayoutEffect, useState } from 'react';
import { createDraftStore } from '#/components/form/publish/draftStore';
import type { EditShop, PublishShop } from '#/core/api/goods/publishing';
import { userContactApi } from '#/core/api/newuser/userContact';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { pushTitled } from '#/core/navigation/navigate';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';
import { settledPrice } from '#/core/publish/amounts';
import { startAttributes } from '#/core/publish/attributes';
import { editedDraft, newDraft } from '#/core/publish/draft';
import { typedPieces } from '#/core/publish/pieces';
import { useWordCheck } from '#/core/publish/useWordCheck';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useUploadWatch } from '#/core/uploads/uploadWatch';
import { readGameAttributes } from '#/screens/account-publish/parts/gameAttributes';
import { hasCount, hasDescription, isAccountDeal } from './asked';
import { complaintAbout, NO_TITLE } from './checks';
import { toGoodsRequest } from './request';
import { isCheckedAt } from './screenshots';
import { useGoodsLoads } from './useGoodsLoads';

const TOAST_DELAY_MS = 500;

function startDraft(shop: PublishShop, stored: EditShop | undefined) {
  const { GoodsAttributesList: fields } = shop;
  const price = String(stored?.GoodsInfo?.Price ?? '');
  return {
    ...(stored ? editedDraft(shop, stored) : newDraft(shop, 'accounts')),
    attrValues: startAttributes(fields, stored?.GoodsAttributeList, { showsReminder: true }),
    // Keeps the stored description if its field is hidden.
    description: stored?.GoodsInfo?.Description ?? '',
    price,
    endedPrice: price,
  };
}

/** State of the wizard's goods step, and its "next" button. */
export function useGoodsStep(choice: WizardChoice) {
  // Ignores later changes of `choice`, to keep the entries: other goods remount the step.
  const [info] = useState(choice);
  const loads = useGoodsLoads(info);
  const { status, shop, stored } = loads;
  const [draft] = useState(createDraftStore);
  const passesWords = useWordCheck();
  const toast = useTimeout();
  const { watchUpload, haveArrived } = useUploadWatch();
  useHoldsDraft();

  const isReady = status === 'ready';
  useLayoutEffect(() => {
    if (isReady) draft.start(startDraft(shop, stored));
  }, [isReady, draft, shop, stored]);

  /**
   * Moves a changed price into its bounds, and switches the screenshot check to suit the price. An unchanged price
   * leaves the check alone, since the seller may have switched it. Returns true if the price was out of bounds.
   */
  function endPriceEdit() {
    const entered = draft.get();
    if (entered.price === entered.endedPrice) return false;
    const { price, complaint } = settledPrice(entered.price, shop);
    const isScreenshotChecked = isCheckedAt(price, shop, loads.screenshotsBy(entered));
    draft.enter({ price, endedPrice: price, isScreenshotChecked });
    if (complaint) toast.start(() => ToastUtil.showText(complaint), TOAST_DELAY_MS);
    return complaint !== undefined;
  }

  /** Moves a changed count into its bounds. Returns true if it was out of bounds. */
  function endCountEdit() {
    const { count: typed } = draft.get();
    if (typed === '' || !hasCount(info, shop)) return false;
    const count = Math.max(Number(typedPieces(String(typed), shop.MaxPublishCount)), 1);
    if (count !== typed) draft.enter({ count });
    return count !== typed;
  }

  /** False if an amount was corrected: the seller must see it before it is sent. */
  function settleAmounts() {
    const isPriceMoved = endPriceEdit();
    const isCountMoved = endCountEdit();
    // A corrected price shows its own toast.
    if (isCountMoved && !isPriceMoved) ToastUtil.showText('请确认发布件数');
    return !isPriceMoved && !isCountMoved;
  }

  const next = useSubmitLock(async (isStillThere) => {
    if (!isReady) return ToastUtil.showText(NO_TITLE);
    // Correct the amounts twice: the press comes before the field's blur, and the seller may type on during uploads.
    if (!settleAmounts() || !(await haveArrived()) || !isStillThere() || !settleAmounts()) return;
    const entry = { ...loads, draft: draft.get() };
    const complaint = complaintAbout(entry);
    if (complaint) return ToastUtil.showText(complaint);

    const { goodsTitle, description } = entry.draft;
    if (!(await passesWords('商品标题', goodsTitle))) return;
    if (hasDescription(info) && !(await passesWords('商品描述', description))) return;
    const contact = await call(userContactApi.get);
    // If the draft has changed, stop: only checked entries may be sent.
    if (!contact.ok || !(await haveArrived()) || !isStillThere() || draft.get() !== entry.draft) return;

    const { GoodAccountInfo, ...params } = toGoodsRequest(entry);
    // The later steps are for accounts alone.
    if (!GoodAccountInfo || !isAccountDeal(info.dealType)) return;
    pushTitled('PublishAccountSecondPage', '', {
      info: {
        ...info,
        publishShop: shop,
        editShop: stored,
        userInfo: loads.greeting.seller ?? {},
        isSupportTransfer: readGameAttributes(loads.attributes).canTransfer,
        phone: contact.data?.PhoneNum ?? '',
      },
      params: { ...params, GoodAccountInfo },
    });
  });

  return { ...loads, draft, next, watchUpload, endPriceEdit, endCountEdit, passesWords };
}

export type GoodsStep = ReturnType<typeof useGoodsStep>;
