import Mail from 'lucide-react-native/icons/mail';
import ScanFace from 'lucide-react-native/icons/scan-face';
import Smartphone from 'lucide-react-native/icons/smartphone';
import type { Way } from '#/components/layout/IdentityWays';
import { pushTitled } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { WaysPage } from '#/screens/security/steps/frame/WaysPage';
import { usePasswordWays } from './usePasswordWays';

/** The user's proof before a password is set or changed: a face check if it is due, otherwise a code. */
export function ChooseIdentityVerifyWithPwd({
  route: { params = {} },
}: ScreenProps<'ChooseIdentityVerifyWithPwd'>) {
  const { title, businessType } = params;
  const { needsFace, checkFace, phone, email, operateType, load } = usePasswordWays(
    businessType === 'PayPwd',
  );

  const byCode =
    (verifyWay: 'ByPhone' | 'ByEmail', remark = '') =>
    () =>
      pushTitled('IdentityVerifyWithPwd', title, { businessType, operateType, verifyWay, remark });

  const ways: Way[] = [];
  if (needsFace) ways.push({ icon: ScanFace, title: '支付宝人脸认证', onPress: checkFace });
  else if (phone)
    ways.push({
      icon: Smartphone,
      title: '手机验证码',
      value: phone.Remark,
      onPress: byCode('ByPhone', phone.Remark),
    });
  else if (email)
    ways.push({
      icon: Mail,
      title: '邮箱验证码',
      value: email.Remark,
      onPress: byCode('ByEmail', email.Remark),
    });

  return <WaysPage ways={ways} loads={[load]} />;
}
