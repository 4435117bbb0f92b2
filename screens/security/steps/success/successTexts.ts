import type { VerifyStepParams } from '#/core/navigation/params/security';

const BOUND = {
  Phone: { name: '手机', detail: '您绑定的手机号码是：' },
  Email: { name: '邮箱', detail: '您绑定的邮箱地址是：' },
};
const PASSWORDS = { LoginPwd: '登录密码', PayPwd: '支付密码' };

/** What the end of a road says: that it is done, and what the user should know now. */
export function successTexts({ businessType = 'Phone', operateType, bindingId = '' }: VerifyStepParams) {
  const isFirst = operateType === 'Set';
  if (businessType === 'Phone' || businessType === 'Email') {
    const { name, detail } = BOUND[businessType];
    return { headline: `您已成功${isFirst ? '绑定' : '换绑'}${name}`, detail: detail + bindingId };
  }
  const password = PASSWORDS[businessType];
  return {
    headline: `您已成功${isFirst ? '设置' : '修改'}${password}`,
    detail: `请您牢记并妥善保管${isFirst ? '您' : '新'}的${password}，保持定期修改${password}`,
  };
}
