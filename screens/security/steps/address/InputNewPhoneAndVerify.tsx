import { bindingStepsApi } from '#/core/api/thirdbind/bindingSteps';
import { ClientType } from '#/core/constants/build';
import type { ScreenProps } from '#/core/navigation/routes';
import { generateUserEqumentId } from '#/core/platform/installation';
import { call } from '#/core/request/call';
import { stepTokens } from '#/screens/security/steps/frame/stepTokens';
import { NewAddressStep } from './NewAddressStep';
import { EXPLAINED_HERE } from './newAddresses';

export function InputNewPhoneAndVerify({ route: { params = {} } }: ScreenProps<'InputNewPhoneAndVerify'>) {
  const { bindFirstPhone, bindNewPhone } = bindingStepsApi;

  async function bind(PhoneNo: string, Code: string) {
    const request = {
      ...stepTokens(params),
      Code,
      PhoneNo,
      VerifyType: params.verifyWay === 'ZhiMa' ? 2 : 1,
      ClientType,
      ClientId: await generateUserEqumentId(),
    } as const;
    return call(params.operateType === 'Set' ? bindFirstPhone : bindNewPhone, request, EXPLAINED_HERE);
  }

  return <NewAddressStep kind="Phone" params={params} bind={bind} />;
}
