/*
 * Takes a phone number, has a login code requested for it and opens the code entry screen. The
 * button and its lock share one submit function, while the agreement row and dialog share one
 * agreement object. That object reports ticks to the parent through ruleSelect.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { CodePurpose } from '#/core/api/login/codes';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { PhoneField } from '#/screens/login/parts/FormField';
import { FormHeading } from '#/screens/login/parts/FormPage';
import { PHONE_LENGTH } from '#/screens/login/parts/limits';
import { SubmitButton } from '#/screens/login/parts/SubmitButton';
import { useLoginCodeSender } from '#/screens/login/parts/useLoginCodeSender';
import { LoginAgreementAlert } from './LoginAgreementAlert';
import { LoginAgreementRow } from './LoginAgreementRow';
import { TextLink } from './TextLink';
import { useAgreement } from './useAgreement';

interface Props {
  passwordLogin: () => void;
  ruleSelect: (ticked: boolean) => void;
}

export function CodeLogin({ passwordLogin, ruleSelect }: Props) {
  const [phone, setPhone] = useState('');
  const agreement = useAgreement(ruleSelect);
  const { getTXCodeAction } = useLoginCodeSender(CodePurpose.Login);
  // A length test alone: the characters are not checked here, and a longer value also passes.
  const isComplete = phone.length >= PHONE_LENGTH;

  const submit = useSubmitLock(async (isStillThere) => {
    // The order matters. The agreement comes first, so no code is requested without it, and
    // isStillThere is asked after the wait, because the user may have left the screen meanwhile.
    if (!agreement.pass() || !(await getTXCodeAction(phone)) || !isStillThere()) return;
    navigateTo('CodeLoginInputCode', { Purpose: CodePurpose.Login, phone });
  });

  return (
    <>
      <FormHeading large title="短信验证码登录" subtitle="未注册的手机号验证后会自动创建账号" />
      <Text style={styles.label}>{isComplete ? '手机号' : ''}</Text>
      <PhoneField value={phone} onChangeText={setPhone} />
      <LoginAgreementRow agreement={agreement} />
      <SubmitButton label="获取短信验证码" enabled={isComplete} submit={submit} style={styles.submit} />
      <TextLink label="账号密码登录" onPress={passwordLogin} />
      <LoginAgreementAlert agreement={agreement} />
    </>
  );
}

/**
 * The fixed height keeps the label's place while its text is empty, so the field does not jump
 * when the number becomes complete.
 */
const styles = StyleSheet.create({
  label: {
    height: 16,
    marginBottom: -space.lg,
    fontSize: fontSize.caption,
    lineHeight: 16,
    color: CommonLightGrayColor,
  },
  submit: { marginTop: space.xl },
});
