/*
 * Signs in with an account and password, and offers the code tab and password recovery as ways
 * out. usePasswordLogin supplies the field props, the submit action and the state of both alerts,
 * so this component mainly wires them to the controls. The agreement is created first because the
 * form hook takes it as its argument.
 */
import { StyleSheet, View } from 'react-native';
import { AccountLockAlert } from '#/components/login/AccountLockAlert';
import { DeleteAccountAlert } from '#/components/login/DeleteAccountAlert';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { AccountField, PasswordField } from '#/screens/login/parts/FormField';
import { FormHeading } from '#/screens/login/parts/FormPage';
import { SubmitButton } from '#/screens/login/parts/SubmitButton';
import { LoginAgreementAlert } from './LoginAgreementAlert';
import { LoginAgreementRow } from './LoginAgreementRow';
import { TextLink } from './TextLink';
import { useAgreement } from './useAgreement';
import { usePasswordLogin } from './usePasswordLogin';

interface Props {
  codeLogin: () => void;
  ruleSelect: (ticked: boolean) => void;
}

function recoverPassword() {
  // The ID card check runs on Android alone, as the && stops early elsewhere. Android with it
  // available opens PasswordLoginWay; any other case goes straight to FindPassword.
  const hasChoice = device.os === 'android' && sdk.idCard.isAvailable();
  NavigationHelper.pushNextComponent(hasChoice ? 'PasswordLoginWay' : 'FindPassword', '');
}

export function PasswordLogin({ codeLogin, ruleSelect }: Props) {
  const agreement = useAgreement(ruleSelect);
  const form = usePasswordLogin(agreement);

  // The keyboard's go key does not pass through SubmitButton, so onSubmitEditing has to repeat the
  // isComplete test. The spread of passwordField comes last, so a prop it carries overrides one of
  // the same name written above it.
  return (
    <>
      <FormHeading large title="账号密码登录" subtitle="欢迎登录" />
      <AccountField {...form.accountField} />
      <PasswordField
        label="登录密码"
        placeholder="请输入登录密码"
        autoComplete="current-password"
        returnKeyType="go"
        onSubmitEditing={() => form.isComplete && form.loginAction()}
        {...form.passwordField}
      />
      <LoginAgreementRow agreement={agreement} />
      <SubmitButton label="登录" enabled={form.isComplete} submit={form.loginAction} style={styles.submit} />
      <View style={CommonStyle.viewRowBetween}>
        <TextLink label="验证码登录" onPress={codeLogin} />
        <TextLink label="忘记密码" onPress={recoverPassword} />
      </View>
      <LoginAgreementAlert agreement={agreement} />
      <AccountLockAlert {...form.lockAlert} />
      <DeleteAccountAlert {...form.cancellationAlert} />
    </>
  );
}

const styles = StyleSheet.create({
  submit: { marginTop: space.xl },
});
