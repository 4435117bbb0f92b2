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
 * Asks for a new way, and gives the one that counts then, if that is known. One that is refused may have been taken
 * before, when the answer was lost.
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
  /** What the open dialog asks about. Each opening is a record of its own. */
  const [question, setQuestion] = useState<{ way: DefaultWay }>();
  const [code, setCode] = useState('');
  // The dialog of one change can open while the other is under way.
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
    /** Both count as there until the services have answered. */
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
