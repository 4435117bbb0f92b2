import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

interface TapAreaProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/**
 * Lets a whole card be tapped although it holds buttons. A button around buttons would hide them from a screen
 * reader, so this has no role: one control inside it must do the same as `onPress`.
 */
export function TapArea({ onPress, style, testID, children }: TapAreaProps) {
  return (
    <Pressable testID={testID} accessible={false} tabIndex={-1} onPress={() => onPress()} style={style}>
      {children}
    </Pressable>
  );
}
