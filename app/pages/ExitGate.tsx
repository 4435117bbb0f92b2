import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { useStore } from '#/core/hooks/createStore';
import { hasExited } from '#/core/platform/exitApp';

/** Takes every screen and dialog away once the app has been told to exit and could not. */
export function ExitGate({ children }: { children: ReactNode }) {
  return useStore(hasExited) ? <View style={styles.blank} /> : children;
}

const styles = StyleSheet.create({
  blank: { flex: 1, backgroundColor: CommonWhite },
});
