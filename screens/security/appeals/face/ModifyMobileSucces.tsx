import type { ScreenProps } from '#/core/navigation/routes';
import { maskPhone } from '#/core/validation/contact';
import { SuccessCard } from '#/screens/security/parts/SuccessCard';
import { FaceAppealPage } from './FaceAppealPage';

export function ModifyMobileSucces({ route }: ScreenProps<'ModifyMobileSucces'>) {
  return (
    <FaceAppealPage>
      <SuccessCard
        headline="您已成功换绑手机"
        detail={`您绑定的手机号码是：${maskPhone(route.params.moblie)}`}
      />
    </FaceAppealPage>
  );
}
