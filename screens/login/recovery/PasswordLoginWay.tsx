import IdCard from 'lucide-react-native/icons/id-card';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { pushScreen } from '#/core/navigation/navigate';
import { FormPage } from '#/screens/login/parts/FormPage';
import { WayRow } from '#/screens/login/parts/WayRow';

export function PasswordLoginWay() {
  return (
    <FormPage title="找回密码">
      <WayRow icon={Smartphone} title="通过绑定手机找回" onPress={() => pushScreen('FindPassword')} />
      <WayRow icon={IdCard} title="通过国家网络身份认证找回" onPress={() => pushScreen('FindPwdByIdCard')} />
    </FormPage>
  );
}
