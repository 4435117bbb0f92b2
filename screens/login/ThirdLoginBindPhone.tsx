/*
 * Collects a phone number, has a code sent to it for the purpose named in the route, and moves on
 * to the code entry. The route's params travel along, so that the next screen can finish the
 * binding or activation.
 */
import { useState } from 'react';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { PhoneField } from './parts/FormField';
import { FormPage } from './parts/FormPage';
import { PHONE_LENGTH } from './parts/limits';
import { SubmitButton } from './parts/SubmitButton';
import { useLoginCodeSender } from './parts/useLoginCodeSender';

/** Asks for the phone that a QQ or WeChat identity, or an inactive account, still lacks. */
export function ThirdLoginBindPhone({ route: { params } }: ScreenProps<'ThirdLoginBindPhone'>) {
  const [phone, setPhone] = useState('');
  const { getTXCodeAction } = useLoginCodeSender(params.Purpose);

  const submit = useSubmitLock(async (isStillThere) => {
    // A failed sending, or a user who has left meanwhile, opens nothing. `phone` comes last in the
    // params, so the typed number wins over one already in them.
    if ((await getTXCodeAction(phone)) && isStillThere())
      NavigationHelper.pushNextComponent('CodeLoginInputCode', '', { ...params, phone });
  });

  return (
    <FormPage title="绑定手机号" subtitle="为了您的账号安全，需要绑定手机号">
      <PhoneField value={phone} onChangeText={setPhone} />
      <SubmitButton label="下一步" enabled={phone.length >= PHONE_LENGTH} submit={submit} />
    </FormPage>
  );
}
