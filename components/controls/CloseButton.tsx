import X from 'lucide-react-native/icons/x';
import type { StyleProp, ViewStyle } from 'react-native';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { IconButton } from './IconButton';

interface CloseButtonProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The cross in the corner of a dialog or a sheet. */
export function CloseButton(props: CloseButtonProps) {
  return <IconButton {...props} label="关闭" icon={X} size={20} color={CommonLightGrayColor} />;
}
