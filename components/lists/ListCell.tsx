import { createContext, type Ref } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** Which row surrounds a component, since a list hands its cells from row to row. */
export const CellIndex = createContext<number | undefined>(undefined);

interface ListCellProps extends ViewProps {
  /** Of the row that it holds. In a browser the keyboard finds the rows by it. */
  index?: number;
  ref?: Ref<View>;
}

/**
 * The `CellRendererComponent` of every FlashList. A browser reports a cell's size a moment late, to the handler
 * that the cell had then. The cell may hold another row by now, and the list throws if the old one is gone.
 */
export function ListCell({ onLayout, index, ...rest }: ListCellProps) {
  const reportSize = useStableCallback((event: LayoutChangeEvent) => onLayout?.(event));
  return (
    <CellIndex value={index}>
      <View {...{ dataSet: { cell: index } }} {...rest} onLayout={reportSize} />
    </CellIndex>
  );
}
