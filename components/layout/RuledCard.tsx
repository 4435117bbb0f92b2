import { Children, Fragment, type ReactNode } from 'react';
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
        <Fragment key={index}>
          {index > 0 && <CommonSeparator leftMargin={inset} rightMargin={inset} />}
          {row}
        </Fragment>
      ))}
    </Card>
  );
}
