import { useState } from 'react';
import { payInfoApi } from '#/core/api/newpay/payInfo';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { BindingWay } from '#/core/api/thirdbind/bindings';
import { createQueue } from '#/core/hooks/createQueue';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { Helper } from '#/core/validation/emptiness';
import { listBindings } from '#/screens/security/bindings/listBindings';

export type DefaultWay = VerifyWay.Phone | VerifyWay.PayPassword;

const loadDefault = (options: CallOptions) => call(verifyConfigurationApi.getDefault, undefined, options);

/**
 * Changes the default way to verify, and returns the default that then applies, if known. After a failure, asks the
 * service: an earlier, unanswered request may have changed it.
 */
async function tapChange(DefaultWay: DefaultWay, verifyCode?: string) {
  const answer = await call(verifyConfigurationApi.setDefault, { DefaultWay, verifyCode });
  if (answer.ok) return DefaultWay;
  const present = await loadDefault({ quiet: true });
  return present.ok ? Number(present.data?.DefaultWay) : undefined;
}

export function useSafetyVerifyWay() {
  const phone = useLoad((options) => listBindings([BindingWay.Phone], options));
  const payPassword = useLoad((options) => call(payInfoApi.hasPayPassword, undefined, options));
  const loaded = useLoad(loadDefault);
  const [saved, setSaved] = useState<number>();
  /**
   * What the open dialog asks about. Each opening sets a new object, so that a late answer closes only its own dialog.
   */
  const [question, setQuestion] = useState<{ way: DefaultWay }>();
  const [code, setCode] = useState('');
  // Send changes one after the other: the dialog for the next can open while one is still being sent.
  const [inTurn] = useState(createQueue);

  const chosen = saved ?? Number(loaded.data?.DefaultWay);

  const change = (way: DefaultWay, verifyCode?: string) =>
    inTurn(async () => {
      const present = await tapChange(way, verifyCode);
      if (present !== undefined) setSaved(present);
      if (present === way) setQuestion((now) => (now === question ? undefined : now));
    });

  const changeByCode = useSubmitLock(() => change(VerifyWay.PayPassword, code));

  return {
    chosen,
    /** Both ways count as available until the services have answered. */
    isAvailable: {
      [VerifyWay.Phone]: phone.status !== 'ready' || Boolean(phone.data?.length),
      [VerifyWay.PayPassword]: payPassword.status !== 'ready' || Boolean(payPassword.data?.IsSet),
    },
    choose(way: DefaultWay) {
      if (way === chosen) return;
      setCode('');
      setQuestion({ way });
    },
    asked: question?.way,
    code,
    setCode,
    close: () => setQuestion(undefined),
    confirmPhone() {
      setQuestion(undefined);
      void change(VerifyWay.Phone);
    },
    confirmPayPassword() {
      if (Helper.isEmpty(code)) ToastUtil.showText('请输入手机验证码');
      else void changeByCode();
    },
  };
}
