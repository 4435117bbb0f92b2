import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { OptionSheet, type OptionSheetSubject } from './OptionSheet';

interface BottomSelectviewProps extends OptionSheetSubject {
  defaultSelect?: number;
  /** The index of the caller's row, which `selectComplete` gets back. */
  selectIndex?: number;
  /** Also called for a tap on the background, with the ticked text, if any. Without a text, keep the old value. */
  selectComplete?: (text: string | undefined, selectIndex: number) => void;
  /** Never called, since `selectComplete` is called however the user leaves the list. */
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
