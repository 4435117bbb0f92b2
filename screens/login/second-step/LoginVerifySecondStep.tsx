import { StyleSheet, Text } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { DeleteAccountAlert } from '#/components/login/DeleteAccountAlert';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { BoundWay } from '#/core/api/login/codes';
import type { ScreenProps } from '#/core/navigation/routes';
import { FormPage, Highlight } from '#/screens/login/parts/FormPage';
import { SubmitButton } from '#/screens/login/parts/SubmitButton';
import { ProofFields } from '#/screens/login/proof/ProofFields';
import { useSecondStep } from './useSecondStep';

export function LoginVerifySecondStep({ route }: ScreenProps<'LoginVerifySecondStep'>) {
  const { params } = route;
  const { form, isTrusted, setTrusted, cancellationAlert } = useSecondStep(route);
  const [lead, check] =
    params.way === BoundWay.Email ? ['当前验证邮箱：', '邮箱验证'] : ['当前验证手机：', '手机短信验证'];

  return (
    <FormPage
      title="异常验证"
      subtitle={
        <>
          {lead}
          <Highlight>{params.bindId}</Highlight>，为了您的账户安全，请完成{check}。
        </>
      }
    >
      <ProofFields form={form} isCodeClearable={false} />
      <Checkbox
        label="信任设备"
        shape="square"
        size={16}
        checked={isTrusted}
        onChange={setTrusted}
        style={styles.trust}
      >
        <Text style={CommonStyle.text13SubTitleStyle}>信任设备</Text>
      </Checkbox>
      <SubmitButton label="立即验证" enabled={form.entry.enabled} submit={form.submit} />
      <DeleteAccountAlert {...cancellationAlert} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  trust: { alignSelf: 'flex-start', marginTop: 20 },
});
