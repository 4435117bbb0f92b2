import { useEffect, useState } from 'react';
import { certificateApi, ExitRefusalCode, MerchantCertStatus } from '#/core/api/merchant/certificate';
import { appEvents } from '#/core/events/appEvents';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { closeScreen, returnTo } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CommonUtils } from '#/core/validation/emptiness';

const BLANK = { reason: '', suggestion: '' };

/** A merchant's way out: the application, its audit and how that ended. After a lost answer it asks what was done. */
export function useMerchantExit({ route: { key, params }, navigation }: ScreenProps<'MerchantExit'>) {
  const ofType = { MerchantType: params.merchantTypes };
  const state = useLoad(() => call(certificateApi.state, ofType));
  const [draft, setDraft] = useState(BLANK);
  const [hasOpenOrders, setHasOpenOrders] = useState(false);

  useEffect(
    () => () => {
      appEvents.emit('merchantManagerCenter');
      appEvents.emit('MerchantApplication');
    },
    [],
  );

  const exitApply = useSubmitLock(async () => {
    if (CommonUtils.isEmpty(draft.reason)) return ToastUtil.showText('请输入退出原因');
    const body = { ...ofType, Reason: draft.reason, Suggest: draft.suggestion };
    const answer = await call(certificateApi.applyToLeave, body, { quiet: [ExitRefusalCode.OpenOrders] });
    if (answer.ok) setDraft(BLANK);
    if (answer.ok || isUnheard(answer)) return state.reload();
    if (answer.code === ExitRefusalCode.OpenOrders) setHasOpenOrders(true);
  });

  const getCancelApply = useSubmitLock(async () => {
    const answer = await call(certificateApi.cancelLeaving, ofType);
    if (answer.ok) closeScreen(key);
    else if (isUnheard(answer)) await state.reload();
  });

  /** The buttons that end an audit exclude each other. */
  const acknowledge = useSubmitLock(async (next: () => unknown) => {
    const answer = await call(certificateApi.acknowledge, ofType);
    if (answer.ok) next();
  });

  return {
    state,
    draft,
    setDraft: (change: Partial<typeof BLANK>) => setDraft((now) => ({ ...now, ...change })),
    exitApply,
    hasOpenOrders,
    closeNotice: () => setHasOpenOrders(false),
    getCancelApply,
    isAcknowledging: acknowledge.busy,
    knowApply: () => acknowledge(() => closeScreen(key)),
    knowApplyAgain: () =>
      acknowledge(() => {
        setDraft(BLANK);
        state.setData((now) => ({ ...now, Status: MerchantCertStatus.DepositPaid }));
      }),
    knowSuccess: () => acknowledge(() => navigation.isFocused() && returnTo('MerchantApplication')),
  };
}
