import type { VerifyStepParams } from '#/core/navigation/params/security';

const HEADLINES = {
  Phone: { Set: '您已成功绑定手机', Change: '您已成功换绑手机' },
  Email: { Set: '您已成功绑定邮箱', Change: '您已成功换绑邮箱' },
  PayPwd: { Set: '您已成功设置支付密码', Change: '您已成功修改支付密码' },
  LoginPwd: { Set: '您已成功设置登录密码', Change: '您已成功修改登录密码' },
};

const ADVICE = {
  PayPwd: {
    Set: '请您牢记并妥善保管您的支付密码，保持定期修改支付密码',
    Change: '请您牢记并妥善保管新的支付密码，保持定期修改支付密码',
  },
  LoginPwd: {
    Set: '请您牢记并妥善保管您的登录密码，保持定期修改登录密码',
    Change: '请您牢记并妥善保管新的登录密码，保持定期修改登录密码',
  },
};

/** The texts of the last step: what was changed, and what the user should know now. */
export function successTexts({
  businessType = 'Phone',
  operateType = 'Change',
  bindingId = '',
}: VerifyStepParams) {
  const headline = HEADLINES[businessType][operateType];
  if (businessType === 'Phone') return { headline, detail: `您绑定的手机号码是：${bindingId}` };
  if (businessType === 'Email') return { headline, detail: `您绑定的邮箱地址是：${bindingId}` };
  return { headline, detail: ADVICE[businessType][operateType] };
}
