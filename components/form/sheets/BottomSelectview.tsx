import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { OptionSheet, type OptionSheetSubject } from './OptionSheet';

interface BottomSelectviewProps extends OptionSheetSubject {
  defaultSelect?: number;
  /** The caller's row, handed back. */
  selectIndex?: number;
  /** A tap on the background reports too: the ticked text, or none. Keep the value when none comes. */
  selectComplete?: (text: string | undefined, selectIndex: number) => void;
  /** Never called, since every way out reports. */
  selectCancel?: () => void;
}

/** A list with a tick on the chosen text. It never closes itself. */
export function BottomSelectview({
  defaultSelect,
  selectIndex = 0,
  selectComplete,
  ...sheet
}: BottomSelectviewProps) {
  const report = ([index = NOT_CHOSEN]: number[]) => selectComplete?.(sheet.data[index], selectIndex);
  return <OptionSheet {...sheet} look="list" chosen={[defaultSelect]} onChoose={report} onLeave={report} />;
}
