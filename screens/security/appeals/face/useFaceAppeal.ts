import { useRef, useState } from 'react';
import { useCaptchaGate } from '#/components/captcha/useCaptchaGate';
import { useFaceCheck } from '#/components/user/useFaceCheck';
import type { CaptchaResult } from '#/core/api/captcha';
import { faceAppealApi } from '#/core/api/exception/faceAppeal';
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { AppScheme } from '#/core/constants/build';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { pollFaceCheck } from '#/core/links/faceCheckPoll';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { nikeNameEmailValidate } from '#/core/validation/contact';
import { CommonUtils } from '#/core/validation/emptiness';
import { isAnyCardNumber } from '#/core/validation/identity';
import { reasonContentValidate, validateRealName } from '#/core/validation/texts';

const NOTHING = { UserName: '', RealName: '', IdNumber: '', ApplyReasons: '' };

type Entry = keyof typeof NOTHING;

/** Checked in this order. The first that fails is shown, and nothing is sent. */
const CHECKS: readonly [entry: Entry, isValid: (text: string) => boolean, complaint: string][] = [
  ['UserName', nikeNameEmailValidate, '用户名错误'],
  ['RealName', validateRealName, '姓名格式错误'],
  ['IdNumber', isAnyCardNumber, '请正确输入您的身份证号'],
  ['ApplyReasons', reasonContentValidate, '手机换绑原因格式错误'],
];

const returnUrlOf = (ApplyId: string) => `${AppScheme}://alipayAuthModifyMobile?ApplyId=${ApplyId}`;

/** Files the appeal behind a captcha, and sends the user to the face check that decides it. */
export function useFaceAppeal() {
  const [entries, setEntries] = useState(NOTHING);
  const captcha = useCaptchaGate();
  const startFaceCheck = useFaceCheck();
  /** The last appeal, with the entries that it holds. */
  const filed = useRef<{ entries: typeof NOTHING; ApplyId: string }>(undefined);
  useHoldsDraft(() => entries !== NOTHING && entries !== filed.current?.entries);

  async function getModifyMobileFace(ApplyId: string) {
    const ReturnUrl = returnUrlOf(ApplyId);
    const page = await call(faceCheckApi.startAppeal, { ReturnUrl, ApplyId });
    if (page.ok) startFaceCheck(page.data, { returnUrl: ReturnUrl });
  }

  async function handleVerifyCodeSuccess({ ticket: Ticket, randstr: Randstr }: CaptchaResult) {
    const answer = await call(faceAppealApi.file, { ...entries, Ticket, Randstr });
    const ApplyId = answer.ok && answer.data?.ApplyId;
    if (!ApplyId) return;
    filed.current = { entries, ApplyId };
    await getModifyMobileFace(ApplyId);
  }

  /** Continues the filed appeal. False if its face check has failed, so that a new one must be filed. */
  async function resumeAppeal(isStillThere: IsStillThere, ApplyId: string) {
    const check = await call(faceCheckApi.appealResult, { applyId: ApplyId }, { quiet: true });
    if (check.ok && isStillThere()) {
      // The face check may have been passed after the app had stopped asking for its result.
      if (check.data?.Token) pollFaceCheck(returnUrlOf(ApplyId));
      else await getModifyMobileFace(ApplyId);
    }
    return check.ok || hasNoAnswer(check);
  }

  const submitAppeal = useSubmitLock(async (isStillThere) => {
    const failed = CHECKS.find(([entry, isValid]) => !isValid(entries[entry]));
    if (failed) return ToastUtil.showText(failed[2]);

    if (filed.current?.entries === entries && (await resumeAppeal(isStillThere, filed.current.ApplyId)))
      return;
    const config = await call(faceAppealApi.captcha).finally(ToastUtil.showLoading());
    if (!config.ok || !isStillThere()) return;
    const { TCaptchaConfigAppId, TCaptchaConfigAidEncrypted } = config.data ?? {};
    const solved = await captcha.solve(TCaptchaConfigAppId, TCaptchaConfigAidEncrypted);
    if (solved) await handleVerifyCodeSuccess(solved);
  });

  return {
    entries,
    enter: (entry: Entry) => (text: string) => setEntries((now) => ({ ...now, [entry]: text })),
    isComplete: Object.values(entries).every((text) => !CommonUtils.isEmpty(text)),
    submitAppeal,
  };
}
