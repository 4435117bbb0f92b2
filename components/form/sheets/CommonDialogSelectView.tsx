import type { ReactNode } from 'react';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { OptionSheet, type OptionSheetSubject } from './OptionSheet';

interface CommonDialogSelectViewProps extends OptionSheetSubject {
  defaultSelect?: number;
  /** One icon for each row. Some rows can have none. */
  icons?: readonly ReactNode[];
  sectionIndex?: number;
  rowIndex?: number;
  /** Also called for a tap on the background, with the ticked row or -1. On -1, keep the old value. Close the list. */
  selectComplete?: (index: number, sectionIndex: number, rowIndex: number) => void;
}

/** A list with a tick on the chosen text, for parents that keep its position. It never closes itself. */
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
