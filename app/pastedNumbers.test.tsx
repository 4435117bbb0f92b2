import { screen } from '@testing-library/react-native';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { renderApp } from '#/testing/renderApp';
import { fill } from '#/testing/steps';

const PHONE = ['+86 138 0000 0000', '13800000000'] as const;
const CODE = ['123 456', '123456'] as const;
const newPhone = { title: '手机换绑', operateType: 'Change', verifyWay: 'ByPhone' } as const;

// Numbers pasted from other apps can contain blanks and the country's code.
test.each([
  [{ route: 'Login', params: { isShowCode: true } }, '手机号', PHONE],
  [{ route: 'Login' }, '账号', PHONE],
  [{ route: 'FindPassword' }, '绑定手机号', PHONE],
  [{ route: 'FindPassword' }, '验证码', CODE],
  [{ account: 'buyer', route: 'UserInfoPhoneSetting' }, '手机号码', PHONE],
  [{ account: 'buyer', route: 'InputNewPhoneAndVerify', params: newPhone }, '新手机号码', PHONE],
  [{ account: 'buyer', route: 'InputNewPhoneAndVerify', params: newPhone }, '手机验证码', CODE],
  [
    { account: 'buyer', route: 'ApplyMechant', params: { merchantType: MerchantType.Receiving } },
    '联系电话',
    PHONE,
  ],
] as const)('%j takes a pasted number as %s', async (screenOf, label, [pasted, kept]) => {
  await renderApp(screenOf);
  fill(label, pasted);
  expect(screen.getByLabelText(label)).toHaveDisplayValue(kept);
});
