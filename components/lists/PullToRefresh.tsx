import type { ReactNode } from 'react';
import { Platform, RefreshControl } from 'react-native';
import { ThemeColor } from '#/core/constants/colors';
import { useHeedPress } from '#/core/navigation/useHeedPress';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Turns pulling off. Taking the control away instead would remount the list and lose its place. */
  enabled?: boolean;
  /** The scroll view hands itself in. */
  children?: ReactNode;
}

/** The `refreshControl` of any scroll view or list. */
export function PullToRefresh(props: PullToRefreshProps) {
  const heedPress = useHeedPress();
  // iOS knows no `enabled`, but there the control does not wrap the list.
  if (Platform.OS === 'ios' && props.enabled === false) return null;
  const refresh = () => heedPress() && props.onRefresh();
  return <RefreshControl colors={[ThemeColor]} tintColor={ThemeColor} {...props} onRefresh={refresh} />;
}
