import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useHeedPress } from '#/core/navigation/useHeedPress';

interface Props {
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** The item at the header's left edge. */
export function HeaderButton({ label, onPress, children }: Props) {
  const heedPress = useHeedPress();
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={() => heedPress() && onPress()}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 44, paddingLeft: 15, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
