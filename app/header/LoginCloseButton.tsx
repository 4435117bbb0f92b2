import X from 'lucide-react-native/icons/x';
import { HeaderButton } from '#/components/header/HeaderButton';
import { UserCancelLoginNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { goBack } from '#/core/navigation/navigate';

function cancelLogin() {
  goBack();
  appEvents.emit(UserCancelLoginNoti);
}

export function LoginCloseButton({ color }: { color?: string }) {
  return (
    <HeaderButton label="关闭" onPress={cancelLogin}>
      <X size={24} color={color} />
    </HeaderButton>
  );
}
