import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { useLastingPress } from '#/components/controls/Touchable';

interface TapAreaProps {
  /** Without this, a tap on the card does nothing. */
  onPress: (() => void) | undefined;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/**
 * Lets the user tap a whole card that contains buttons. It has no role, since a button around buttons would hide them
 * from a screen reader. So one control inside it must do the same as `onPress`.
 */
export function TapArea({ onPress, style, ...rest }: TapAreaProps) {
  const { press, dimmed } = useLastingPress(onPress);
  if (!onPress) return <View style={style} {...rest} />;
  return <Pressable accessible={false} tabIndex={-1} onPress={press} style={[style, dimmed]} {...rest} />;
}
