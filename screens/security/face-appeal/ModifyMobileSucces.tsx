import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import type { ScreenProps } from '#/core/navigation/routes';
import { maskPhone } from '#/core/validation/contact';
import { SuccessCard } from '#/screens/security/parts/SuccessCard';

export function ModifyMobileSucces({ route }: ScreenProps<'ModifyMobileSucces'>) {
  useHeaderMenu();
  return (
    <Page scroll>
      <SuccessCard
        headline="您已成功换绑手机"
        detail={`您绑定的手机号码是：${maskPhone(route.params.moblie)}`}
      />
    </Page>
  );
}
