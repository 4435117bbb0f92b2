import { BINDING_PURPOSES, bindingStepsApi } from '#/core/api/thirdbind/bindingSteps';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { IdentityStep } from './IdentityStep';

/** Step 1 of a change of the phone, by a code to the present one. */
export function IdentityVerifyWithPhone({ route: { params = {} } }: ScreenProps<'IdentityVerifyWithPhone'>) {
  return (
    <IdentityStep
      params={params}
      purpose={BINDING_PURPOSES.Phone.Change}
      addressTitle="已绑定手机"
      prove={({ code }) => call(bindingStepsApi.proveForNewPhone, { Code: code }, { quiet: true })}
      next="InputNewPhoneAndVerify"
    />
  );
}
