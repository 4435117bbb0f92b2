import Mail from 'lucide-react-native/icons/mail';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { useLayoutEffect } from 'react';
import { pushTitled } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { WaysPage } from '#/screens/security/steps/frame/WaysPage';
import { useEmailWays } from './useEmailWays';

const ICONS = { ByEmail: Mail, ByPhone: Smartphone };

/** The choice of a proof before an e-mail is bound. */
export function ChooseIdentityVerifyWithEmail({
  route: { params },
  navigation,
}: ScreenProps<'ChooseIdentityVerifyWithEmail'>) {
  const { ways, operateType, takesEmail, loads } = useEmailWays();

  useLayoutEffect(() => {
    if (takesEmail) navigation.setOptions({ title: '邮箱换绑' });
  }, [navigation, takesEmail]);

  return (
    <WaysPage
      ways={ways.map(({ verifyWay, title, remark }) => ({
        icon: ICONS[verifyWay],
        title,
        value: remark,
        onPress: () =>
          pushTitled('IdentityVerifyWithEmail', params?.title, {
            businessType: 'Email',
            operateType,
            verifyWay,
            remark,
          }),
      }))}
      loads={loads}
    />
  );
}
