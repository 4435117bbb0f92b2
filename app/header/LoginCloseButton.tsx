/*
 * Goes back one screen when pressed; without a `color`, the icon falls back to its own default.
 */
import X from 'lucide-react-native/icons/x';
import { HeaderButton } from '#/components/header/HeaderButton';
import { goBack } from '#/core/navigation/navigate';

export function LoginCloseButton({ color }: { color?: string }) {
  return (
    <HeaderButton label="关闭" onPress={goBack}>
      <X size={24} color={color} />
    </HeaderButton>
  );
}
