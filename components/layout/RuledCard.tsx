import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Card } from './Card';
import { CommonSeparator } from './CommonSeparator';

interface RuledCardProps {
  /** How far the lines keep from the card's sides. */
  inset?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A card of rows with a hairline between each two. */
export function RuledCard({ inset = 0, style, children }: RuledCardProps) {
  return (
    <Card flush style={style}>
      {Children.toArray(children).map((row, index) => (
        // Keep the row's own key, so that the row keeps its focus and state when another comes or goes above it.
        <Fragment key={isValidElement(row) ? row.key : index}>
          {index > 0 && <CommonSeparator leftMargin={inset} rightMargin={inset} />}
          {row}
        </Fragment>
      ))}
    </Card>
  );
}
