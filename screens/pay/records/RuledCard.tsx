import { Children, Fragment, type ReactNode } from 'react';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';

/** A card of rows with a hairline between each two. */
export function RuledCard({ children }: { children: ReactNode }) {
  return (
    <Card flush>
      {Children.toArray(children).map((row, index) => (
        <Fragment key={index}>
          {index > 0 && <CommonSeparator leftMargin={0} />}
          {row}
        </Fragment>
      ))}
    </Card>
  );
}
