import Mail from 'lucide-react-native/icons/mail';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { useLayoutEffect } from 'react';
import { VerifyScene, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { useLoad } from '#/core/hooks/useLoad';
import { pushTitled } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { WaysPage } from '#/screens/security/steps/frame/WaysPage';
import { emailWays } from './emailWays';

const ICONS = { ByEmail: Mail, ByPhone: Smartphone };

/** The choice of a proof before an e-mail is bound. */
export function ChooseIdentityVerifyWithEmail({
  route: { params },
  navigation,
}: ScreenProps<'ChooseIdentityVerifyWithEmail'>) {
  const binding = useLoad(() => call(bindingsApi.isBound, { Way: BindingWay.Email }));
  const offered = useLoad(() => call(verifyWaysApi.list, { AppId: VerifyScene.BindEmail }));
  const { ways, operateType } = emailWays(binding.data, offered.data);

  const takesEmail = offered.data?.some(({ Way }) => Way === SendWay.Email);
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
      loads={[binding, offered]}
    />
  );
}
