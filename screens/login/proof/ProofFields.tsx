/*
 * Draws the inputs of a `useProofForm`: the code with its send button and, for an e-mail code, the
 * holder's name and identity number. It keeps no state: texts come from `entry`, and typing goes
 * back through `change`, which also decides whether the submit button is on.
 */
import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { BoundWay } from '#/core/api/login/codes';
import { FormField } from '#/screens/login/parts/FormField';
import { CODE_LENGTH } from '#/screens/login/parts/limits';
import type { useProofForm } from './useProofForm';

interface Props {
  form: ReturnType<typeof useProofForm>;
  /**
   * If false, the code field is told never to show its clear icon.
   */
  isCodeClearable: boolean;
}

export function ProofFields({ form: { way, entry, change, sendButton }, isCodeClearable }: Props) {
  // Must match the condition in `edit` and `faultOf`. They demand a name and a number for e-mail,
  // so hiding those fields would keep the button off.
  const byEmail = way === BoundWay.Email;

  return (
    <>
      <FormField
        label="验证码"
        placeholder={byEmail ? '请输入邮箱验证码' : '请输入手机验证码'}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        digits="number"
        maxLength={CODE_LENGTH}
        clears={isCodeClearable ? 'always' : 'never'}
        value={entry.code}
        onChangeText={change('code')}
      >
        <SendCodeButton {...sendButton} large />
      </FormField>
      {byEmail && (
        <>
          <FormField
            titled
            label="您的真实姓名"
            placeholder="请输入您的真实姓名"
            maxLength={20}
            value={entry.RealName}
            onChangeText={change('RealName')}
          />
          <FormField
            titled
            label="身份证号码"
            placeholder="请输入18位身份证号码"
            maxLength={20}
            value={entry.IdCardNo}
            onChangeText={change('IdCardNo')}
          />
        </>
      )}
    </>
  );
}
