import type { ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { clipped } from '#/core/constants/theme';

interface LayerProps {
  label: string;
  onBack: () => void;
  children: ReactNode;
}

/** The browser's modal holds the focus and gives it back. Escape arrives as the back key. */
export function Layer({ label, children }: LayerProps) {
  return (
    <Modal transparent aria-label={label}>
      {/* Takes the first focus, which would otherwise ring a button or open the keyboard. */}
      <View tabIndex={-1} style={styles.page}>
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, ...clipped, outlineWidth: 0, outlineStyle: 'solid' },
});
