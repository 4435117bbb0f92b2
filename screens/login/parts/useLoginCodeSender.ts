import { useSmsSender } from '#/components/captcha/useSmsSender';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isRightPhone } from '#/core/validation/contact';

/** Sends the code of a login, a binding or an activation, and says where it went. */
export function useLoginCodeSender(purpose: string) {
  const send = useSmsSender(purpose);

  async function getCodeAction(phone: string) {
    const isSent = await send(phone);
    if (isSent) ToastUtil.showText(`6位验证码已发送至${phone}`);
    return isSent;
  }

  /** For a number that has just been typed. */
  async function getTXCodeAction(phone: string) {
    if (isRightPhone(phone)) return getCodeAction(phone);
    ToastUtil.showText('请输入正确的手机号码');
    return false;
  }

  return { getCodeAction, getTXCodeAction };
}
