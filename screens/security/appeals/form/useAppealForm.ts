import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import type { Endpoint } from '#/core/api/service';
import { createStore, useStore } from '#/core/hooks/createStore';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { closeScreen } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { mayBeDone } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useUploadWatch } from '#/core/uploads/uploadWatch';
import { CommonUtils } from '#/core/validation/emptiness';

const REPEATED = {
  title: '申诉可能已经提交',
  message: '上次提交没有收到结果，重新提交可能会产生重复的申诉。登录后可在客服中心的“申诉结果查询”中确认。',
  instead: '暂不提交',
  again: '重新提交',
};

/** Every entry of an appeal is a text of its request. */
type Texts<Appeal> = { [Entry in keyof Appeal]: string | undefined };
type Check<Appeal> = readonly [entry: keyof Appeal, isValid: (text: string) => boolean, complaint: string];
type KnownTexts<Appeal> = ReturnType<typeof createStore<Partial<Appeal>>>;

export interface AppealRules<Appeal> {
  endpoint: Endpoint<Appeal>;
  /** The request of a form in which nothing has been entered. */
  blank: Appeal;
  /** What must be there before the form can be sent. */
  required: readonly (keyof Appeal)[];
  /** Checked in this order. The first that fails is shown, and nothing is sent. */
  checks: readonly Check<Appeal>[];
  /** Entries that the service itself provided, which need no check. By default they are forgotten with the screen. */
  known?: KnownTexts<Appeal>;
  /** Runs before the checks, such as a captcha. Its result goes with the request; without one, nothing is sent. */
  prove?: () => Promise<Partial<Appeal> | undefined>;
}

/** The form of an appeal to customer service: its entries, and the press that sends them. */
export function useAppealForm<Appeal extends Texts<Appeal>>(rules: AppealRules<Appeal>) {
  const { endpoint, blank, required, checks, prove } = rules;
  // Stores, not React state: a picture can arrive in the moment in which the form is sent.
  const [entered] = useState(() => createStore<Partial<Appeal>>({}, { outlivesUser: true }));
  const [ownKnown] = useState(() => createStore<Partial<Appeal>>({}, { outlivesUser: true }));
  const known = rules.known ?? ownKnown;
  const { watchUpload, haveArrived } = useUploadWatch();
  // The warning opens no list, since a locked-out user can't look up their appeals. The form stays as it is.
  const warning = useRepeatWarning(REPEATED, () => {});
  const { key } = useRoute();
  useHoldsDraft(() => {
    const prefilled = { ...blank, ...known.get() };
    return Object.entries(entered.get()).some(([entry, text]) => text !== prefilled[entry as keyof Appeal]);
  });
  const values: Appeal = { ...blank, ...useStore(entered) };

  const isComplete = (appeal: Appeal) => required.every((entry) => !CommonUtils.isEmpty(appeal[entry]));
  const isAcceptable = (appeal: Appeal, [entry, isValid]: Check<Appeal>) =>
    appeal[entry] === known.get()[entry] || isValid(appeal[entry] ?? '');

  const submit = useSubmitLock(async (isStillThere) => {
    if (!(await haveArrived()) || !isStillThere() || !(await warning.mayAdd())) return;
    const proof = prove ? await prove() : {};
    if (!proof || !isStillThere()) return;
    const appeal = { ...blank, ...entered.get(), ...proof };
    const failed = checks.find((check) => !isAcceptable(appeal, check));
    if (failed) return ToastUtil.showText(failed[2]);
    // The user may have removed something while the press was waiting.
    if (!isComplete(appeal)) return;

    const sent = await call<Appeal, unknown>(endpoint, appeal);
    if (mayBeDone(sent)) warning.noteLostAnswer();
    if (!sent.ok) return;
    ToastUtil.showText('提交成功，工作人员会尽快处理您的申诉！');
    closeScreen(key);
  });

  return {
    values,
    isComplete: isComplete(values),
    enter: (entry: keyof Appeal) => (text: string) => entered.set({ ...entered.get(), [entry]: text }),
    /** Fills in what the service knows, but keeps what the user has already entered. */
    prefill(texts: Partial<Appeal>) {
      known.set(texts);
      entered.set({ ...texts, ...entered.get() });
    },
    submit,
    watchUpload,
  };
}
