import { BINDING_PURPOSES, bindingStepsApi } from '#/core/api/thirdbind/bindingSteps';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { IdentityStep } from './IdentityStep';

const PROOFS = {
  Phone: { Set: bindingStepsApi.proveForFirstPhone, Change: bindingStepsApi.proveForNewPhone },
  Email: { Set: bindingStepsApi.proveForFirstEmail, Change: bindingStepsApi.proveForNewEmail },
};

const QUIET = { quiet: true };

/**
 * Step 1 before an e-mail is bound: a code to the phone or the present e-mail. Also step 1 before a first phone is
 * bound: a code to the e-mail.
 */
export function IdentityVerifyWithEmail({ route: { params = {} } }: ScreenProps<'IdentityVerifyWithEmail'>) {
  const { operateType = 'Change' } = params;
  const bindsPhone = params.businessType === 'Phone';

  return (
    <IdentityStep
      params={params}
      purpose={BINDING_PURPOSES[bindsPhone ? 'Phone' : 'Email'][operateType]}
      asksHolder={bindsPhone}
      prove={({ code, name, idNumber }, way) =>
        bindsPhone
          ? call(PROOFS.Phone[operateType], { Code: code, RealName: name, IdCardNo: idNumber }, QUIET)
          : call(PROOFS.Email[operateType], { Code: code, Way: way }, QUIET)
      }
      next={bindsPhone ? 'InputNewPhoneAndVerify' : 'InputEmailAndVerify'}
    />
  );
}
