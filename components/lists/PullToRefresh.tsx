import type { ReactNode } from 'react';
import { Platform, RefreshControl } from 'react-native';
import { ThemeColor } from '#/core/constants/colors';
import { usePressGuard } from '#/core/navigation/usePressGuard';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Turns pulling off. Taking the control away instead would remount the list and lose its place. */
  enabled?: boolean;
  /** The scroll view, which React Native passes in. */
  children?: ReactNode;
}

/** The `refreshControl` of any scroll view or list. */
export function PullToRefresh(props: PullToRefreshProps) {
  const mayPress = usePressGuard();
  // iOS ignores `enabled`. But on iOS the control does not wrap the list, so it can be left out.
  if (Platform.OS === 'ios' && props.enabled === false) return null;
  const refresh = () => mayPress() && props.onRefresh();
  return <RefreshControl colors={[ThemeColor]} tintColor={ThemeColor} {...props} onRefresh={refresh} />;
}
