import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { createRefusal } from '#/core/request/outcome';
import { IdentityStep } from '#/screens/security/steps/identity/IdentityStep';
import { passwordOf } from './passwords';

/** Step 1 before a password is set or changed. */
export function IdentityVerifyWithPwd({ route: { params = {} } }: ScreenProps<'IdentityVerifyWithPwd'>) {
  const { purpose, prove } = passwordOf(params)[params.operateType ?? 'Change'];
  const asksHolder = params.verifyWay === 'ByEmail';

  return (
    <IdentityStep
      params={params}
      purpose={purpose}
      asksHolder={asksHolder}
      prove={async ({ code, name, idNumber }, way) => {
        const holder = asksHolder && { RealName: name, IdCardNo: idNumber };
        const checked = await call(prove, { VerifyCode: code, VerifyWay: way, ...holder }, { quiet: true });
        return checked.ok && !checked.data?.VerifyResult ? createRefusal(checked.data?.Msg ?? '') : checked;
      }}
      next="InputPwdAndVerify"
    />
  );
}
