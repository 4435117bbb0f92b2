import type { ReactNode } from 'react';
import { RefreshControl } from 'react-native';
import { ThemeColor } from '#/core/constants/colors';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** The scroll view hands itself in. */
  children?: ReactNode;
}

/** The `refreshControl` of any scroll view or list. */
export function PullToRefresh(props: PullToRefreshProps) {
  return <RefreshControl colors={[ThemeColor]} tintColor={ThemeColor} {...props} />;
}
