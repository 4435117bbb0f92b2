import { createContext, type Ref } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** The index of the row around a component. It changes, since a list reuses its cells for other rows. */
export const CellIndex = createContext<number | undefined>(undefined);

interface ListCellProps extends ViewProps {
  /** The index of the row in this cell. In a browser, it finds the row that had the focus. */
  index?: number;
  ref?: Ref<View>;
}

/**
 * The `CellRendererComponent` of every FlashList. Browsers report a cell's size late, to the handler that the cell had
 * then. If that handler's row has gone, the list throws. So this calls the cell's current handler.
 */
export function ListCell({ onLayout, index, ...rest }: ListCellProps) {
  const reportSize = useStableCallback((event: LayoutChangeEvent) => onLayout?.(event));
  return (
    <CellIndex value={index}>
      <View {...{ dataSet: { cell: index } }} {...rest} onLayout={reportSize} />
    </CellIndex>
  );
}
