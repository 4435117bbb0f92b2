import { LOGIN_PASSWORD_PURPOSES, loginPasswordApi } from '#/core/api/login/loginPassword';
import { PAY_PASSWORD_PURPOSES, payPasswordApi } from '#/core/api/newpay/payPassword';
import type { IdentityCheck, IdentityVerdict } from '#/core/api/securityverify/identityCheck';
import type { Endpoint } from '#/core/api/service';
import { BindingRefusal } from '#/core/api/thirdbind/bindingSteps';
import { ClientType } from '#/core/constants/build';
import type { VerifyStepParams } from '#/core/navigation/params/security';
import { generateUserEqumentId } from '#/core/platform/installation';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { stepTokens } from '#/screens/security/steps/frame/stepTokens';

/** What differs between setting a first password and changing one. */
interface PasswordAction {
  purpose: string;
  prove: Endpoint<IdentityCheck, IdentityVerdict>;
  title: string;
  repeatTitle: string;
}

interface Password {
  Set: PasswordAction;
  Change: PasswordAction;
  placeholder: string;
  repeatPlaceholder: string;
  /** 'off' for the pay password, which a password manager would take for the login password. */
  autoComplete: 'off' | 'new-password';
  isRight(password: string): boolean;
  wrong: string;
  /** Does not show the refusal of a used-up proof: the screen explains that. */
  save(password: string, proof: VerifyStepParams): Promise<Outcome<unknown>>;
}

const EXPLAINED_HERE = { quiet: [BindingRefusal.StaleProof] };

const PAY_PASSWORD: Password = {
  Set: {
    purpose: PAY_PASSWORD_PURPOSES.Set,
    prove: payPasswordApi.proveForFirst,
    title: '设置支付密码',
    repeatTitle: '确认支付密码',
  },
  Change: {
    purpose: PAY_PASSWORD_PURPOSES.Change,
    prove: payPasswordApi.proveForNew,
    title: '新支付密码',
    repeatTitle: '确认新密码',
  },
  placeholder: '6-20位建议含数字/字母/符号',
  repeatPlaceholder: '请再次输入支付密码',
  autoComplete: 'off',
  isRight: ({ length }) => length >= 6 && length <= 20,
  wrong: '支付密码格式不正确',
  async save(NewPayPassword, proof) {
    const request = {
      ...stepTokens(proof),
      NewPayPassword,
      ClientType,
      ClientId: await generateUserEqumentId(),
    };
    const { setFirst, setNew } = payPasswordApi;
    return call(proof.operateType === 'Set' ? setFirst : setNew, request, EXPLAINED_HERE);
  },
};

const LOGIN_PASSWORD: Password = {
  Set: {
    purpose: LOGIN_PASSWORD_PURPOSES.Set,
    prove: loginPasswordApi.proveForFirst,
    title: '新登录密码',
    repeatTitle: '确认新密码',
  },
  Change: {
    purpose: LOGIN_PASSWORD_PURPOSES.Change,
    prove: loginPasswordApi.proveForNew,
    title: '新登录密码',
    repeatTitle: '确认新密码',
  },
  placeholder: '6-20位字母/数字组合',
  repeatPlaceholder: '请再次输入登录密码',
  autoComplete: 'new-password',
  isRight: (password) => /^[A-Za-z0-9]{6,20}$/.test(password),
  wrong: '登录密码格式不正确',
  save: (password, { token: Token, operateType }) =>
    operateType === 'Set'
      ? call(loginPasswordApi.setFirst, { Token, Password: password }, EXPLAINED_HERE)
      : call(loginPasswordApi.setNew, { Token, NewPassword: password }, EXPLAINED_HERE),
};

export const passwordOf = ({ businessType }: VerifyStepParams) =>
  businessType === 'PayPwd' ? PAY_PASSWORD : LOGIN_PASSWORD;
