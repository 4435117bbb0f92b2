import { Children, Fragment, type ReactNode } from 'react';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { space } from '#/core/constants/theme';

/** A card of rows with a line between each two. */
export function RuledRows({ children }: { children: ReactNode }) {
  return (
    <Card flush>
      {Children.toArray(children).map((row, index) => (
        <Fragment key={index}>
          {index > 0 && <CommonSeparator leftMargin={space.lg} rightMargin={space.lg} />}
          {row}
        </Fragment>
      ))}
    </Card>
  );
}
