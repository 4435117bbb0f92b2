/*
 * Draws the messages and spinners held in the toast store, and draws again when the store changes.
 * The list is split by kind into two layers that fill the same area, and each toast becomes one
 * bubble. With no toasts nothing is rendered, so no view lies over the screen.
 */
import { useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { type Toast, toastStore } from '#/core/toast/toastStore';

/**
 * React compares snapshots by identity, so the store must return the same array until its toasts
 * change. A fresh array on each call would make it render without end.
 */
export const useToasts = () => useSyncExternalStore(toastStore.subscribe, toastStore.getSnapshot);

/** All current toasts, over the window that holds this view: the spinners in its middle, the messages above them. */
export function Toasts() {
  const toasts = useToasts();
  if (toasts.length === 0) return null;

  // One toast with a mask is enough for the whole area to catch touches. Otherwise they pass
  // through to what lies beneath, bubbles included.
  const isMasked = toasts.some((toast) => toast.mask);
  // Keeps the store's order within a kind. With the id as key, a bubble stays mounted while others
  // come and go.
  const draw = (kind: Toast['kind']) =>
    toasts.filter((toast) => toast.kind === kind).map((toast) => <Bubble key={toast.id} toast={toast} />);
  return (
    <View style={[StyleSheet.absoluteFill, isMasked ? styles.masked : styles.passThrough]}>
      <View style={[StyleSheet.absoluteFill, styles.stage, styles.middle]}>{draw('loading')}</View>
      <View style={[StyleSheet.absoluteFill, styles.stage, styles.high]}>{draw('text')}</View>
    </View>
  );
}

/**
 * Empty content leaves the text out, so a loading toast can be a bare spinner, which carries its
 * own label for screen readers.
 */
function Bubble({ toast: { kind, content } }: { toast: Toast }) {
  const isLoading = kind === 'loading';
  return (
    <View accessible role="alert" aria-live="polite" style={[styles.bubble, isLoading && styles.loading]}>
      {isLoading && <ActivityIndicator aria-label="加载中" size="large" color={CommonWhite} />}
      {content !== '' && <Text style={styles.text}>{content}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', gap: space.sm, paddingHorizontal: 40 },
  middle: { justifyContent: 'center' },
  // Keeps messages out of the middle, where "重新加载" often shows after a failed request.
  high: { top: '20%' },
  masked: { pointerEvents: 'auto' },
  passThrough: { pointerEvents: 'none' },
  bubble: {
    maxWidth: '100%',
    paddingHorizontal: space.lg,
    paddingVertical: 10,
    borderRadius: radius.md,
    backgroundColor: 'rgba(24,24,28,0.88)',
  },
  loading: {
    minWidth: 96,
    minHeight: 96,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    padding: space.lg,
  },
  text: { fontSize: fontSize.body, lineHeight: 20, color: CommonWhite, textAlign: 'center' },
});
