import { bindingStepsApi } from '#/core/api/thirdbind/bindingSteps';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { NewAddressStep } from './NewAddressStep';
import { EXPLAINED_HERE } from './newAddresses';

export function InputEmailAndVerify({ route: { params = {} } }: ScreenProps<'InputEmailAndVerify'>) {
  const { bindFirstEmail, bindNewEmail } = bindingStepsApi;
  return (
    <NewAddressStep
      kind="Email"
      params={params}
      bind={(Email, Code) =>
        call(
          params.operateType === 'Set' ? bindFirstEmail : bindNewEmail,
          { Email, Code, Token: params.token },
          EXPLAINED_HERE,
        )
      }
    />
  );
}
