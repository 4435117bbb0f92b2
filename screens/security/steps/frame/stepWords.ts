import type { VerifyStepParams } from '#/core/navigation/params/security';

/** What a flow changes, and whether it is set for the first time. */
export type Flow = Pick<VerifyStepParams, 'businessType' | 'operateType'>;

export type StepNumber = 1 | 2 | 3;

const SUBJECTS = { Phone: '手机', Email: '邮箱', LoginPwd: '密码', PayPwd: '密码' };

/** The two words that name the middle step. For a first e-mail, steps 1 and 2 say "绑定", and step 3 says "设置". */
export function stepWords({ businessType = 'Phone', operateType }: Flow, step: StepNumber) {
  const subject = SUBJECTS[businessType];
  if (operateType !== 'Set') return { subject, action: '修改' };
  const isBound = businessType === 'Phone' || (businessType === 'Email' && step < 3);
  return { subject, action: isBound ? '绑定' : '设置' };
}
