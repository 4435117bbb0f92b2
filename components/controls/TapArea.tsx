import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { useLastingPress } from '#/components/controls/Touchable';

interface TapAreaProps {
  /** Missing where the card leads nowhere. */
  onPress: (() => void) | undefined;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/**
 * Lets a whole card be tapped although it holds buttons. A button around buttons would hide them from a screen
 * reader, so this has no role: one control inside it must do the same as `onPress`.
 */
export function TapArea({ onPress, style, ...rest }: TapAreaProps) {
  const { press, sign } = useLastingPress(onPress);
  if (!onPress) return <View style={style} {...rest} />;
  return <Pressable accessible={false} tabIndex={-1} onPress={press} style={[style, sign]} {...rest} />;
}
