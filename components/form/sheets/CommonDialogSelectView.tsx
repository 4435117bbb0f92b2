import type { ReactNode } from 'react';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { OptionSheet, type OptionSheetSubject } from './OptionSheet';

interface CommonDialogSelectViewProps extends OptionSheetSubject {
  defaultSelect?: number;
  /** By position. Some rows can have none. */
  icons?: readonly ReactNode[];
  sectionIndex?: number;
  rowIndex?: number;
  /** A tap on the background reports too: the ticked row, or -1. Keep the value then, and close. */
  selectComplete?: (index: number, sectionIndex: number, rowIndex: number) => void;
}

/** A list with a tick on the chosen text, for owners that keep its position. It never closes itself. */
export function CommonDialogSelectView({
  defaultSelect,
  sectionIndex = 0,
  rowIndex = 0,
  selectComplete,
  ...sheet
}: CommonDialogSelectViewProps) {
  const report = ([index = NOT_CHOSEN]: number[]) => selectComplete?.(index, sectionIndex, rowIndex);
  return <OptionSheet {...sheet} look="list" chosen={[defaultSelect]} onChoose={report} onLeave={report} />;
}
