import { type ComponentProps, type ReactNode, use, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { FormRows } from '#/components/form/FormRows';
import { Card } from '#/components/layout/Card';
import { answersItself } from '#/core/forms/records';
import { RevealContext } from '#/screens/order-confirm/frame/RevealContext';

type ConfirmFormProps = ComponentProps<typeof FormRows> & {
  /** Further rows of the same card, below the form's. */
  children?: ReactNode;
};

/** A form as a card of `ConfirmPage`, which scrolls to the first finding of every check. */
export function ConfirmForm({ children, ...rows }: ConfirmFormProps) {
  const { store, fields, layout } = rows.form;
  const reveal = use(RevealContext);
  const box = useRef<View>(null);
  const rowTops = useRef<number[]>([]);

  useEffect(() => {
    let { records } = store.state();
    return store.subscribe(() => {
      const state = store.state();
      // Entering a value changes the records; a check leaves them alone.
      const [first] = state.records === records ? state.findings : [];
      records = state.records;
      if (first && box.current) reveal?.(box.current, rowTops.current[first.row] ?? 0);
    });
  }, [store, reveal]);

  if (!children && fields.every((field) => answersItself(field, layout))) return null;
  return (
    <Card flush>
      <View ref={box} collapsable={false}>
        <FormRows
          {...rows}
          onRowLayout={(row, top) => {
            rowTops.current[row] = top;
          }}
        />
      </View>
      {children}
    </Card>
  );
}
