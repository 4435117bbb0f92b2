/*
 * Fills an area that has no content with one of three views, chosen by load status: a spinner, an
 * empty state, or a failure notice with a retry button. The two early returns leave the last view
 * to every other status, so a status added to `LoadStatus` would show as a failure.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { NoConnection } from '#/components/art/NoConnection';
import { Button } from '#/components/controls/Button';
import { space } from '#/core/constants/theme';
import { appEvents } from '#/core/events/appEvents';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { EmptyState } from './EmptyState';
import { Spinner } from './Spinner';

interface LoadStateProps {
  /** "ready" means that the answer was empty. */
  status: LoadStatus;
  onRetry: () => void;
  emptyTitle?: string;
  style?: StyleProp<ViewStyle>;
}

/** Fills the place of content that is not there: still loading, failed, or empty. */
export function LoadState({ status, onRetry, emptyTitle, style }: LoadStateProps) {
  const box = [styles.box, style];
  if (status === 'loading') return <Spinner style={box} />;
  if (status === 'ready') return <EmptyState title={emptyTitle} style={box} />;

  // `onRetry` runs first, so listeners to the event hear of a retry that has already been asked
  // for. If `onRetry` throws, no event goes out.
  function retry() {
    onRetry();
    appEvents.emit('RetryPressed');
  }
  return (
    <EmptyState title="加载失败，请稍后重试" art={<NoConnection />} style={box}>
      <Button label="重新加载" variant="outline" size="medium" onPress={retry} style={styles.retry} />
    </EmptyState>
  );
}

const styles = StyleSheet.create({
  box: { flexGrow: 1, minHeight: 260, paddingBottom: space.xxl },
  retry: { marginTop: space.xs, paddingHorizontal: space.xl },
});
