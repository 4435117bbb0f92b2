import type { KeyboardTypeOptions } from 'react-native';
import { BindingRefusal } from '#/core/api/thirdbind/bindingSteps';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import type { DigitsOf } from '#/core/text/digits';
import { isEmailAddress, isRightPhone } from '#/core/validation/contact';

/** The texts that differ between binding a first phone or e-mail and changing it. */
interface Wording {
  title: string;
  placeholder: string;
  refusals: Record<number, string>;
}

interface NewAddress {
  sendWay: SendWay;
  codeTitle: string;
  keyboardType: KeyboardTypeOptions;
  digits?: DigitsOf;
  maxLength?: number;
  isRight(address: string): boolean;
  wrong: string;
  Set: Wording;
  Change: Wording;
}

const { StaleProof, AlreadyBound, SomebodyElses } = BindingRefusal;

/** Options of the request that binds: for these refusals, the texts below replace the service's. */
export const EXPLAINED_HERE = { quiet: [StaleProof, AlreadyBound, SomebodyElses] };

const refusals = (alreadyBound: string, somebodyElses: string) => ({
  [StaleProof]: '身份验证失效！需要重新验证',
  [AlreadyBound]: alreadyBound,
  [SomebodyElses]: somebodyElses,
});

const OTHERS_PHONE = '该手机已绑定其他velmora账号！';
const OTHERS_EMAIL = '该邮箱已绑定其他Velmora账号！';

export const NEW_ADDRESSES: Record<'Phone' | 'Email', NewAddress> = {
  Phone: {
    sendWay: SendWay.Phone,
    codeTitle: '手机验证码',
    keyboardType: 'number-pad',
    digits: 'phone',
    maxLength: 11,
    isRight: isRightPhone,
    wrong: '手机号码格式错误',
    Set: {
      title: '绑定手机号码',
      placeholder: '请输入您要绑定的手机号码',
      refusals: refusals('用户已绑定手机', OTHERS_PHONE),
    },
    Change: {
      title: '新手机号码',
      placeholder: '请输入您要换绑的新手机号码',
      refusals: refusals('新手机号码已绑定用户！', OTHERS_PHONE),
    },
  },
  Email: {
    sendWay: SendWay.Email,
    codeTitle: '邮箱验证码',
    keyboardType: 'email-address',
    isRight: isEmailAddress,
    wrong: '邮箱地址格式错误',
    Set: {
      title: '邮箱地址',
      placeholder: '请输入您要绑定的邮箱地址',
      refusals: refusals('用户已绑定邮箱', OTHERS_EMAIL),
    },
    Change: {
      title: '新邮箱地址',
      placeholder: '请输入您要换绑的邮箱地址',
      refusals: refusals(OTHERS_EMAIL, OTHERS_EMAIL),
    },
  },
};
