import { useEffect, useState } from 'react';
import { useFormOf, useFormState } from '#/components/form/useForm';
import { trusteeshipApi } from '#/core/api/goods/trusteeship';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { appEvents } from '#/core/events/appEvents';
import { accountTextComplaint, missingValueComplaint } from '#/core/forms/records';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useUploadWatch } from '#/core/uploads/uploadWatch';
import { mayTrade } from '#/screens/merchant-malls/offers/mayTrade';
import { loadForm } from './loadForm';

/** Leaves time to read the toast. */
const LEAVE_MS = 3000;

export function useHostingSetup({ key, params: { item } }: ScreenProps<'HostingSetup'>['route']) {
  const { GameId: gameId, LastId: lastId, GoodsType: goodsTypeId, ShopNumber } = item;
  const loaded = useLoad((options) => loadForm(item, options));
  const form = useFormOf('compact', loaded, { gameId, lastId, goodsTypeId });
  const { watchUpload, haveArrived } = useUploadWatch();
  const isMounted = useIsMounted();
  const [isSaved, setSaved] = useState(false);

  const lacks = useFormState(form.store, ({ records }) => missingValueComplaint(records));
  const isCanClickSave = form.fields.length > 0 && !lacks && !isSaved;

  // Reload the lists when the screen closes: after the delay, or sooner if the merchant leaves.
  useEffect(() => {
    if (!isSaved) return;
    const leaving = setTimeout(() => closeScreen(key), LEAVE_MS);
    return () => {
      clearTimeout(leaving);
      appEvents.emit('MemberShoppingMall');
    };
  }, [isSaved, key]);

  const saveEdit = useSubmitLock(async () => {
    if (!(await haveArrived())) return;
    const records = form.store.records();
    // If the entries have changed, stop: no half-typed password may be sent.
    if (!(await mayTrade(MerchantType.Mall)) || form.store.records() !== records) return;
    const complaint = missingValueComplaint(records) ?? accountTextComplaint(records);
    if (complaint) return ToastUtil.showText(complaint);

    const answer = await call(trusteeshipApi.save, { ShopNumber, Data: form.store.values() });
    if (!answer.ok || !isMounted()) appEvents.emit('MemberShoppingMall');
    if (!answer.ok) return;
    ToastUtil.showText('托管设置成功，即将返回商城商品页面');
    setSaved(true);
  });

  return { form, watchUpload, isCanClickSave, lacks, saveEdit };
}
