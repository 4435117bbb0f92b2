import type { Ref } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';
import { useStableCallback } from '#/core/hooks/useStableCallback';

interface ListCellProps extends ViewProps {
  ref?: Ref<View>;
}

/** By which a browser finds the cells. */
const MARK = { dataSet: { cell: true } };

/**
 * The `CellRendererComponent` of every FlashList. A browser reports a cell's size a moment late, to the handler
 * that the cell had then. The cell may hold another row by now, and the list throws if the old one is gone.
 */
export function ListCell({ onLayout, ...rest }: ListCellProps) {
  const reportSize = useStableCallback((event: LayoutChangeEvent) => onLayout?.(event));
  return <View {...MARK} {...rest} onLayout={reportSize} />;
}
