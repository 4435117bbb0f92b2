import { useEffect, useState } from 'react';
import { PageButton } from '#/components/controls/PageButton';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { goToLogin } from '#/core/navigation/loginEntry';
import type { VerifyStepParams } from '#/core/navigation/params/security';
import type { ScreenProps } from '#/core/navigation/routes';
import { signOut } from '#/core/session/signOut';
import { SuccessCard } from '#/screens/security/parts/SuccessCard';
import { StepPage } from '#/screens/security/steps/frame/StepPage';
import { leaveSteps } from '#/screens/security/steps/frame/useStepBack';
import { successTexts } from './successTexts';

const THROTTLE_MS = 1500;
const NONE: VerifyStepParams = {};

/** The last step of every guarded change. A new login password ends the session that it was changed in. */
export function BindingSuccess({ route: { params = NONE } }: ScreenProps<'BindingSuccess'>) {
  const endsSession = params.businessType === 'LoginPwd' && params.operateType === 'Change';
  useAppEvent(UserLoginSuccessNoti, leaveSteps);

  return (
    <StepPage flow={params} step={3} hasBackArrow={!endsSession}>
      <SuccessCard {...successTexts(params)} />
      {endsSession && <LoginAgain />}
    </StepPage>
  );
}

/** Ends the session before it offers the login: a login that began earlier would be signed out with it. */
function LoginAgain() {
  const [isSigningOut, setSigningOut] = useState(true);
  useEffect(() => void signOut().then(() => setSigningOut(false)), []);
  const logIn = useThrottledPress(() => goToLogin(), THROTTLE_MS);
  return <PageButton label="重新登录" busy={isSigningOut} onPress={logIn} />;
}
