import type { VerifyStepParams } from '#/core/navigation/params/security';

/** What a road changes, and how the steps of that road call it. */
export type Road = Pick<VerifyStepParams, 'businessType' | 'operateType'>;

export type StepNumber = 1 | 2 | 3;

const SUBJECTS = { Phone: '手机', Email: '邮箱', LoginPwd: '密码', PayPwd: '密码' };

/** The two words that name the middle step. A first e-mail is "bound" until it is, and then "set". */
export function stepWords({ businessType = 'Phone', operateType }: Road, step: StepNumber) {
  const subject = SUBJECTS[businessType];
  if (operateType !== 'Set') return { subject, action: '修改' };
  const isBound = businessType === 'Phone' || (businessType === 'Email' && step < 3);
  return { subject, action: isBound ? '绑定' : '设置' };
}
