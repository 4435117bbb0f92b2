import { DelayedReveal } from './DelayedReveal';
import { EmptyState } from './EmptyState';

interface CommonEmptyViewProps {
  title?: string;
  /** The delay before the view shows, in ms. */
  times?: number;
  topMargin?: number;
  backgroundColor?: string;
}

export function CommonEmptyView({ title, times, topMargin, backgroundColor }: CommonEmptyViewProps) {
  return (
    <DelayedReveal afterMs={times}>
      <EmptyState title={title} style={{ marginTop: topMargin || 106, backgroundColor }} />
    </DelayedReveal>
  );
}
