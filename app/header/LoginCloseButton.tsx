import X from 'lucide-react-native/icons/x';
import { HeaderButton } from '#/app/header/HeaderButton';
import { UserCancelLoginNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { goBack } from '#/core/navigation/navigate';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useBackKey } from '#/core/platform/backKey';

function cancelLogin() {
  goBack();
  appEvents.emit(UserCancelLoginNoti);
}

export function LoginCloseButton({ color }: { color?: string }) {
  // The back key cancels too, or a purchase that waits for this login would start after some later one.
  useBackKey(useScreenFocused(), cancelLogin);

  return (
    <HeaderButton label="关闭" onPress={cancelLogin}>
      <X size={24} color={color} />
    </HeaderButton>
  );
}
