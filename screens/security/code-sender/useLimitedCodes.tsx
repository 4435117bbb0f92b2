import { useRef } from 'react';
import { useCaptchaGate } from '#/components/captcha/useCaptchaGate';
import { useAsk } from '#/components/dialogs/DialogHost';
import { type CaptchaConfig, SLIDER_CAPTCHA } from '#/core/api/captcha';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { DAILY_LIMIT, limitedCaptchaApi, verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isEmailAddress, isRightPhone } from '#/core/validation/contact';
import { isFilled } from '#/core/validation/emptiness';
import { ImgCodeVerifyModal } from './ImgCodeVerifyModal';

const ADDRESSES = {
  [SendWay.Phone]: {
    missing: '手机号码不能为空',
    isRight: isRightPhone,
    wrong: '手机号码格式错误',
    limit: '当日获取手机验证码次数超出上限！',
  },
  [SendWay.Email]: {
    missing: '邮箱地址不能为空',
    isRight: isEmailAddress,
    wrong: '邮箱地址格式错误',
    limit: '当日获取邮箱验证码次数超出上限！',
  },
};

/** A solved image captcha, as it is sent with a request for a code. */
interface ImageCode {
  GraphicCode: string;
  VerifyCodeGuid: string;
}

/** Returns the function that sends a code to a phone or an e-mail that is to be bound. Each has a daily limit. */
export function useLimitedCodes(sendWay: SendWay, purpose: string) {
  const texts = ADDRESSES[sendWay];
  const slider = useCaptchaGate();
  const ask = useAsk();
  // The last image captcha. Sent with every later request too, even if that one needs another captcha.
  const lastImageCode = useRef<ImageCode>({ GraphicCode: '', VerifyCodeGuid: '' });
  const isMounted = useIsMounted();

  /** Returns the slider's result, which is empty for any other captcha, or `undefined` if the user gives up. */
  async function passCaptcha(config: CaptchaConfig) {
    const none = { randstr: '', ticket: '' };
    if (!config.IsNeedGraphicVerifyCode) return none;
    if (config.Type === SLIDER_CAPTCHA)
      return slider.solve(config.TCaptchaConfigAppId, config.TCaptchaConfigAidEncrypted);
    const solved = await ask<ImageCode>((visible, reply) => (
      <ImgCodeVerifyModal
        visible={visible}
        onSaveImgCode={(GraphicCode, VerifyCodeGuid) => reply({ GraphicCode, VerifyCodeGuid })}
        cancelClick={() => reply()}
      />
    ));
    if (solved) lastImageCode.current = solved;
    return solved && none;
  }

  /** Resolves to true if a code was sent. If the service refuses to send it, only a reached daily limit is shown. */
  return async (address: string, checksForm: boolean) => {
    const complaint = isFilled(address)
      ? checksForm && !texts.isRight(address) && texts.wrong
      : texts.missing;
    if (complaint) {
      ToastUtil.showText(complaint);
      return false;
    }
    const configured = await call(limitedCaptchaApi.config);
    if (!configured.ok || !isMounted()) return false;
    const config = configured.data ?? {};
    const passed = await passCaptcha(config);
    if (!passed) return false;

    const request = {
      Purpose: purpose,
      SendWay: sendWay,
      Address: address,
      ...lastImageCode.current,
      TCodeType: config.Type ?? '',
      TCodeRandstr: passed.randstr,
      TCodeTicket: passed.ticket,
    } as const;
    const sent = await call(verifyCodeApi.sendLimited, request, { quiet: true });
    if (!sent.ok && sent.kind === 'refusal' && sent.code === DAILY_LIMIT) ToastUtil.showText(texts.limit);
    return sent.ok && isMounted();
  };
}
