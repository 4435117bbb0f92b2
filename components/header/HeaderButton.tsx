import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';

interface Props {
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** The item at the header's left edge. */
export const HeaderButton = ({ label, onPress, children }: Props) => (
  <Touchable label={label} onPress={onPress} style={styles.button}>
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  button: { width: 48, height: 44, paddingLeft: 15, justifyContent: 'center' },
});
