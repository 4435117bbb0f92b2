import { type ReactNode, useEffect } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { clipped } from '#/core/constants/theme';
import { giveFocusBack } from '#/core/platform/focus/trail.web';

interface LayerProps {
  label: string;
  onBack: () => void;
  children: ReactNode;
}

/** The browser's modal holds the focus. Escape arrives as the back key. */
export function Layer({ label, children }: LayerProps) {
  // The modal forgets its opener when a field inside takes the focus first, or another dialog opened it.
  useEffect(() => () => queueMicrotask(giveFocusBack), []);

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
