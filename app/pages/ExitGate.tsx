import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { useStore } from '#/core/hooks/createStore';
import { hasExited } from '#/core/platform/exitApp';

/** After `exitApp`, shows a blank page in place of the app on systems that don't let an app close itself. */
export function ExitGate({ children }: { children: ReactNode }) {
  return useStore(hasExited) ? <View style={styles.blank} /> : children;
}

const styles = StyleSheet.create({
  blank: { flex: 1, backgroundColor: CommonWhite },
});
