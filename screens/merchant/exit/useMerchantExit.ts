import { useEffect, useState } from 'react';
import { certificateApi, ExitRefusalCode, MerchantCertStatus } from '#/core/api/merchant/certificate';
import { appEvents } from '#/core/events/appEvents';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { closeScreen, returnTo } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CommonUtils } from '#/core/validation/emptiness';
import { useAuditEnd } from '#/screens/merchant/parts/useAuditEnd';

const BLANK = { reason: '', suggestion: '' };

/** Ends one kind of merchant status: the application, its audit and the result. */
export function useMerchantExit({ route: { key, params }, navigation }: ScreenProps<'MerchantExit'>) {
  const ofType = { MerchantType: params.merchantTypes };
  const getApplyInfo = (options: CallOptions) => call(certificateApi.state, ofType, options);
  const state = useLoad(getApplyInfo);
  const [draft, setDraft] = useState(BLANK);
  const [hasOpenOrders, setHasOpenOrders] = useState(false);
  const endAudit = useAuditEnd(params.merchantTypes, state);
  const close = () => closeScreen(key);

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
    if (!answer.ok && answer.kind === 'refusal' && answer.code === ExitRefusalCode.OpenOrders)
      return setHasOpenOrders(true);
    await state.refresh();
  });

  return {
    state,
    draft,
    setDraft: (change: Partial<typeof BLANK>) => setDraft((now) => ({ ...now, ...change })),
    exitApply,
    hasOpenOrders,
    closeNotice: () => setHasOpenOrders(false),
    isEndingAudit: endAudit.busy,
    getCancelApply: () => endAudit(certificateApi.cancelLeaving, close),
    knowApply: () => endAudit(certificateApi.acknowledge, close),
    knowApplyAgain: () =>
      endAudit(certificateApi.acknowledge, () => {
        setDraft(BLANK);
        state.setData((now) => ({ ...now, Status: MerchantCertStatus.DepositPaid }));
      }),
    knowSuccess: () =>
      endAudit(certificateApi.acknowledge, () => navigation.isFocused() && returnTo('MerchantApplication')),
  };
}
