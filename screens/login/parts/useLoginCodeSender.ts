import { useSmsSender } from '#/components/captcha/useSmsSender';
import { useDecision } from '#/components/dialogs/useDecision';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isRightPhone } from '#/core/validation/contact';

/** Sends the code of a login, a binding or an activation, and says where it went. */
export function useLoginCodeSender(purpose: string) {
  const send = useSmsSender(purpose);
  const decide = useDecision();

  async function getCodeAction(phone: string) {
    const isSent = await send(phone);
    if (isSent) ToastUtil.showText(`6位验证码已发送至${phone}`);
    return isSent;
  }

  /** Checks a typed number and sends the code. Resolves to true if the user may now enter it. */
  async function getTXCodeAction(phone: string) {
    if (!isRightPhone(phone)) {
      ToastUtil.showText('请输入正确的手机号码');
      return false;
    }
    const isSent = await getCodeAction(phone);
    return isSent ?? (await decide({ title: '验证码可能已发送', main: '输入验证码' })) === 'main';
  }

  return { getCodeAction, getTXCodeAction };
}
