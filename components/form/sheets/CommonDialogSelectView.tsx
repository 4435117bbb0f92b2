import type { ReactNode } from 'react';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { useUntilRedraw } from '#/core/hooks/useUntilRedraw';
import { TickSheet } from './TickSheet';

interface CommonDialogSelectViewProps {
  visible: boolean;
  data: readonly string[];
  title?: string;
  defaultSelect?: number;
  defaultTips?: string | null;
  /** By position. Some rows can have none. */
  icons?: readonly ReactNode[];
  sectionIndex?: number;
  rowIndex?: number;
  /** A tap on the background reports too: the ticked row, or -1. Keep the value then, and close. */
  selectComplete?: (index: number, sectionIndex: number, rowIndex: number) => void;
}

/** A list with a tick on the chosen text, for owners that keep its position. It never closes itself. */
export function CommonDialogSelectView(props: CommonDialogSelectViewProps) {
  const { title = '', sectionIndex = 0, rowIndex = 0 } = props;
  const [ticked, setTicked] = useUntilRedraw(props, props.defaultSelect ?? NOT_CHOSEN);

  function report(index: number) {
    setTicked(index);
    props.selectComplete?.(index, sectionIndex, rowIndex);
  }

  return (
    <TickSheet
      visible={props.visible}
      title={title}
      tips={props.defaultTips}
      options={props.data}
      icons={props.icons}
      ticked={ticked}
      onPress={report}
      onBackgroundTap={() => report(ticked)}
    />
  );
}
